/*
 * Exercises the product detail page, and the same component in its half-screen form, against
 * canned answers. The purchase popup and the host's sharing are replaced by recorders, so a test
 * sees what would be opened or shared. `show` opens the page and waits only briefly; tests then
 * wait longer for the secondary requests. `effectsOfTap` lists requests and popups in one order,
 * which is how the purchase checks are verified.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  addresses,
  answer,
  element,
  logIn,
  mount,
  openPage,
  refusal,
  sent,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import type { SentRequest } from '@tests/support'
import GoodsDetail from '@/components/product/goods-detail.vue'
import type { DetailOptions } from '@/components/product/goods-detail/options'
import { store } from '@/framework/store'
import { host } from '@/kit/host'
import { callHook } from '@/kit/pages/hooks'
import { sleep } from '@/kit/timers'
import type { ProductDetail } from '@/service/product'
import { logout } from '@/service/user/app'
import { rememberProduct } from '@/utils/known-products'
import DetailPage from '../detail.vue'

/**
 * `vi.mock` is moved above the imports, so the recorder that its factory uses has to be hoisted
 * too.
 */
const showPopup = vi.hoisted(() => vi.fn<(options: { type?: string }) => void>())

vi.mock('@/components/popup/buy-popup.vue', () => ({
  default: { methods: { show: (options: object) => showPopup(options) }, render: () => null },
}))

const confirm = '/pages/order/confirm'
const detail = '/pages/product/detail'

const share = vi.fn(async (_card: object) => {})
// The real host is changed in place, so the page believes that sharing is possible and its cards
// end up in `share`.
Object.assign(host, { isInstalled: () => true, share })

/**
 * `value` ties a variant together: `sku(81, 8)` has attribute 8, the name 第8款, the picture 8.png
 * and a price of 80.
 */
const sku = (skuId: number, value: number) => ({
  skuId,
  properties: `${value}`,
  propertiesName: `第${value}款`,
  attributes: [{ id: value }],
  price: 10 * value,
  stock: 3,
  thumb: `${value}.png`,
})

const values = [{ id: 7, value: '草绿' }]
const skuInfo = {
  attrList: [{ id: 1, name: '颜色', mainAttr: 1, values }],
  skuList: [sku(71, 7), sku(81, 8)],
}

/**
 * On sale: status 30 and a start long past. Tests use status 20 for a product that is still to
 * come.
 */
const hat = { goodsId: 5, title: '草帽', images: 'a.png', price: 99, status: 30, startTime: 1 }

const refused = refusal('不行')
/**
 * Returns a function, so the delay starts when a request arrives and not when the answer is set
 * up.
 */
const later = (time: number, value: unknown) => () => sleep(time).then(() => value)

/** The last word of a request's path. */
const nameOf = ({ path }: SentRequest) => path.split('/').findLast((word) => !/^\d+$/.test(word))
/** Without the user's share settings, which every login loads. */
const requests = () => sent().filter(({ path }) => !path.includes('/share/config'))
const names = () => requests().map(nameOf)
const title = () => text('.product-texts-title')

async function show(query = '', product?: Partial<ProductDetail>) {
  // Without `product` an answer that the test has set before, such as a delayed one, stays in
  // force.
  if (product) answer('seckill_goods/detail', { ...hat, ...product })
  const page = await openPage(DetailPage, `${detail}?productId=5${query}`)
  // Short enough that a test can still look at the page before its slower answers arrive.
  await settle(50)
  return page
}

/** The requests and purchase popups that a tap causes, in order. */
async function effectsOfTap(label: string) {
  const start = requests().length
  const popups: [index: number, name: string][] = []
  // Each popup is stored with the number of requests sent before it. A popup after one request
  // gets index 1, and the splice below puts it between `pre_check` and `receives`.
  showPopup.mockImplementation(({ type }) =>
    popups.push([requests().length - start, `popup:${type}`]),
  )
  await tap(label)
  await settle(200)
  const effects = names().slice(start)
  for (const [index, name] of popups) effects.splice(index, 0, name)
  return effects
}

beforeEach(() => {
  // Clears the calls recorded by earlier tests, so that call counts start from zero.
  vi.clearAllMocks()
  localStorage.setItem('qov-report-key', String(Date.now()))
  logIn()
  answer({ 'seckill_goods/detail': hat, '/sku_list': skuInfo })
})

test('the product loads first, and failing secondary requests leave the page intact', async () => {
  answer('seckill_goods/detail', later(300, hat))
  await show()
  expect(names()).toEqual(['detail'])

  // The product's request is already waiting for its 300 ms answer, so the refusals meet the
  // requests that follow it.
  answer('', refused)
  await settle(300)
  expect(title()).toBe('草帽')
  await settle(2000)
  // Proves that the secondary requests were really sent, and therefore really failed.
  expect(names().length).toBeGreaterThan(19)
  expect(title()).toBe('草帽')
  expect(text()).toContain('立即抢购')
})

test('a guest is not asked to log in, and a login loads the rest', async () => {
  logout()
  const page = await show()
  // Scrolling brings in the lower parts, so their requests are covered as well.
  callHook(page, 'onPageScroll', { scrollTop: 300 })
  await settle(2000)
  const personal = requests().filter(({ path }) => path.includes('/api/auth'))
  // Requests under `/api/auth` need a user; a guest's page must send none of them while still
  // loading the rest.
  expect([names().length > 10, personal]).toEqual([true, []])
  expect(addresses()).toEqual([`${detail}?productId=5`])

  answer(/gift_goods/, 1)
  logIn()
  await settle(2000)
  expect(names()).toContain('detail_material')
  // The login must load the personal parts once, not once for each part that notices it.
  expect(names().filter((name) => name === 'gift_goods')).toHaveLength(1)
  expect(text()).toContain('送礼')
})

test("the card's data shows while the product loads, and a failed load can be retried", async () => {
  rememberProduct(5, { title: '草帽', price: 88, status: 30 })
  // The refusal comes after 100 ms, so the first check at 50 ms sees the remembered title and
  // price. The failure then replaces them by the retry prompt.
  answer('seckill_goods/detail', later(100, refused))
  await show()
  expect([title(), text()!.includes('88')]).toEqual(['草帽', true])
  await settle(100)
  expect([title(), text()!.includes('点击重新加载')]).toEqual([undefined, true])

  answer('seckill_goods/detail', { ...hat, title: '新草帽' })
  await tap('点击重新加载')
  await settle(2000)
  expect(title()).toBe('新草帽')
  expect(names()).toContain('sku_list')
})

// Attribute 7 is called 草绿 in the SKU list, and that becomes the title. If the list is refused,
// the product's own title is shown instead of an endless wait.
test.each([
  ['草绿', skuInfo],
  ['草帽', refused],
])('a page scoped to a variant waits for the SKUs: %s', async (name, skus) => {
  answer('/sku_list', later(500, skus))
  await show('&attrId=7')
  await settle(400)
  // About 450 ms have passed, less than the 500 ms of the SKU answer, so a title here would be the
  // unscoped one.
  expect(title()).toBeUndefined()
  await settle(200)
  expect(title()).toBe(name)
})

test('a late answer to an earlier refresh replaces nothing', async () => {
  const page = await show()
  await settle(2000)
  // The first refresh is answered after 900 ms and the second, started 50 ms later, after 100 ms.
  // The older answer thus arrives last and must be dropped.
  for (const [time, labelName] of [
    [900, '旧'],
    [100, '新'],
  ] as const) {
    answer(/\/label(\/\d+)?$/, later(time, [{ labelName }]))
    callHook(page, 'onPullDownRefresh')
    await settle(50)
  }
  await settle(3000)
  expect(text('.product-texts-labels')).toBe('新')
})

test('an upcoming product goes on sale without a reload', async () => {
  // The sale starts within the 7 seconds waited below. With one detail request in total, the page
  // has to change by the clock alone.
  await show('', { status: 20, startTime: Date.now() + 5000, endTime: Date.now() + 90_000 })
  expect(text()).toContain('设置提醒')
  await settle(7000)
  expect(text()).toContain('立即抢购')
  expect(sent('seckill_goods/detail')).toHaveLength(1)
})

const restricted = { userLimitBuy: 1 }

// Columns are the button, changes to the product, answers by request name, and the expected
// effects. Buying runs `pre_check` first and then, for a restricted product, `user_limit`; the
// cart needs only the latter. A refusal ends the chain before the popup.
test.each<[string, Partial<ProductDetail>, Record<string, object | number>, string[]]>([
  ['立即抢购', {}, {}, ['pre_check', 'popup:buy', 'receives']],
  ['立即抢购', restricted, {}, ['pre_check', 'user_limit', 'popup:buy', 'receives']],
  ['立即抢购', restricted, { pre_check: refused }, ['pre_check']],
  ['立即抢购', restricted, { user_limit: refused }, ['pre_check', 'user_limit']],
  ['加入购物车', restricted, {}, ['user_limit', 'popup:cart', 'receives']],
  ['加入购物车', restricted, { user_limit: refused }, ['user_limit']],
  ['送礼', {}, { gift_goods: 1 }, ['popup:gift', 'receives']],
  ['送礼', { status: 20 }, { gift_goods: 1 }, []],
])('%s of %o, case %#', async (label, product, answers, expected) => {
  // With a coupon on offer, `receives` follows each popup that opens.
  answer(/coupon_list/, [{ id: 3 }])
  for (const [name, value] of Object.entries(answers)) answer(new RegExp(name), value)
  await show('', product)
  await settle(1500)
  expect(await effectsOfTap(label)).toEqual(expected)
})

test('without a login nothing is bought', async () => {
  logout()
  await show()
  expect(await effectsOfTap('立即抢购')).toEqual([])
  expect(addresses().at(-1)).toContain('/sp-user/user/login')
})

test('only in choose-SKU mode the page below gets the SKU', async () => {
  const [confirmChangeSku, onSelectSku] = [vi.fn(), vi.fn()]
  const ConfirmPage = { methods: { confirmChangeSku, onSelectSku }, render: () => null }
  await openPage(ConfirmPage, confirm)
  await show()
  await settle(1500)
  await tap('第8款')
  // Without `isChooseSku` the same tap changes only the detail page.
  expect(confirmChangeSku).not.toHaveBeenCalled()

  await openPage(ConfirmPage, confirm)
  await show('&isChooseSku=1')
  await settle(1500)
  await tap('第8款')
  expect(confirmChangeSku).toHaveBeenCalledExactlyOnceWith(skuInfo.skuList[1])
  expect(await effectsOfTap('规格')).toContain('popup:changeSku')
  await tap('立即勾选')
  // Ticking returns to the page below and calls `onSelectSku` once, without a SKU, since the
  // choice was already passed on by the tap.
  expect([addresses().at(-1), onSelectSku.mock.calls]).toEqual([confirm, [[undefined]]])
})

// The second tap chooses the colour that is already chosen, so the banner has to react to the tap
// itself and not to a change of SKU.
test("each tap on a colour turns the banner to that colour's picture", async () => {
  await show()
  await settle(1500)
  const position = () => text('.qov-swiper-indicator')
  await tap('第8款')
  expect(position()).toBe('2/2')
  const key = new KeyboardEvent('keydown', { key: 'ArrowLeft', bubbles: true })
  element('.qov-swiper-track').dispatchEvent(key)
  await settle()
  expect(position()).toBe('1/2')
  await tap('第8款')
  expect(position()).toBe('2/2')
})

/**
 * Mounts the component without its page and calls `initOnLoad` as a host would, recording the
 * three events by which it answers.
 */
async function showHalf(options: DetailOptions) {
  const half = mount(GoodsDetail, { events: ['chooseSku', 'halfBuy', 'tickSku'] })
  await half.view.initOnLoad({ productId: 5, isHalf: true, ...options })
  await settle(1500)
  return half
}

test('half-screen, the host runs the purchase and gets the SKU', async () => {
  const sourceOf = ({ data }: SentRequest) => [data.source, data.carry].join(' ')
  // Echoes the request's source into a visible field, so the text shows that `room_id: 8` was sent
  // as a live-stream source.
  answer('seckill_goods/detail', (request) => ({ ...hat, sell: sourceOf(request) }))
  const live = await showHalf({ room_id: 8 })
  expect(text()).toContain('qovlive 8')
  await effectsOfTap('立即抢购')
  expect(live.emitted).toMatchObject([['halfBuy', { type: 'buy', product: { goodsId: 5 } }]])
  // Removed before the second one is mounted, so that the taps below can only reach the latter.
  live.unmount()

  const { emitted } = await showHalf({ isChooseSku: true })
  await tap('第8款')
  await tap('立即勾选')
  // The SKU travels with `chooseSku` at the tap on the variant; `tickSku` carries nothing.
  expect(emitted).toEqual([['chooseSku', skuInfo.skuList[1]], ['tickSku']])
})

test('a card goes to a friend, unless the product is not to be shared', async () => {
  await show('', { shareSwitch: 1, shareTitle: '夏天' })
  await settle(1500)
  await tap('分享')
  expect(await effectsOfTap('分享给好友')).toEqual(['shade'])
  expect(share.mock.calls).toMatchObject([
    [{ title: '夏天', miniProgram: { path: `${detail}?productId=5&uid=7` } }],
  ])

  // This product has no `shareSwitch`, so the tap gives a message and the count of shared cards
  // stays at one.
  await show('', {})
  await settle(1500)
  await tap('分享')
  expect(toast()).toBe('当前商品不支持分享哦～')
  expect(share).toHaveBeenCalledTimes(1)
})

test.each(['立即抢购', '规格'])(
  'a second tap on %s sends no second slow request',
  async (label) => {
    await show()
    await settle(1500)
    answer(/pre_check/, later(3000, null))
    // The second tap comes after 1.2 seconds, while the 3-second check is still running. The
    // longer pause lets it finish, and only one popup may follow.
    for (const pause of [1200, 5000]) {
      await tap(label)
      await settle(pause)
    }
    expect([sent(/pre_check/).length, showPopup.mock.calls.length]).toEqual([1, 1])
  },
)

test.each([
  [undefined, true],
  ['3', false],
])('in the channel %s community posts show: %s', async (id, isShown) => {
  answer(/detail_material/, [{ id: 1, title: '上身图' }])
  const page = await show()
  // Set after opening, and before the scroll that brings in the posts. Where they are hidden, they
  // must not be requested either.
  if (id) store.setQovChannel({ ...store.user.qovChannel, id })
  callHook(page, 'onPageScroll', { scrollTop: 300 })
  await settle(1500)
  expect([text()!.includes('上身图'), sent(/detail_material/).length > 0]).toEqual([
    isShown,
    isShown,
  ])
})

test.each([
  [0, 1, detail],
  [1, 0, '/sp-marketing/product/collage-detail'],
])('the group button with the order state %i', async (orderState, popups, path) => {
  // The two numbers are texts and must be added as numbers: 1 and 1 give the 2 expected below, not
  // 11.
  const group = { id: 2, groupName: '广州团', groupNum: 3, realNum: '1', shamNum: '1' }
  answer('/query/group', [{ ...group, userOrder: { orderState } }])
  await show()
  await settle(1500)
  expect(text('.product-group-buy-card')).toContain('2人已拼')
  await tap('参团')
  // State 0 opens the purchase popup on the same page; state 1 leads to the group's page without a
  // popup.
  expect([showPopup.mock.calls.length, addresses().at(-1)!.split('?')[0]]).toEqual([popups, path])
})
