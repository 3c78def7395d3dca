/*
 * Opens real pages and checks what they share, with the host's share call and share menu replaced
 * by fakes. Before each test a home page and a goods page are opened, so view() is the goods page
 * until back() or openPage() changes the stack. The user's template comes from templateOf, which a
 * test must set before it logs in or announces a change. Results are read from $shareData, from
 * the cards passed to share, or from askPage, which plays the messenger asking for a card.
 */
import { defineComponent, h } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { store } from '@/framework/store'
import { bus } from '@/kit/bus'
import { host } from '@/kit/host'
import type { ShareCard, ShareRequest } from '@/kit/host'
import { back, topPage } from '@/kit/pages/stack'
import { logout } from '@/service/user/app'
import { answer, holdAnswer, logIn, openPage, refusal, settle } from '@tests/support'

/**
 * Filled in when the app registers its share menu through onShareMenu; calling it earlier would
 * throw.
 */
let askPage!: (request: ShareRequest) => unknown
const share = vi.fn<(card: ShareCard) => Promise<void>>().mockResolvedValue()
Object.assign(host, {
  isInstalled: () => true,
  share,
  onShareMenu: (ask: typeof askPage) => (askPage = ask),
})

const goods = '/t/t/goods'
const editor = '/sp-user/share/edit'
const home = '/pages/index/index'

/**
 * The page has a child component so that a test can call the share methods from inside a page, not
 * just on its view.
 */
const Button = { render: () => h('button') }
const page = defineComponent({ render: () => h(Button, { ref: 'button' }) })

/**
 * The empty shareContent is deliberate: the description must then fall back to the shop's.
 */
const template = {
  id: 5,
  state: 1,
  shareTitle: '小满的店',
  shareContent: '',
  shareImage: 'own.png',
}

const shop = {
  title: 'QOV好物商城',
  desc: '优选好物',
  imgUrl: '/oss/picture/logo.png',
  miniTitle: 'QOV好物商城',
  miniImage: '/oss/picture/logo-mini.png',
}

const templateOf = vi.fn<(ticket?: string) => unknown>()
const view = () => topPage()!.view!

async function logInAs(uid: number) {
  logIn({ uid, token: `T${uid}` })
  await settle()
}

/**
 * The new answer is set before the event, because the event is what makes the app load the
 * template again.
 */
async function changeTemplate(value: unknown) {
  templateOf.mockReturnValue(value)
  bus.emit('user-custom-share-change')
  await settle()
}

beforeEach(async () => {
  share.mockClear()
  templateOf.mockReset()
  // After the reset templateOf returns undefined, so a test that sets no template gets a refusal
  // instead of an answer.
  answer('', async ({ headers }) => (await templateOf(headers!['X-CLIENT-TICKET'])) ?? refusal())
  store.setQovChannel()
  await openPage(page, home)
  await openPage(page, goods)
})

test('a guest shares no shop texts; a user shares the defaults or their template', async () => {
  const { link, ...rest } = view().$shareData
  // Matched apart from the rest, because the link holds the current time.
  expect(link).toMatch(/^\/web\/qov\/\?t=\d+$/)
  // For a guest the title, texts and pictures are present but undefined, and toEqual ignores
  // undefined keys.
  expect(rest).toEqual({ miniPath: home })

  await logInAs(7)
  expect(view().$shareData).toMatchObject({ ...shop, miniPath: `${home}?uid=7` })
  // The link already has a query (?t=), so the user is appended with &, while the bare home path
  // gets ?uid=7.
  expect(view().$shareData.link).toMatch(/&uid=7$/)

  await changeTemplate(template)
  const own = { ...shop, title: '小满的店', miniTitle: '小满的店' }
  expect(view().$shareData).toMatchObject({ ...own, imgUrl: 'own.png', miniImage: 'own.png' })
  // Home is now on top. It shows a picture only because the template has set tempId to '5'.
  back()
  expect(view().$shareData.miniImage).toBe('own.png')

  // Since tempId is still '5', the template's texts are replaced by the shop's, and home loses its
  // picture again.
  await changeTemplate({ ...template, state: 0 })
  expect(view().$shareData).toMatchObject({ ...shop, miniImage: '' })
  expect(store.user.qovChannel.tempId).toBe('')
})

test('a channel with an id ignores the template', async () => {
  templateOf.mockReturnValue(template)
  // The title is rebuilt from mallName when a template is turned down, so the new name shows up as
  // the shared title.
  store.setQovChannel({ ...store.user.qovChannel, id: '12', mallName: '阿岚的店' })
  await logInAs(7)
  expect(view().$shareData).toMatchObject({ ...shop, title: '阿岚的店', miniTitle: '阿岚的店' })
  expect(view().$shareData.miniPath).toBe(`${home}?uid=7&qovch=12`)
})

test('the template of one user is never used for the next', async () => {
  templateOf.mockReturnValue(template)
  await logInAs(7)
  templateOf.mockReturnValue(undefined)
  // There is no settle() here: the old template must be gone before the answer for user 8 arrives.
  logIn({ uid: 8, token: 'T8' })
  expect(view().$shareData).toMatchObject(shop)

  await settle()
  // User 7's template is held back until after the logout. applyTemplate calls newestRun even when
  // nobody is logged in, so the late answer counts as outdated and is dropped.
  const release = holdAnswer('')
  await logInAs(7)
  logout()
  await release(template)
  expect(store.user.qovChannel.mallShareTitle).toBe(shop.title)
})

const ownData = {
  title: '包',
  desc: '小包',
  link: 'https://x.cn/?id=3',
  imgUrl: 'https://x.cn/a.png',
  miniTitle: '小程序包',
  miniPath: 'a/b?id=3',
  miniImage: 'https://x.cn/b.png',
}

test('the share data of a page applies to that page only, across logins', async () => {
  const { $refs } = view()
  const { title, link, miniPath } = ownData
  const component = $refs.button as ReturnType<typeof view>
  // Set from the child, yet the data must land on the page around it.
  await component.$updateShareData({ title, link, miniPath })
  await logInAs(7)
  expect(view().$shareData).toEqual({
    title,
    desc: '',
    link: `${link}&uid=7`,
    imgUrl: `${shop.imgUrl}?imageView2/2/w/400/format/jpg`,
    miniPath: `${miniPath}&uid=7`,
    miniImage: `${shop.miniImage}?imageView2/2/w/400/format/jpg`,
  })
  // The stored link has no user in it; the uid is added on each read, so it changes from 7 to 8
  // without a new update.
  await logInAs(8)
  expect(view().$shareData.link).toBe(`${link}&uid=8`)

  back()
  expect(view().$shareData).toMatchObject({ ...shop, miniImage: '' })
  // With data of its own but no picture, home still falls back to an empty one, not to the shop's.
  view().$updateShareDataSync({ title })
  expect(view().$shareData.miniImage).toBe('')
})

// Each act runs after the page has set its own data, which must be gone afterwards. In the last
// case the template request is refused, and the data is dropped all the same.
test.each([
  ['asks for the shop', () => view().$updateDefaultShareData()],
  ['says nothing', () => view().$updateShareData()],
  ['has a user with a new template', () => changeTemplate(undefined)],
])('a page that %s is shared as the shop again', async (_what, act) => {
  await logInAs(7)
  view().$updateShareDataSync(ownData)
  await act()
  expect(view().$shareData).toMatchObject(shop)
})

const program = { id: 'gh_sandbox00000', type: 2, path: 'a/b?id=3', webUrl: ownData.link }
const miniImage = `${shop.miniImage}?imageView2/2/w/400/format/jpg`

test('a share prefers its arguments, then the page data, then the shop picture', () => {
  view().$shareMiniapp()
  view().$updateShareDataSync(ownData)
  view().$shareMiniapp()
  view().$shareMiniapp({ miniTitle: 'T', miniPath: 'c/d', miniImage: 'i.png', href: 'h' })
  view().$shareH5()
  view().$shareH5({ title: 'T', summary: 'S', imageUrl: 'i.png', href: 'h' })
  const scene = 'WXSceneSession'
  // No user is logged in, so links and paths carry no uid, and the first card has no title but
  // still gets the shop's picture.
  expect(share.mock.calls.flat()).toEqual([
    {
      scene,
      type: 5,
      imageUrl: miniImage,
      miniProgram: { ...program, path: home, webUrl: expect.stringContaining('/web/qov/?t=') },
    },
    { scene, type: 5, title: '小程序包', imageUrl: ownData.miniImage, miniProgram: program },
    {
      scene,
      type: 5,
      title: 'T',
      imageUrl: 'i.png',
      miniProgram: { ...program, path: 'c/d', webUrl: 'h' },
    },
    {
      scene,
      type: 0,
      title: '包',
      summary: '小包',
      imageUrl: ownData.imgUrl,
      href: ownData.link,
    },
    { scene, type: 0, title: 'T', summary: 'S', imageUrl: 'i.png', href: 'h' },
  ])
})

test('the share menu gets the card of the top page', async () => {
  view().$updateShareDataSync(ownData)
  const card = { title: '小程序包', path: 'a/b?id=3', imageUrl: ownData.miniImage }
  expect(askPage({ from: 'menu' })).toEqual(card)
  expect(askPage({ from: 'menu', to: 'favorites' })).toEqual(card)
  // The timeline takes path and query apart: 'a/b?id=3' becomes 'a/b' and 'id=3'.
  expect(askPage({ from: 'menu', to: 'timeline' })).toEqual({ ...card, path: 'a/b', query: 'id=3' })

  // The page's own handler answers a share button only; the menu keeps using the page data.
  view().$onBtnShare = () => ({ title: 'button' })
  expect(askPage({ from: 'menu' })).toEqual(card)
  expect(askPage({ from: 'button' })).toEqual({ title: 'button' })

  await openPage(page, editor)
  view().$updateShareDataSync({ miniTitle: 'T', miniPath: `${editor}?id=3` })
  // From the editor the timeline gets the home path with the editor's query, and the shop's title
  // instead of 'T'.
  expect(askPage({ from: 'menu', to: 'timeline' })).toEqual({
    title: shop.title,
    path: home,
    query: 'id=3',
    imageUrl: shop.miniImage,
  })
})
