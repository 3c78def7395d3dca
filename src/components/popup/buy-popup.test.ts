/*
 * Exercises the purchase sheet from opening to result: limits, phone check, cart, gifts, points
 * and prices. The three service modules are mocked, so a test sets the answers it needs, opens the
 * sheet through `show` and taps its labels. What counts is what leaves the sheet: service calls,
 * emitted events, toasts and page addresses. Some tests hold a promise open to fix the order in
 * which answers arrive.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  addresses,
  button,
  buttons,
  element,
  loggedEvents,
  logIn,
  mount,
  openPage,
  settle,
  tap,
  text,
  toasts,
} from '@tests/support'
import { addToCart } from '@/service/cart'
import { getCouponGiftList, getProductDetail, getProductSkuInfo } from '@/service/product'
import { bindPhoneReset, checkBindPhone, getUserpoints } from '@/service/user/user'
import { serverClock } from '@/utils/server-time'
import BuyPopup from './buy-popup.vue'
import type { BuyPopupOptions } from './buy-popup/options'

vi.mock('@/service/cart')
vi.mock('@/service/product')
vi.mock('@/service/user/user')

/**
 * Ids count from 1, so 红 is 1 and 蓝 is 2, which the `properties` of the SKUs refer to.
 */
const values = (...texts: string[]) => texts.map((value, index) => ({ id: index + 1, value }))
const sku = (skuId: number, properties: string, price = 99) => {
  // The stock of 0 is why the tests tap labels such as "蓝售罄"; such a SKU can still be chosen.
  return { skuId, properties, propertiesName: `第${skuId}款`, price, stock: 0 }
}
const skuInfo = {
  attrList: [{ id: 1, name: '颜色', mainAttr: 1, values: values('红', '蓝') }],
  skuList: [sku(11, '1'), sku(12, '2', 33.3)],
}
const product = { goodsId: 5, status: 30, isHaitao: 0 } as const
const chosen = { product, skuInfo, properties: '1' }

function mountPopup(props: object = {}) {
  const { root, view: popup, emitted } = mount(BuyPopup, { props })
  async function show(options: BuyPopupOptions) {
    await popup.show(options)
    // Lets the opened sheet render before a test looks for its buttons.
    await settle()
  }
  return { root, emitted, popup, show }
}

const quantity = () => element<HTMLInputElement>('.qov-stepper input')

beforeEach(() => {
  // Call counts must start at zero, as some tests check exact numbers of calls.
  vi.clearAllMocks()
  logIn()
  vi.mocked(addToCart).mockResolvedValue(null)
  vi.mocked(getCouponGiftList).mockResolvedValue(null)
  vi.mocked(checkBindPhone).mockResolvedValue({ needBindPhone: false, needForceBindPhone: false })
})

test.each([
  [undefined, '2'],
  [5, '2'],
  [1, '1'],
])('offers no more pieces than the campaign allows: %s', async (maxNums, most) => {
  const { show } = mountPopup()
  await show({ ...chosen, type: 'buy', product: { ...product, singleLimit: 2 }, maxNums })
  // Two taps would reach 3 without a limit, so the result shows that the lower of the two limits
  // wins.
  for (const name of ['增加', '增加']) await tap(name)
  expect(quantity().value).toBe(most)
})

/**
 * Breaks several rules at once for a quantity of 3: it is above 2, below 4 and no multiple of 2.
 */
const wrong = { purchaseLimit: 2, limitNum: 4, multipleNum: 2 }

// Each row removes what stopped the row before, which fixes the order of the checks: agreement,
// SKU, maximum, minimum, multiple.
test.each<[string, object, string?]>([
  ['请先阅读售后条例，并同意哦', wrong, ''],
  ['请选择规格', wrong, ''],
  ['您已超过最大限购数2件', wrong],
  ['同一规格4件起购，支持购物车凑单购买！', { ...wrong, purchaseLimit: 9 }],
  ['2倍起卖，支持购物车凑单购买！', { multipleNum: 2 }],
])('the phone is checked first, then %s', async (text, limits, properties) => {
  const { root, show } = mountPopup()
  const options = { ...chosen, product: { ...product, ...limits }, type: 'buy', nums: 3 } as const
  // An empty string must stay, as it means that no SKU is chosen; only a missing value becomes
  // "1".
  await show({ ...options, properties: properties ?? '1' })
  const agreement = root.querySelector<HTMLInputElement>('[type=checkbox]')!
  if (text.includes('售后条例')) agreement.click()
  // While a phone has to be bound, the binding popup appears and none of the other rules is
  // reported yet.
  vi.mocked(checkBindPhone).mockResolvedValueOnce({
    needBindPhone: true,
    needForceBindPhone: true,
  })
  vi.mocked(bindPhoneReset).mockResolvedValue(null)
  await tap('立即购买')
  expect(toasts()).toEqual([])
  expect(root.textContent).toContain('一键绑定')

  // A check that fails doesn't block the purchase: the tap goes on to the rule under test.
  vi.mocked(checkBindPhone).mockRejectedValueOnce({ msg: '网络不给力' })
  await settle(1000)
  await tap('立即购买')
  expect(toasts()).toEqual([text])
  expect(addresses()).toEqual([])
})

test.each([
  ['sale', 1, undefined],
  ['campaign of a longer sale', 2, 1],
  ['campaign of an endless sale', 0, 1],
])(
  'nothing can be bought once the %s has ended below the open sheet',
  async (_, sale, campaign) => {
    const { show } = mountPopup()
    const inMinutes = (minutes: number) => serverClock.time + minutes * 60_000
    const options: BuyPopupOptions = {
      ...chosen,
      type: 'buy',
      product: { ...product, endTime: sale && inMinutes(sale) },
      endTime: campaign ? String(inMinutes(campaign)) : undefined,
    }
    await show(options)
    expect(buttons()).toContain('立即购买')
    // One second past the minute, so the earlier of the two ends has passed while the sheet stayed
    // open.
    await settle(61_000)
    expect(buttons()).not.toContain('立即购买')
    await show(options)
    // With the same options reopened, the purchase is missing only if a campaign was given.
    expect(buttons().includes('立即购买')).toBe(!campaign)
  },
)

test('the cart takes any number, once for two taps', async () => {
  const { show, emitted, root } = mountPopup({ roomId: 8, liveSource: 'qovlive' })
  // No quantity is given, so it starts at the minimum of 4. That exceeds the purchase limit of 2,
  // which the cart doesn't apply.
  await show({ ...chosen, product: { ...product, ...wrong }, type: 'cart', shareCode: 'S1' })
  let added = (_answer: null) => {}
  // The answer is held back so that the second tap falls into the running request. The two seconds
  // between the taps show that the request itself blocks it, and not just a short pause.
  vi.mocked(addToCart).mockReturnValueOnce(new Promise((resolve) => (added = resolve)))
  await tap('加购物车')
  await settle(2000)
  await tap('加购物车')
  added(null)
  await settle(1000)

  const addition = { skuId: 11, nums: 4, roomId: '8', liveSource: 'qovlive', shareCode: 'S1' }
  expect(vi.mocked(addToCart).mock.calls).toEqual([[addition]])
  const event = { event: 'live-product-add-cart', skuId: 11, productId: 5, roomId: '8' }
  expect(loggedEvents()).toEqual([event])
  expect(emitted).toEqual([['addPro', addition], ['close']])
  // The missing head shows that the sheet has closed after the addition.
  expect(root.querySelector('.buy-popup-purchase-head')).toBeNull()
})

test('a failed addition leaves the sheet open', async () => {
  const { show, emitted } = mountPopup()
  await show({ ...chosen, type: 'cart' })
  vi.mocked(addToCart).mockRejectedValueOnce({ msg: '库存不足' })
  await tap('加购物车')
  expect(button('加购物车')).toBeDefined()
  // Neither `addPro` nor `close` may be emitted, so the user can try again.
  expect(emitted).toEqual([])
})

test('closing the sheet during the phone check cancels the action', async () => {
  const { show } = mountPopup()
  await show({ ...chosen, type: 'cart' })
  let checked = (_answer: { needBindPhone: boolean; needForceBindPhone: boolean }) => {}
  // The check stays pending until `checked` is called, which leaves time to close the sheet in
  // between. Its positive answer must then no longer reach the cart.
  vi.mocked(checkBindPhone).mockReturnValueOnce(new Promise((resolve) => (checked = resolve)))
  await tap('加购物车')
  expect(checkBindPhone).toHaveBeenCalled()
  await tap('关闭')
  checked({ needBindPhone: false, needForceBindPhone: false })
  await settle()
  expect(addToCart).not.toHaveBeenCalled()
  expect(button('加购物车')).toBeUndefined()
})

const line = [{ skuId: 11, nums: 2 }]
const record = expect.objectContaining({ skuId: 11, properties: '1', minNum: 1 })

// Only `changeSkuNum` hands back the quantity as well, and only it skips the phone check.
test.each<[BuyPopupOptions['type'], string, unknown[]]>([
  ['changeSku', '确定', ['confirm', record]],
  ['changeSkuNum', '确定', ['confirm', record, 2]],
  ['addGift', '加入送礼', ['addGifts', expect.objectContaining({ ...line[0], goodsId: 5 })]],
])('%s hands the choice back', async (type, label, event) => {
  const { show, emitted } = mountPopup()
  await show({ ...chosen, type, nums: 2 })
  await tap(label)
  expect(emitted[0]).toEqual(event)
  expect(checkBindPhone).toHaveBeenCalledTimes(type === 'changeSkuNum' ? 0 : 1)
})

test('a gift opens its page', async () => {
  const { show } = mountPopup()
  await show({ ...chosen, type: 'gift', nums: 2 })
  await tap('立即送礼')
  // The address holds the SKUs as JSON, so the order of the keys in `line` matters here.
  expect(addresses()).toEqual([`/sp-marketing/gift/add?skus=${JSON.stringify(line)}`])
})

test('the options of one opening do not leak into the next', async () => {
  // With `fromHalf` the purchase is emitted as `halfBuyConfirm` and no page opens, which makes
  // both queries comparable.
  const { show, emitted, popup } = mountPopup({ fromHalf: true })
  const special = { orderDiscountId: 7, materialId: 3, isDirect: true, groupId: 6 }
  // `goodIds` from `jumpParam` replaces the product's own 5 by 9 in the first query; the second
  // must be back at 5.
  await show({ ...chosen, ...special, type: 'buy', jumpParam: { goodIds: 9, groupRelayId: 8 } })
  await tap('立即购买')
  await settle(1000)
  await show({ ...chosen, type: 'buy' })
  await tap('立即购买')
  const queries = emitted.filter(([event]) => event === 'halfBuyConfirm').map(([, query]) => query)
  const plain = { isBuyNow: 1, skuId: 11, nums: 1, isHaitao: 0, goodIds: 5 }
  expect(queries).toEqual([
    {
      ...plain,
      orderDiscountId: 7,
      materialId: 3,
      isDirect: 1,
      groupBuyActId: 6,
      goodIds: 9,
      groupRelayId: 8,
    },
    { ...plain, orderDiscountId: '', materialId: NaN, isDirect: 0 },
  ])
  // `toEqual` ignores the order of keys, so the place of the extra parameter at the end is checked
  // separately.
  expect(Object.keys(queries[0] as object).at(-1)).toBe('groupRelayId')
  expect(addresses()).toEqual([])
  expect(popup.sheet.isOpen).toBe(false)
})

test('another choice resets the quantity to the minimum', async () => {
  const { show, root } = mountPopup()
  await show({ ...chosen, product: { ...product, limitNum: 2 }, type: 'cart', nums: 5 })
  expect(quantity().value).toBe('5')
  await tap('蓝售罄')
  expect(quantity().value).toBe('2')
  // Tapping the chosen value again takes the choice back.
  await tap('蓝售罄')
  expect(root.textContent).not.toContain('已选')
})

test('a price limit tolerates a rounding error', async () => {
  const { show, root } = mountPopup()
  // In floating point 99.9 / 3 is 33.300000000000004, so strict equality would also turn off the
  // SKU at 33.3. The one at 99 stays off.
  await show({ ...chosen, properties: '', type: 'changeSku', changeSkuPriceLimit: 99.9 / 3 })
  const off = [...root.querySelectorAll('.buy-popup-sku-item')].map((item) =>
    item.classList.contains('is-off'),
  )
  expect(off).toEqual([true, false])
})

test('a page scoped to a variant keeps it selected', async () => {
  const [selectedAttr] = skuInfo.attrList
  const size = {
    id: 2,
    name: '尺寸',
    values: [
      { id: 8, value: 'S' },
      { id: 9, value: 'M' },
    ],
  }
  // The only SKU joins colour 2 with size 8, so size M has none.
  const variant = { attrList: [selectedAttr!, size], skuList: [sku(21, '2,8')] }
  const { show, root } = mountPopup()
  await show({
    product: { ...product, selectedAttr, selectedAttrId: 2 },
    skuInfo: variant,
    type: 'cart',
  })
  expect(root.textContent).not.toContain('颜色')
  // The last tap on M must change nothing, as no SKU matches it, and the choice of S remains.
  for (const size of ['M', 'S售罄', 'M']) await tap(size)
  expect(root.textContent).toContain('已选：第21款')
})

test('the newest opening wins, and a failed load opens nothing', async () => {
  const { show, popup, root } = mountPopup()
  vi.mocked(getProductDetail).mockRejectedValueOnce({ msg: '商品不存在' })
  // `show` resolves even though the product didn't load; callers see the failure only in the
  // closed sheet.
  await expect(show({ productId: 4, type: 'cart' })).resolves.toBeUndefined()
  expect(popup.sheet.isOpen).toBe(false)

  let arrive = (_info: typeof skuInfo) => {}
  vi.mocked(getProductSkuInfo).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)))
  // This opening waits for its SKUs while the next one brings its own. It names no properties, so
  // if it won, the choice of SKU 11 would be gone.
  const late = show({ product, type: 'cart' })
  await show({ ...chosen, type: 'changeSku' })
  arrive(skuInfo)
  await late
  expect(root.textContent).toContain('已选：第11款')
})

test('nothing opens once the user has left the page', async () => {
  const { show, popup } = mountPopup()
  // Another page now lies in front, and opening the sheet must respect that even with all data at
  // hand.
  await openPage({ render: () => null })
  await show({ ...chosen, type: 'cart' })
  expect(popup.sheet.isOpen).toBe(false)
})

// The SKU costs 500 points, so the rows lie on both sides of the limit.
test.each([
  [499, '积分不足'],
  [500, '立即兑换'],
])('with %i points: %s', async (bonusPoints, text) => {
  vi.mocked(getUserpoints).mockResolvedValueOnce({ bonusPoints, transitBonusPoints: 0 })
  const { show } = mountPopup({ shopType: '4' })
  const skuList = [
    { ...sku(11, '1'), skuPointsInfo: { skuId: 11, points: 500, discountPoints: 300 } },
  ]
  await show({ ...chosen, skuInfo: { ...skuInfo, skuList }, type: 'buy' })
  expect(button(text)).toBeDefined()
})

test('the sheet opens without waiting for the points', async () => {
  // This promise never settles, so waiting for it would keep the sheet closed; for the same reason
  // the call to `show` isn't awaited.
  vi.mocked(getUserpoints).mockReturnValueOnce(new Promise(() => {}))
  const { show, popup } = mountPopup({ shopType: 4 })
  void show({ ...chosen, type: 'buy' })
  await settle()
  expect(popup.sheet.isOpen).toBe(true)
})

test('a tap right after "请选择规格" and a choice counts', async () => {
  await mountPopup().show({ product, skuInfo, type: 'cart' })
  // No time passes between the taps, so a pause that a refused tap left behind would swallow the
  // last one.
  for (const label of ['加购物车', '红售罄', '加购物车']) await tap(label)
  expect(toasts()).toEqual(['请选择规格', '添加成功'])
})

// Null reads as "-", and strings are shown as numbers, so "9.90" and 9.9 give one price instead of
// a range. A missing market price falls back to its maximum, and a chosen SKU brings its own
// price.
test.each([
  [{ price: null, maxPrice: null }, '', '￥-￥-'],
  [{ price: '9.90', maxPrice: 9.9, marketPrice: null, maxMarketPrice: 20 }, '', '￥9.9￥20'],
  [{}, '1', '￥12.5￥-'],
  [{}, '2', '￥-￥-'],
])('the prices %j with the SKU "%s" read %s', async (prices, properties, line) => {
  const skuList = [sku(11, '1', '12.50' as never), sku(12, '2', null as never)]
  const options = { product: { ...product, ...prices }, skuInfo: { ...skuInfo, skuList } }
  await mountPopup().show({ ...options, properties } as BuyPopupOptions)
  expect(text('.buy-popup-purchase-head-prices')!.replace(/\s/g, '')).toBe(line)
})
