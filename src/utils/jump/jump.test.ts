/*
 * Follows links through `jump` and the real target table, and compares the addresses that reach
 * the spied `push`. The login page goes through `push` too, so a link that needs a login shows up
 * as two openings. Requests get their replies from the support helpers, which can also hold one
 * back to play a slow network. Two tables cover the targets that end in a plain address, and the
 * tests after them cover failures, requests and races.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { app, globalData } from '@/framework/app'
import { config } from '@/framework/config'
import { feedback } from '@/kit/feedback'
import { host } from '@/kit/host'
import { parseQuery } from '@/kit/pages/address'
import * as stack from '@/kit/pages/stack'
import { changeCurrentUser } from '@/service/user/app'
import { answer, holdAnswer, rawAnswer, refusal, settle } from '@tests/support'
import { $cs } from '../customer-service'
import { $jumpProductDetail, jump } from './index'
import { targets } from './targets'

/**
 * The `&` in the name and in the photo's address would split a query if either were inserted
 * without encoding.
 */
const user = { token: 'T1', uid: 7, userName: '林&夏', userPhoto: 'https://x.cn/a.png?w=1&h=2' }
const push = vi.spyOn(stack, 'push')
/**
 * Reads the calls afresh each time, so a test can look before and after a login.
 */
const opened = () => push.mock.calls.map(([url]) => url)

const loginPage = '/sp-user/user/login?from='
const appWebView = '/pages/richText/appWebview'
const webView = '/pages/richText/webview'
const topic = '/web/zhuanti/a?x=1&y=包'
const outside = 'https://x.cn/?q=1'
const escaped = encodeURIComponent

beforeEach(() => {
  // Forgets the openings of the previous test and stubs `push`, so no page is really opened.
  push.mockReset().mockResolvedValue(true)
})

const value = { id: 3, skus: [1, 2], word: 'a b' }
/**
 * The query of most pages is the link's value, written with arrays as JSON and without escaping
 * the space.
 */
const valueQuery = '?id=3&skus=[1,2]&word=a b'

type Case = [key: string, value: object | undefined, address: string]

/**
 * Nobody is logged in for these rows, so a login page would show up as an extra address. Where the
 * expected address lacks the fields of `value`, as for `todayLimit`, the target replaces the query
 * or leaves it out.
 */
const openToAll: Case[] = [
  ['pruchaseActive', value, `/sp-marketing/product/promotion${valueQuery}`],
  ['notice', value, `/sp-user/message/plat-detail${valueQuery}`],
  ['nav', value, `/pages/index/nav${valueQuery}`],
  ['orderDetail', value, `/pages/order/detail${valueQuery}`],
  ['buyReward', value, `/sp-marketing/buy-reward/index${valueQuery}`],
  ['jielongGroup', value, `/sp-marketing/buy-relay/index${valueQuery}`],
  ['collectActList', undefined, '/sp-marketing/collect/list'],
  ['collectActDetail', value, `/sp-marketing/collect/detail${valueQuery}`],
  ['todayLimit', value, '/pages/index/nav?pageType=todayLimit'],
  ['active', { id: 12 }, '/pages/index/nav?type=1&typeValue=12&pageType=active'],
  ['wishList', {}, '/sp-marketing/product/wish-list'],
  ['integralList', undefined, '/sp-marketing/integral/myintegral'],
  ['group', value, `/sp-marketing/product/collage-detail${valueQuery}`],
  ['checkIn', value, `/sp-marketing/check-in/index${valueQuery}`],
  ['consumeRank', value, `/sp-marketing/consume-rank/detail${valueQuery}`],
  ['consumeRankIndex', value, `/sp-marketing/consume-rank/list${valueQuery}`],
  ['hotActive', value, '/sp-marketing/hot-active/hotindex'],
  ['luckyBag', value, `/sp-marketing/blessing-bag/index${valueQuery}`],
  ['jielong', value, `/sp-user/user/jielongActive${valueQuery}`],
  ['fullConcession', { id: 7 }, '/sp-marketing/max-out/index?activityId=7'],
  ['orderList', value, '/pages/order/list?state=-1'],
  ['replay', value, `/sp-live/live-room/replay-video${valueQuery}`],
  ['route', { route: '/pages/order/list?state=10' }, '/pages/order/list?state=10'],
  ['route', { route: escaped('/a/b/c?w=%E5%8C%85') }, '/a/b/c?w=%E5%8C%85'],
  ['h5', { a: 1, url: topic, b: 2 }, `${appWebView}?a=1&url=${escaped(topic)}&b=2`],
  ['h5', { url: escaped(topic) }, `${appWebView}?url=${escaped(topic)}`],
  ['h5', { url: outside }, `${webView}?url=${escaped(outside)}`],
]

/**
 * Each row opens its address only after the login page. The row for `lotteryRecord` also shows
 * that the target's own `type` wins over the 9 in the link.
 */
const needingLogin: Case[] = [
  ['orderDiscount', value, `/sp-marketing/product/order-discount${valueQuery}`],
  ['loginH5', { url: topic }, `${appWebView}?url=${escaped(topic)}&needLogin=1`],
  ['circle', value, `/sp-user/circle/index${valueQuery}`],
  ['circleUser', value, '/sp-user/circle/index?tabIdx=2'],
  ['vote', value, `/sp-user/user/questionnaire${valueQuery}`],
  ['award', value, `/sp-user/user/trantabledraw${valueQuery}`],
  ['lotteryRecord', { id: [3, 5], type: 9 }, '/sp-user/user/awardrecord?id=[3,5]&type=newType'],
  ['aftersaleDetail', value, `/sp-order/aftersale/detail${valueQuery}`],
  ['invoice', value, '/sp-order/invoice/history'],
  ['widthdrawList', value, '/sp-user/wallet/record'],
  ['couponList', value, `/sp-user/user/coupon${valueQuery}`],
  ['giftList', value, '/sp-user/user/mygift'],
  ['liveRoomList', value, `/sp-live/live-room/list${valueQuery}`],
  ['liveRoom', value, `/sp-live/live-room/app${valueQuery}`],
  ['signIn', value, `/sp-marketing/sign-in/index${valueQuery}`],
  ['topN', value, `/sp-marketing/courtesy/pre-courtesydetail${valueQuery}`],
  ['loginRoute', { route: '/pages/order/list' }, '/pages/order/list'],
  [
    'puzzle',
    { id: 9 },
    `${appWebView}?url=${escaped('/web/zhuanti/puzzle/?puzzleId=9')}&needLogin=1`,
  ],
]

test.each(openToAll)('"%s" with %o opens %s', async (key, value, address) => {
  await jump({ key, value })
  // The same link as JSON text must open the same page, and the extra field beside `key` and
  // `value` is ignored.
  await jump(JSON.stringify({ key, value, _jumpTips: 'for people' }))
  expect(opened()).toEqual([address, address])
})

test.each(needingLogin)('"%s" with %o opens %s after the login', async (key, value, address) => {
  // Not awaited here, because the promise stays pending until the login ends; `settle` lets the
  // link get as far as the login page.
  const jumped = jump({ key, value })
  await settle()
  expect(opened()).toEqual([loginPage])
  // The user is set before the login is reported as finished, since the waiting link continues
  // from there.
  changeCurrentUser(user)
  app._loginFinish!(user)
  await jumped
  expect(opened()).toEqual([loginPage, address])
})

test('every other key has a test of its own', () => {
  const tested = [...openToAll, ...needingLogin].map(([key]) => key)
  // A new target without a row in the tables ends up in this list and fails the test until it is
  // covered.
  const others = Object.keys(targets).filter((key) => !tested.includes(key))
  expect(others.sort()).toEqual(['liveList', 'mcn', 'otherMp', 'product', 'xiaoxiaole'])
  // The tables hold 24 and 18 different keys, which with the five others makes 47.
  expect(Object.keys(targets)).toHaveLength(47)
})

test('a cancelled login opens nothing', async () => {
  const jumped = jump({ key: 'signIn' })
  await settle()
  expect(app._loginCancel).toBeDefined()
  // Cancelling rejects the login that `jump` awaits. `jump` catches this, so awaiting it below
  // still succeeds.
  app._loginCancel!()
  await jumped
  expect(opened()).toEqual([loginPage])
  expect(feedback.toast).toBeNull()
})

// Broken JSON, a missing key and a missing required field end silently. The url `100%` makes
// `decodeURIComponent` throw, which `jump` swallows. Keys are case-sensitive, so `H5` is unknown,
// and so is `toString`, because inherited properties of the table don't count.
test.each([
  [undefined, ''],
  ['', ''],
  ['{"key":', ''],
  ['null', ''],
  [{ value: { id: 1 } }, ''],
  [{ key: 'h5' }, ''],
  [{ key: 'h5', value: { url: '100%' } }, ''],
  [{ key: 'route', value: {} }, ''],
  [{ key: 'product', value: null }, ''],
  [{ key: 'xiaoxiaole' }, ''],
  [{ key: 'mcn' }, '暂不支持此功能，请前往小程序或公众号！'],
  [{ key: 'H5', value: { url: outside } }, '暂不支持此功能，请升级APP后重试'],
  [{ key: 'toString' }, '暂不支持此功能，请升级APP后重试'],
])('the link %o opens nothing and shows "%s"', async (link, title) => {
  await jump(link)
  expect(opened()).toEqual([])
  expect(feedback.toast?.title ?? '').toBe(title)
})

// An empty room id and a failed request both open the page without a query, and the failure shows
// no toast.
test.each([
  ['R8', 0, '/sp-marketing/live/livesquare?roomId=R8'],
  ['', 0, '/sp-marketing/live/livesquare'],
  ['R8', 7, '/sp-marketing/live/livesquare'],
])('the live square with the answer "%s" and code %i', async (room, code, address) => {
  answer('', rawAnswer({ code, data: room }))
  await jump({ key: 'liveList' })
  expect(opened()).toEqual([address])
  expect(feedback.toast).toBeNull()
})

test('another mini program opens in the messenger app', async () => {
  const launchMiniProgram = vi.fn().mockResolvedValue(undefined)
  // Replaces the host's functions, so that the launch can be observed without a messenger app.
  Object.assign(host, { isInstalled: () => true, launchMiniProgram })
  await jump({ key: 'otherMp', value: { path: 'a/b?c=1', wxMiniOriginId: 'gh_1', appid: 'wx1' } })
  // The `appid` is not passed on. The 2 is `miniProgramType` in a test build, as the link names no
  // type.
  expect(launchMiniProgram).toHaveBeenCalledWith({ id: 'gh_1', path: 'a/b?c=1', type: 2 })
})

test('the game receives the player, whatever their name contains', async () => {
  await jump({ key: 'xiaoxiaole' }, { myUserInfo: user })
  const [path, query] = opened()[0]!.split('?')
  // One decoding undoes the escaping of the whole address; `searchParams` then undoes that of each
  // field. The base lets `URL` accept a relative game address.
  const game = new URL(decodeURIComponent(parseQuery(query!).url!), 'https://shop.cn')
  expect(path).toBe(webView)
  expect(Object.fromEntries(game.searchParams)).toEqual({
    uid: '7',
    avatar: user.userPhoto,
    nickname: user.userName,
  })
})

/**
 * This page comes from a `loginH5` link, hence the `needLogin` field and the escaped address.
 */
const skuList = `${appWebView}?url=${escaped('/web/zhuanti/sku-list/main/?id=5')}&needLogin=1`

// The kind may arrive as a number or as text, and a product without one gets the ordinary detail
// page.
test.each([
  [{}, '/pages/product/detail?productId=5'],
  [{ isSpecialClothing: 1, goodsShowType: 2 }, '/sp-marketing/goods/video?id=5'],
  [{ isSpecialClothing: '1' }, '/pages/product/sku-list?id=5'],
  [{ isSpecialClothing: 2 }, skuList],
])('the product %o has the page %s', async (product, address) => {
  // With a user present, the page that needs a login opens directly and adds no login page to
  // `opened()`.
  changeCurrentUser(user)
  await $jumpProductDetail(5, product)
  // The second way knows only the id, so the reply has to carry the fields that choose the page.
  answer('', { goodsId: 5, images: '', ...product })
  await jump({ key: 'product', value: { productId: 5 } })
  expect(opened()).toEqual([address, address])
})

test('a slow link opens once after a double tap, and not over a page opened meanwhile', async () => {
  const product = { goodsId: 5, images: '' }
  const release = holdAnswer('/seckill_goods/detail')
  const tap = () => void jump({ key: 'product', value: { productId: 5 } })
  tap()
  // The second tap makes the first outdated before its targets are loaded, so the first stops
  // without opening anything.
  tap()
  await release(product)
  expect(opened()).toEqual(['/pages/product/detail?productId=5'])

  const releaseLate = holdAnswer('/seckill_goods/detail')
  tap()
  // Another page is now on top, so the late reply is dropped. `redirect` doesn't count as a
  // `push`, and the total stays at one.
  await stack.redirect('/pages/order/list')
  await releaseLate(product)
  expect(opened()).toHaveLength(1)
})

test('an unknown product opens nothing', async () => {
  // The refusal rejects the product request, and `jump` ends there without a link to follow.
  answer('', refusal())
  await jump({ key: 'product', value: { productId: 5 } })
  expect(opened()).toEqual([])
})

test('customer service opens with its subject, at the base URL from the back end', async () => {
  changeCurrentUser(user)
  // `currentConfig` prefers this object to the built-in config, so the new base URL must show up
  // in the address.
  globalData.config = { ...config, zhuantiUrl: '/web/zhuanti/new' }
  const subject = { from: 'order', orderNo: 'A&1' }
  $cs(subject)
  // `$cs` returns nothing to await, so the test waits for the link to be followed.
  await settle()
  expect(opened()).toHaveLength(1)
  const { url, needLogin } = parseQuery(opened()[0]!.split('?')[1]!)
  expect(opened()[0]).toContain(appWebView)
  expect(needLogin).toBe('1')
  // After one decoding the subject is still escaped, which keeps the `&` of `A&1` inside
  // `options`.
  expect(decodeURIComponent(url!)).toBe(
    `/web/zhuanti/new/qiyukf/?options=${escaped(JSON.stringify(subject))}`,
  )
})
