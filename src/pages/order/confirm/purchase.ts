import { missingData } from '@/framework/hooks'
import type { PageQuery } from '@/kit/pages/address'
import { getCartList } from '@/service/cart'
import { getProductDetail, POINTS_DEDUCTION_TYPE, SHOP_TYPE } from '@/service/product'
import { readAmount, toCents, toYuan } from '@/utils/amount'
import type { RawAmount } from '@/utils/amount'
import { chosenSku, loadSkus } from '@/utils/sku'

export interface Cost {
  points: number
  /** In yuan. */
  money: number
}

export interface ChosenLine {
  id: number
  title: string
  thumb?: string
  skuName?: string
  nums: number
  /** The unit price. */
  price: Cost
}

export interface Purchase {
  lines: ChosenLine[]
  nums: number
  total: Cost
}

/** Loads the goods that the page's query names, at their current prices. */
export async function loadPurchase(query: PageQuery): Promise<Purchase> {
  const lines = query.cartIds ? await cartLines(query.cartIds) : [await directLine(query)]
  const sum = (amount: (line: ChosenLine) => number) =>
    lines.reduce((total, line) => total + amount(line) * line.nums, 0)
  return {
    lines,
    nums: sum(() => 1),
    total: {
      points: sum(({ price }) => price.points),
      money: toYuan(sum(({ price }) => toCents(price.money))),
    },
  }
}

/** Without a price the load fails, because a total that counts it as 0 would be wrong. */
function requirePrice(price: RawAmount): number {
  const amount = readAmount(price)
  if (amount === undefined) throw new Error('a line of the order has no price')
  return amount
}

async function cartLines(cartIds: string): Promise<ChosenLine[]> {
  const ids = cartIds.split(',').map(Number)
  const lines = (await getCartList()).flatMap(({ cartDetailList }) => cartDetailList)
  return lines
    .filter(({ id }) => ids.includes(id))
    .map((line) => ({ ...line, price: { points: 0, money: requirePrice(line.price) } }))
}

async function directLine(query: PageQuery): Promise<ChosenLine> {
  const { goodIds = '', skuId, nums, orderDiscountId, shopType } = query
  const [product, loaded] = await Promise.all([
    getProductDetail(goodIds),
    loadSkus(goodIds, { orderDiscountId }),
  ])
  if (!loaded?.skuInfo) throw missingData
  const found = loaded.skuInfo.skuList.find((one) => one.skuId === Number(skuId))
  if (!found) throw new Error(`the product ${goodIds} has no SKU ${skuId}`)

  const isPointsGoods = Number(shopType) === SHOP_TYPE.POINTS
  const sku = chosenSku(product, found, isPointsGoods)
  const costsMoney =
    !isPointsGoods || sku.pointsDeductionType === POINTS_DEDUCTION_TYPE.POINTS_AND_MONEY
  return {
    id: found.skuId,
    title: product.title,
    thumb: sku.thumb || product.thumb,
    skuName: sku.propertiesName,
    nums: Number(nums),
    price: {
      points: (sku.isShowSiscount ? sku.discountPoints : sku.points) ?? 0,
      money: costsMoney ? requirePrice(sku.price) : 0,
    },
  }
}
