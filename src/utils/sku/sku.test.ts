/*
 * Checks the SKU table, the data shown for a chosen SKU, the purchase limits and the price
 * loading, with the product service mocked. The table tests share one fixture of two colours and
 * two sizes in which blue with M has no SKU and red with M is sold out. They can share it because
 * the table's methods return new selections and states and leave the table as it was.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import * as service from '@/service/product'
import type { ProductSku, SkuAttribute } from '@/service/product'
import { chosenSku, loadSkus, quantityRefusal, SkuTable } from '.'
import type { PurchaseProduct, SkuSelection, ValueState } from '.'

// Vitest hoists this call above the imports, so `loadSkus` receives the mocked service functions
// too. They return undefined until `beforeEach` gives them answers.
vi.mock('@/service/product')

const [colour, size] = [1, 2]
/**
 * Red is listed first but has the larger id, so the display order of the colours differs from the
 * numeric order that the table sorts by.
 */
const [red, blue, small, medium] = [12, 11, 21, 22]

const attributes: SkuAttribute[] = [
  {
    id: colour,
    name: '颜色',
    values: [
      { id: red, value: '红' },
      { id: blue, value: '蓝' },
    ],
  },
  {
    id: size,
    name: '尺寸',
    values: [
      { id: small, value: 'S' },
      { id: medium, value: 'M' },
    ],
  },
]

/**
 * The ids are joined in the order given, unsorted, so that the fixture can show the table
 * normalising them. `more` is spread last and can override price and stock.
 */
const sku = (skuId: number, values: number[], more: Partial<ProductSku> = {}): ProductSku => {
  return { skuId, properties: values.join(), propertiesName: '', price: 99, stock: 2, ...more }
}

/**
 * Size comes first here, which gives '21,12'; the table has to turn it into '12,21' before a
 * lookup can match.
 */
const redSmall = sku(1, [small, red], { hot: 1 })
/**
 * Hot but sold out: `addSku` counts `hot` only for a SKU in stock, so this one must never add 热.
 */
const redMedium = sku(2, [red, medium], { stock: 0, hot: 1 })
const blueSmall = sku(3, [blue, small], { skuPointsInfo: { skuId: 3, limitedTimeStatus: 1 } })
const table = new SkuTable(attributes, [redSmall, redMedium, blueSmall])

/**
 * The order of this list fixes the order of the letters within a mark, so a change here changes
 * the expected strings below.
 */
const letters: [keyof ValueState, string][] = [
  ['selected', '✓'],
  ['disabled', '×'],
  ['noStock', '空'],
  ['hot', '热'],
  ['isShowSiscount', '惠'],
]

/** The states of red, blue, S and M. */
function look(selection: SkuSelection): string {
  const states = table.states(selection)
  // A value with no flag set becomes '-', which keeps four fields in the string.
  const marks = (state: ValueState) =>
    letters.flatMap(([name, letter]) => (state[name] ? letter : [])).join('')
  return [red, blue, small, medium].map((value) => marks(states.get(value)!) || '-').join(' ')
}

// With blue chosen, both red SKUs miss only the colour, so they count for red alone and not for S
// or M. Blue S matches fully and counts for blue and S. Nothing reaches M, which stays ×空. With
// blue and M chosen, red S misses two values and is skipped, red M counts only for red and blue S
// only for S, so both chosen values stay disabled.
test.each<[string, SkuSelection, string]>([
  ['nothing', {}, '热 惠 热惠 空'],
  ['blue', { [colour]: blue }, '热 ✓惠 惠 ×空'],
  ['red', { [colour]: red }, '✓热 惠 热 空'],
  ['M', { [size]: medium }, '空 ×空 热惠 ✓空'],
  ['red and S', { [colour]: red, [size]: small }, '✓热 惠 ✓热 空'],
  ['blue and M, which is no SKU', { [colour]: blue, [size]: medium }, '空 ✓×空 惠 ✓×空'],
])('with %s chosen', (_what, selection, states) => {
  expect(look(selection)).toBe(states)
})

// A second tap on a chosen value removes it. A sold-out value can be chosen, since `has` ignores
// stock. When no SKU fits, as for M after blue, the other choices are dropped and only the tapped
// value is kept.
test.each<[string, SkuSelection, number, SkuSelection]>([
  ['a value', {}, blue, { [colour]: blue }],
  ['its neighbour', { [colour]: blue, [size]: small }, red, { [colour]: red, [size]: small }],
  ['the chosen one', { [colour]: blue, [size]: small }, blue, { [size]: small }],
  ['one that is sold out', { [colour]: red }, medium, { [colour]: red, [size]: medium }],
  ['one that cannot be', { [colour]: blue }, medium, { [size]: medium }],
])('a tap on %s', (_what, selection, value, expected) => {
  expect(table.tap(selection, value)).toEqual(expected)
})

test('with a single attribute, a value without a SKU cannot be selected', () => {
  const single = new SkuTable([attributes[0]!], [sku(1, [red])])
  const chosen = single.firstSelection()
  // Colour has two values, so nothing is preselected. `toBe` demands the very same object, because
  // callers can tell from it that the tap changed nothing.
  expect(single.tap(chosen, blue)).toBe(chosen)
})

test('a SKU is found whatever the order of its values', () => {
  expect(table.find({ [size]: small, [colour]: red })).toEqual({ ...redSmall, properties: '12,21' })
  expect(table.find({ [colour]: red })).toBeUndefined()
  // 99 belongs to no attribute and is dropped.
  expect(table.selectionOf('21,12,99')).toEqual({ [colour]: red, [size]: small })
  // A product without attributes keeps its SKU, since zero values match zero attributes, and the
  // empty selection finds it.
  expect(new SkuTable([], [sku(7, [])]).find({})?.skuId).toBe(7)
})

test('pictures of one attribute fill in the other choices', () => {
  const ids = (selection: SkuSelection) =>
    table.variants(colour, selection).map(({ skuId }) => skuId)
  expect(ids({})).toEqual([1, 3])
  // Red with M is sold out but still matches, so it is used. Blue has no M, so any blue SKU stands
  // in.
  expect(ids({ [size]: medium })).toEqual([2, 3])
  expect(table.complete({}, colour)).toEqual({})
  // The blue variant is S and lacks the chosen M, so only red with M can complete the selection,
  // even though it is sold out.
  expect(table.complete({ [size]: medium }, colour)).toEqual({ [colour]: red, [size]: medium })
  const blueMedium = sku(4, [blue, medium])
  const more = new SkuTable(attributes, [redMedium, redSmall, blueMedium])
  expect(more.variants(colour, {}).map(({ skuId }) => skuId)).toEqual([1, 4])
  // Both colours now have M, and the one in stock wins although the sold-out SKU comes first.
  expect(more.complete({ [size]: medium }, colour)).toEqual({ [colour]: blue, [size]: medium })
})

test('2,000 SKUs of five attributes are handled quickly', () => {
  const many = [1, 2, 3, 4, 5].map((id): SkuAttribute => {
    return {
      id,
      name: '',
      values: [0, 1, 2, 3, 4].map((value) => ({ id: id * 10 + value, value: '' })),
    }
  })
  // The digits of the index in base 5 pick the values, so the combinations are all distinct: index
  // 7 has the digits 2, 1, 0, 0, 0 and gets 12, 21, 30, 40, 50.
  const skus = Array.from({ length: 2000 }, (_, index) =>
    sku(
      index,
      many.map(({ values }, place) => values[Math.floor(index / 5 ** place) % 5]!.id),
    ),
  )
  const large = new SkuTable(many, skus)
  const start = performance.now()
  let selection: SkuSelection = {}
  // The first five taps fill the attributes one by one and the next five replace each choice. All
  // these combinations exist among the 2,000, so no tap resets the selection and the final `find`
  // succeeds.
  for (const value of [10, 21, 32, 43, 50, 11, 22, 33, 44, 51]) {
    selection = large.tap(selection, value)
    large.states(selection)
  }
  expect(performance.now() - start).toBeLessThan(1000)
  expect(large.find(selection)).toBeDefined()
})

const priced: PurchaseProduct = { price: 99, maxPrice: 199, marketPrice: 299, maxMarketPrice: 299 }
const pointsGoods = { points: 500, pointsDeductionType: 2, skuId: 8 }

// `toMatchObject` compares only the listed properties. The limits given as strings must come out
// as numbers; `as never` gets them past the types.
test.each<[PurchaseProduct, ProductSku | undefined, boolean, object]>([
  [priced, undefined, false, { price: '99~199', marketPrice: 299, minNum: 1 }],
  [{}, undefined, false, { price: 0, marketPrice: 0 }],
  [{ limitNum: 3, singleLimit: 5 }, redSmall, false, { skuId: 1, price: 99, minNum: 3, maxNum: 5 }],
  [{ limitNum: 3, limitNumType: 2 }, redSmall, false, { minNum: 1 }],
  [{ limitNum: '3', singleLimit: '5' } as never, redSmall, false, { minNum: 3, maxNum: 5 }],
  [{ pointsGoods, stock: 6 }, undefined, true, { points: 500, stock: 6, skuId: undefined }],
  [{ pointsGoods }, blueSmall, true, { skuId: 3, pointsDeductionType: 2, isShowSiscount: true }],
])('%o with the SKU %o', (product, chosen, isPointsGoods, expected) => {
  expect(chosenSku(product, chosen, isPointsGoods)).toMatchObject(expected)
})

// The order of the checks matters: with 4 bought of 5, buying 2 breaks both the maximum and the
// minimum of 3, and the maximum is reported. A `buyNum` of '4' must be added as a number, 4 + 1 =
// 5, not joined to '41'. A `purchaseLimit` of 0 means no limit.
test.each<[PurchaseProduct, number, string | undefined]>([
  [{}, 1, undefined],
  [{ purchaseLimit: 5, buyNum: 4 }, 1, undefined],
  [{ purchaseLimit: 5, buyNum: '4' } as never, 1, undefined],
  [{ purchaseLimit: 5, buyNum: 4, limitNum: 3 }, 2, '您已超过最大限购数5件'],
  [{ purchaseLimit: 0, buyNum: 4 }, 99, undefined],
  [{ limitNum: 3, limitNumType: 2, multipleNum: 3 }, 2, '任意规格3件起购，支持购物车凑单购买！'],
  [{ limitNum: 3 }, 2, '同一规格3件起购，支持购物车凑单购买！'],
  [{ limitNum: 3, multipleNum: 2 }, 3, '2倍起卖，支持购物车凑单购买！'],
  [{ multipleNum: 2 }, 4, undefined],
])('%o: buying %i', (product, nums, refusal) => {
  expect(quantityRefusal(product, nums)).toBe(refusal)
})

beforeEach(() => {
  const skuList = [redSmall, redMedium, blueSmall]
  vi.mocked(service.getProductSkuInfo).mockResolvedValue({ attrList: attributes, skuList })
  // The lowest price is 0 and stands in the middle, so the range must neither skip a zero nor rely
  // on the order of the SKUs.
  vi.mocked(service.getPromotionProductSkuInfo).mockResolvedValue({
    attrList: attributes,
    skuList: [19, 0, 9].map((price, index) => ({ ...skuList[index]!, price })),
  })
})

test('a promotion has its own prices', async () => {
  expect((await loadSkus(5, {}))!.prices).toBeUndefined()
  expect((await loadSkus(5, { isPromotion: true }))!.prices).toEqual({ price: 0, maxPrice: 19 })

  const discounts = vi.mocked(service.getOrderPromotionProductSkuInfo)
  // SKU 1 is not in the discount and SKU 3 has no price there, so both keep 99.
  discounts.mockResolvedValueOnce([{ skuId: 2, discountPrice: 49 }, { skuId: 3 }])
  const { skuInfo, prices } = (await loadSkus(5, { orderDiscountId: 7 }))!
  expect(skuInfo.skuList.map(({ price }) => price)).toEqual([99, 49, 99])
  expect(prices).toEqual({ price: 49, maxPrice: 99 })

  // An empty list still counts as a discount and leaves the ordinary prices; only null makes
  // `loadSkus` resolve with undefined.
  discounts.mockResolvedValueOnce([]).mockResolvedValueOnce(null)
  expect((await loadSkus(5, { orderDiscountId: 7 }))!.prices).toEqual({ price: 99, maxPrice: 99 })
  expect(await loadSkus(5, { orderDiscountId: 7 })).toBeUndefined()
})
