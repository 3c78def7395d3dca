/*
 * Tests the share sheet: which options it offers, and where a tap on each one leads. On a full
 * page the sheet copies the link or reports the share itself; in half-screen mode it hands most
 * product shares to its host as a `halfShare` event and closes. The messenger check, clipboard,
 * short-link service and poster popup are replaced, so a test sees just the calls and events that
 * the sheet makes.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { addresses, dialog, logIn, mount, settle, tap, texts } from '@tests/support'
import { copyText } from '@/kit/clipboard'
import { host } from '@/kit/host'
import { getShopLink } from '@/service/share-code'
import type { SharedGoods, ShareSheetOptions } from './new-share/share-options'
import ShareSheet from './new-share/share-sheet.vue'

vi.mock('@/service/share-code')
vi.mock('@/kit/clipboard', () => ({ copyText: vi.fn(async () => true) }))

/**
 * Hoisted because the mock factory below runs before the ordinary constants of the module are set.
 */
const openPopup = vi.hoisted(() => vi.fn())
vi.mock('./share-poster.vue', () => ({ default: { methods: { openPopup }, render: () => null } }))

const bag = { goodsId: 5, title: '包', image: 'bag.png' }

/**
 * `emitted` lists each event as its name followed by its arguments. Opening alone adds nothing to
 * it, as the video test shows with an empty list.
 */
async function open(options: ShareSheetOptions, isHalf = false) {
  const { view: sheet, emitted } = mount(ShareSheet, { props: { isHalf } })
  sheet.open(options)
  await settle()
  return { sheet, emitted }
}

beforeEach(() => {
  vi.clearAllMocks()
  // A plain assignment, which clearing the mocks does not undo; without this line the `false` of
  // the options test would leak into later ones.
  host.isInstalled = () => true
  logIn({ userPhoto: 'me.png' })
  vi.mocked(getShopLink).mockResolvedValue('https://x.cn/s')
})

const [friend, link, video, poster] = [
  '分享给好友',
  '复制链接',
  '视频号带货',
  '生成分享海报',
] as const
/**
 * The address has a query of its own, which makes missing encoding visible in the video test.
 */
const article = { videoShare: 1, goodsArticleUrl: 'https://x.cn/?a=1&b=2' }

// The video option needs an article address besides `videoShare: 1`. Without the messenger app,
// the link and video options both go, even for goods that have an article.
test.each([
  [true, article, [friend, link, video, poster]],
  [true, { videoShare: 1, goodsArticleUrl: '' }, [friend, link, poster]],
  [false, article, [friend, poster]],
])('with the messenger app %s and %j the options are %j', async (isInstalled, goods, options) => {
  host.isInstalled = () => isInstalled
  await open({ product: { ...bag, ...goods } })
  expect(texts('.share-options button')).toEqual(options)
})

const cart: ShareSheetOptions = { type: 'cart-order-share', productList: [bag], shareCode: 'S1' }
const shared = 'sp-marketing/share-cart/shareGood?sd=S1&uid=7'

// A cart link carries the share code instead of a product id, and takes its title from the first
// product. It is copied by the sheet in half-screen mode too, unlike the link of a single product.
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
    const { sheet, emitted } = await open(options, isHalf)
    await tap(link)
    expect(getShopLink).toHaveBeenCalledWith({ pageTitle: '包', pageUrl })
    expect(copyText).toHaveBeenCalledWith('https://x.cn/s')
    expect([emitted, sheet.isOpen]).toEqual([[['collectionShade']], true])
  },
)

test('a friend gets the card of the page, and the sheet stays', async () => {
  const { sheet, emitted } = await open({ product: bag })
  await tap(friend)
  expect([emitted, sheet.isOpen]).toEqual([[['collectionShade'], ['shareWxs']], true])
})

const template = { shareTitle: '好包', shareTemplateImage: 'template.png', shareImage: 'share.png' }

// `shareTitle` replaces the title on a card but not for a copied link. The card picture is
// `template.png` when `shareTemplate` is 1, otherwise `share.png`, and `bag.png` if the product
// has neither.
test.each<[string, Partial<SharedGoods>, object]>([
  [friend, {}, { type: 'appShare', pageTitle: '包', miniImage: 'bag.png' }],
  [friend, template, { type: 'appShare', pageTitle: '好包', miniImage: 'share.png' }],
  [
    friend,
    { ...template, shareTemplate: 1 },
    { type: 'appShare', pageTitle: '好包', miniImage: 'template.png' },
  ],
  [link, template, { type: 'copyLink', pageTitle: '包' }],
])('half-screen, the host handles "%s" of %j', async (option, goods, request) => {
  const { sheet, emitted } = await open({ product: { ...bag, ...goods } }, true)
  await tap(option)
  expect(emitted).toEqual([['collectionShade'], ['halfShare', { productId: 5, ...request }]])
  expect(sheet.isOpen).toBe(false)
})

test('the article of a product goes along to the video page', async () => {
  const { emitted } = await open({ product: { ...bag, ...article } })
  await tap(video)
  // Unencoded, the `&b=2` would end the article address early and become a parameter of the video
  // page.
  const url = 'https%3A%2F%2Fx.cn%2F%3Fa%3D1%26b%3D2'
  expect(addresses()).toEqual([`/sp-marketing/wx-channels/post?productId=5&goodsArticleUrl=${url}`])
  expect(emitted).toEqual([])
})

// A user with a photo goes straight to the poster. Without one a dialog asks first: one reply
// opens the profile page and draws nothing, the other draws with the default avatar.
test.each([
  ['me.png', '', [], [[cart]]],
  ['', '前往设置', ['/sp-user/user/edit'], []],
  ['', '使用默认头像', [], [[cart]]],
])(
  'the poster with the avatar "%s" and the reply "%s"',
  async (userPhoto, reply, opened, drawn) => {
    // Replaces the user from `beforeEach`, who has a photo.
    logIn({ userPhoto })
    const { sheet } = await open(cart)
    await tap(poster)
    expect(Boolean(dialog())).toBe(!userPhoto)
    if (reply) await tap(reply)
    expect([addresses(), openPopup.mock.calls, sheet.isOpen]).toEqual([opened, drawn, false])
  },
)
