import type { GiftGoodsPricing, GiftSku, GiftSkuLine } from '@/service/give-gifts'
import { toCents, toYuan } from '@/utils/amount'

/** Some pieces of a SKU in one share. */
export interface Selected {
  skuId: number
  /** Unknown until the SKU is quoted. */
  goodsId?: number
  goodsQty: number
}

export type Line = GiftSkuLine & { goodsQty: number }

/** What the purchase popup hands over. */
export interface ChosenSku extends GiftSku {
  goodsId: number
  stock: number
}

const sumOf = <Row>(rows: Row[], valueOf: (row: Row) => number) =>
  rows.reduce((total, row) => total + valueOf(row), 0)

export const countPieces = (selection: Selected[]) => sumOf(selection, ({ goodsQty }) => goodsQty)

export const piecesOfGoods = (selection: Selected[], id: number) =>
  countPieces(selection.filter(({ goodsId }) => goodsId === id))

/** The limit counts the pieces of all SKUs of the goods. */
export function additionRefusal(selection: Selected[], sku: ChosenSku, singleLimit?: number) {
  if (sku.nums > sku.stock) return '库存不足'
  const pieces = piecesOfGoods(selection, sku.goodsId) + sku.nums
  if (Number(singleLimit) && pieces > Number(singleLimit)) return '超出限购数量'
}

export const withQuantity = <Row extends Selected>(rows: Row[], skuId: number, goodsQty: number) =>
  rows.map((row) => (row.skuId === skuId ? { ...row, goodsQty } : row))

export function withSku(selection: Selected[], { skuId, goodsId, nums }: ChosenSku): Selected[] {
  const known = selection.find((row) => row.skuId === skuId)
  return known
    ? withQuantity(selection, skuId, known.goodsQty + nums)
    : [...selection, { skuId, goodsId, goodsQty: nums }]
}

export const exceedsLimit = (lines: Line[], receivers: number) =>
  lines.some(
    ({ goods, goodsQty, singleLimit }) =>
      Number(goods?.singleLimit) &&
      Number(singleLimit) &&
      goodsQty * receivers > Number(singleLimit),
  )

/** In yuan: one share times the receivers. */
export function packageSums(lines: Line[], quote: GiftGoodsPricing, receivers: number) {
  const forAll = (cents: number) => toYuan(cents * receivers)
  return {
    totalAmt: forAll(sumOf(lines, (line) => toCents(line.price) * line.goodsQty)),
    payAmt: forAll(sumOf(lines, (line) => toCents(line.tradePrice) * line.goodsQty)),
    economizePrice: forAll(toCents(quote.economizePrice)),
    platformPrice: forAll(toCents(quote.platformPrice)),
  }
}

/** Anything but a JSON list of SKUs counts as none. */
export function readSkus(text = ''): GiftSku[] {
  try {
    return (JSON.parse(text) as GiftSku[])
      .map(({ skuId, nums }) => ({ skuId: Number(skuId), nums: Number(nums) }))
      .filter(({ skuId, nums }) => skuId && nums > 0)
  } catch {
    return []
  }
}
