/*
 * Checks the goods card from outside: its layout class, price line, state label, button and sold
 * bar, and what taps on it lead to. Services, navigation and the purchase popup are mocked, so the
 * tests decide how requests end and read the outcome from rendered text, logged events and the two
 * handlers. The last tests hold a request open to see what happens when its answer comes late.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { deferred, element, loggedEvents, mount, openPage, settle, tap, text } from '@tests/support'
import { getProductDetail } from '@/service/product'
import type { SeckillGoods } from '@/service/product'
import { login } from '@/service/user/app'
import { $jumpProductDetail } from '@/utils/jump'
import GoodsItem from './goods-item.vue'
import { openPurchase } from './purchase-popup'

// Vitest hoists these calls above the imports, so the card receives the mocks too.
vi.mock('./purchase-popup')
vi.mock('@/utils/jump')
vi.mock('@/service/product')
// Keeps the module's other exports real and replaces only `login`.
vi.mock('@/service/user/app', async (original) => ({ ...(await original()), login: vi.fn() }))

const hat: SeckillGoods = { id: 5, title: '草帽', price: 99, stock: 10, status: 30 }
const detail = { goodsId: 5, title: '草帽' }

const [onAddProCart, onAddPro] = [vi.fn(), vi.fn()]

function show(product: Partial<SeckillGoods>, props: object = {}) {
  return mount(GoodsItem, {
    props: { product: { ...hat, ...product }, size: 339, onAddProCart, onAddPro, ...props },
  }).root
}

// The handlers are shared by all tests, so their recorded calls must be cleared before each one.
beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(login).mockResolvedValue({ token: 'T1' })
  vi.mocked(getProductDetail).mockResolvedValue(detail as never)
})

// Sizes may be strings or numbers. A size of 160 gives one column, unless `lines` asks for two.
test.each([
  ['in-2', { size: '339' }],
  ['in-3', { size: '226' }],
  ['in-1', { size: '160' }],
  ['in-1', { size: 750 }],
  ['in-2', { size: 160, lines: 2 }],
])('%s with %o', (columns, props) => {
  expect(element('.goods-item', show({}, props)).classList).toContain(columns)
})

// The suffix 起 marks a range: a `maxPrice` of 199 adds it to 99, an equal one doesn't. With market
// prices from 120 to 150 it stays beside 99 and 9.9 but is dropped beside 19.9.
test.each<[string, Partial<SeckillGoods>, object?]>([
  ['¥99', { maxPrice: 99 }],
  ['¥99起', { maxPrice: 199 }],
  ['¥99￥120起', { marketPrice: 120, maxMarketPrice: 150 }],
  ['¥9.9￥120起', { price: 9.9, marketPrice: 120, maxMarketPrice: 150 }],
  ['¥19.9￥120', { price: 19.9, marketPrice: 120, maxMarketPrice: 150 }],
  ['¥99￥120', { marketPrice: 120, maxMarketPrice: 120 }],
  ['￥120', { price: undefined, marketPrice: 120, maxMarketPrice: 150 }],
  ['¥99', { marketPrice: 120 }, { showLineation: false }],
  ['¥99售出2000+', { marketPrice: 120, cumulativeSalesInfo: '售出2000+' }],
  ['¥99已抢0件￥120', { marketPrice: 120 }, { showBuyNum: true }],
  ['¥99', { totalSales: 8, status: 10 }, { showBuyNum: true }],
])('the price line %s', (line, product, props) => {
  expect(text('.goods-item-price', show(product, props))).toBe(line)
})

const [addText, addIcon, row] = [
  { buyBtn: 'twoLineAddText' },
  { buyBtn: 'addIcon', size: 226 },
  { size: 160 },
]

// An empty string means a button without text, `undefined` no button at all. Status 10 wins over a
// stock of 0: it changes the label and removes the button.
test.each<[string | undefined, string | undefined, Partial<SeckillGoods>, object]>([
  [undefined, undefined, {}, {}],
  [undefined, '抢购', {}, addText],
  ['已抢光', '抢购', { stock: 0 }, addText],
  ['已下架', undefined, { stock: 0, status: 10 }, addText],
  [undefined, '', {}, addIcon],
  [undefined, '', {}, row],
  [undefined, '', {}, { ...row, buyBtn: 'cart' }],
  [undefined, undefined, {}, { ...row, buyBtn: 'btn' }],
])('the state %s and the button %s of %o with %o', (state, button, product, props) => {
  show(product, props)
  expect(text('.goods-item-picture b')).toBe(state)
  expect(text('.qov-button')).toBe(button)
})

// 30 sold and 10 left make 30 / 40, or 75%. Strings must be added as numbers, negative stock must
// not push the bar past 100%, and 0 of 0 must not become NaN.
test.each([
  [30, 10, '75%'],
  ['30' as never, '10' as never, '75%'],
  [30, -40, '100%'],
  [0, 0, '0%'],
])('sold %i with %i left', (sales, stock, width) => {
  const bar = element('.goods-item-sold i', show({ sales, stock }, { isProgess: true }))
  expect(bar.style.width).toBe(width)
})

test('a tap opens the product, and only the home page logs it', async () => {
  const card = show({}, { ...addText, from: 'home', floor: 2, floorName: '包袋' })
  await tap(element('.goods-item-open', card))
  await tap(element('.qov-button', card))
  expect($jumpProductDetail).toHaveBeenCalledTimes(2)
  expect($jumpProductDetail).toHaveBeenCalledWith(5, hat)
  const event = { event: 'home-floor-product-click', id: 5, floor: 2, floorName: '包袋' }
  expect(loggedEvents()).toEqual([event, event])
  // The count stays at two, as this tap comes from another page.
  await tap(element('.goods-item-open', show({}, { from: 'mine' })))
  expect(loggedEvents()).toHaveLength(2)
})

test('the button hands the product to the page', async () => {
  // Mounts a new card on every call, so no tap depends on the state that an earlier one left.
  const button = () => element('.qov-button', show({}, { ...addText, isAddCart: 1 }))
  await tap(button())
  expect(onAddProCart.mock.calls).toEqual([[detail]])
  // This rejection and the next one last for a single call. Neither may reach the handler or open
  // the product page.
  vi.mocked(login).mockRejectedValueOnce({})
  await tap(button())
  vi.mocked(getProductDetail).mockRejectedValueOnce({ msg: '商品不存在' })
  await tap(button())
  expect(onAddProCart).toHaveBeenCalledTimes(1)
  expect($jumpProductDetail).not.toHaveBeenCalled()
})

test('the cart button opens the purchase popup', async () => {
  await tap(element('.qov-button', show({}, { ...row, buyBtn: 'cart' })))
  expect(openPurchase).toHaveBeenCalledWith(expect.anything(), detail, expect.any(Function))
  const addition = { skuId: 1, nums: 2 }
  // The mocked popup never opens, so the test calls the third argument itself, as the popup would
  // after an addition.
  vi.mocked(openPurchase).mock.calls[0]![2]!(addition)
  expect(onAddPro.mock.calls).toEqual([[addition]])
  expect(onAddProCart).not.toHaveBeenCalled()
})

test('a product that arrives after the user has opened another page is not offered', async () => {
  const answer = deferred<never>()
  vi.mocked(getProductDetail).mockReturnValueOnce(answer.promise)
  await tap(element('.qov-button', show({}, { ...addText, isAddCart: 1 })))
  // The request is still pending here; its answer comes only after the page has changed.
  await openPage({ render: () => null })
  answer.resolve(detail as never)
  await settle()
  expect(onAddProCart).not.toHaveBeenCalled()
})

test('of two quick taps, the later decides which product is bought', async () => {
  let endFirst!: (product: never) => void
  // Holds back the first answer until the second tap is done. The taps land on two separate cards,
  // so the order must be kept across cards, not within one.
  vi.mocked(getProductDetail).mockReturnValueOnce(new Promise((resolve) => (endFirst = resolve)))
  for (const id of [1, 2]) {
    await tap(element('.qov-button', show({ id }, { ...addText, isAddCart: 1 })))
  }
  endFirst({ goodsId: 1 } as never)
  await settle()
  // The default mock answers `detail` for any id, so this is the second tap's product.
  expect(onAddProCart.mock.calls).toEqual([[detail]])
})
