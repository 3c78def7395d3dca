import { beforeEach, expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { installFramework } from '@/framework/install'
import { host } from '@/kit/host'
import { getShopLink } from '@/service/share-code'
import { changeCurrentUser } from '@/service/user/app'
import { requestHooks } from '@/utils/init-hooks'
import type { SharedGoods, ShareSheetOptions } from './new-share/share-options'
import ShareSheet from './new-share/share-sheet.vue'

vi.mock('@/service/share-code')

const openPopup = vi.hoisted(() => vi.fn())
vi.mock('./share-poster.vue', () => ({ default: { methods: { openPopup }, render: () => null } }))

const [$push, $copy, $showModal] = [vi.fn(), vi.fn(), vi.fn()]
const bag = { goodsId: 5, title: '包', image: 'bag.png' }
const settle = () => new Promise((resolve) => setTimeout(resolve))

async function open(options: ShareSheetOptions, isHalf = false) {
  const told: unknown[][] = []
  const listeners = {
    onShareWxs: () => told.push(['shareWxs']),
    onHalfShare: (request: object) => told.push(['halfShare', request]),
    onCollectionShade: () => told.push(['collectionShade']),
  }
  const root = document.body.appendChild(document.createElement('div'))
  const app = createApp(ShareSheet, { isHalf, ...listeners })
  installFramework(app, { hooks: requestHooks })
  Object.assign(app.config.globalProperties, { $push, $copy, $showModal })
  const sheet = app.mount(root) as InstanceType<typeof ShareSheet>
  sheet.open(options)
  await settle()
  const ways = () => [...root.querySelectorAll<HTMLElement>('.share-sheet-ways button')]
  return {
    told,
    sheet,
    ways: () => ways().map(({ textContent }) => textContent),
    async tap(text: string) {
      ways()
        .find(({ textContent }) => textContent === text)!
        .click()
      await settle()
    },
  }
}

beforeEach(() => {
  vi.clearAllMocks()
  host.isInstalled = () => true
  changeCurrentUser({ uid: 7, token: 'T7', userPhoto: 'me.png' })
  vi.mocked(getShopLink).mockResolvedValue('https://x.cn/s')
})

const [friend, link, video, poster] = [
  '分享给好友',
  '复制链接',
  '视频号带货',
  '生成分享海报',
] as const
const article = { videoShare: 1, goodsArticleUrl: 'https://x.cn/?a=1&b=2' }

test.each([
  [true, article, [friend, link, video, poster]],
  [true, { videoShare: 1, goodsArticleUrl: '' }, [friend, link, poster]],
  [false, article, [friend, poster]],
])('with the messenger app %s and %j there are the ways %j', async (isInstalled, goods, ways) => {
  host.isInstalled = () => isInstalled
  const sheet = await open({ product: { ...bag, ...goods } })
  expect(sheet.ways()).toEqual(ways)
})

const cart: ShareSheetOptions = { type: 'cart-order-share', productList: [bag], shareCode: 'S1' }
const shared = 'sp-marketing/share-cart/shareGood?sd=S1&uid=7'

test.each<[ShareSheetOptions, boolean, string]>([
  [{ product: bag }, false, 'pages/product/detail?productId=5&uid=7'],
  [
    { product: { ...bag, selectedAttrId: 3 } },
    false,
    'pages/product/detail?productId=5&attrId=3&uid=7',
  ],
  [cart, false, shared],
  [cart, true, shared],
])(
  'a short link is copied to what is shared: %j, half-screen %s',
  async (options, isHalf, pageUrl) => {
    const { sheet, told, tap } = await open(options, isHalf)
    await tap(link)
    expect(getShopLink).toHaveBeenCalledWith({ pageTitle: '包', pageUrl })
    expect($copy).toHaveBeenCalledWith('https://x.cn/s')
    expect([told, sheet.isOpen]).toEqual([[['collectionShade']], true])
  },
)

test('a friend gets the card of the page, and the sheet stays', async () => {
  const { sheet, told, tap } = await open({ product: bag })
  await tap(friend)
  expect([told, sheet.isOpen]).toEqual([[['collectionShade'], ['shareWxs']], true])
})

const template = { shareTitle: '好包', shareTemplateImage: 'template.png', shareImage: 'share.png' }

test.each<[string, Partial<SharedGoods>, object]>([
  [friend, {}, { type: 'appShare', pageTitle: '包', miniImage: 'bag.png' }],
  [friend, template, { type: 'appShare', pageTitle: '好包', miniImage: 'share.png' }],
  [
    friend,
    { ...template, shareTemplate: 1 },
    { type: 'appShare', pageTitle: '好包', miniImage: 'template.png' },
  ],
  [link, template, { type: 'copyLink', pageTitle: '包' }],
])('half-screen, the host sees to "%s" of %j', async (way, goods, request) => {
  const { sheet, told, tap } = await open({ product: { ...bag, ...goods } }, true)
  await tap(way)
  expect(told).toEqual([['collectionShade'], ['halfShare', { productId: 5, ...request }]])
  expect(sheet.isOpen).toBe(false)
})

test('the article of a product goes along to the video page', async () => {
  const { told, tap } = await open({ product: { ...bag, ...article } })
  await tap(video)
  const url = 'https%3A%2F%2Fx.cn%2F%3Fa%3D1%26b%3D2'
  expect($push).toHaveBeenCalledWith(
    `/sp-marketing/wx-channels/post?productId=5&goodsArticleUrl=${url}`,
  )
  expect(told).toEqual([])
})

test.each([
  ['me.png', '', [], [[cart]]],
  ['', 'confirms', [['/sp-user/user/edit']], []],
  ['', 'declines', [], [[cart]]],
])(
  'with the avatar "%s" the user %s, then the poster',
  async (userPhoto, answer, pushed, drawn) => {
    changeCurrentUser({ uid: 7, token: 'T7', userPhoto })
    $showModal.mockImplementation(() =>
      answer === 'confirms' ? Promise.resolve() : Promise.reject(''),
    )
    const { sheet, tap } = await open(cart)
    await tap(poster)
    expect($showModal).toHaveBeenCalledTimes(userPhoto ? 0 : 1)
    expect([$push.mock.calls, openPopup.mock.calls, sheet.isOpen]).toEqual([pushed, drawn, false])
  },
)
