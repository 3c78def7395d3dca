import type {
  addToCart,
  batchAddToCart,
  CartGroup,
  CartLineAnswer,
  changeNum,
  changeSku,
  clear,
  comouteAmount,
  getCartNums,
  queryStock,
  remove,
  requestCartList,
  verifyAccount,
} from '@/service/cart'
import { reductionsOf } from '../campaigns/campaigns.ts'
import { findProduct, findProductOfSku } from '../catalogue/products.ts'
import { specialTerms } from '../catalogue/rows.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { addGoods, cartLines, changeChoice, changeQuantity, removeLines } from './cart-lines.ts'
import { findShare } from '../sharing/goods-shares.ts'

type Goods = Record<'skuId' | 'nums', number>

const groupNames: Record<number, string> = { 1: '精选商品', 2: '专属商品', 3: '失效商品' }

const isOffSale = ({ status }: CartLineAnswer) => status === 10

/** Goods for some users only are ordered apart from all others. */
function groupOf({ world }: Call, line: CartLineAnswer): number {
  if (isOffSale(line)) return 3
  const { goodsAttr, userLimitGrade } = specialTerms(findProduct(world, line.goodsId)!)
  return goodsAttr || userLimitGrade ? 2 : 1
}

function groupLines(call: Call): CartGroup<CartLineAnswer>[] {
  const lines = cartLines(call)
  const groups = Object.keys(groupNames).map((name) => {
    const type = Number(name)
    return {
      classification: groupNames[type]!,
      classificationType: type,
      cartDetailList: lines.filter((line) => groupOf(call, line) === type),
    }
  })
  return groups.filter(({ cartDetailList }) => cartDetailList.length)
}

/** Limits count over all lines of the same goods. */
function findObstacle(line: CartLineAnswer, lines: CartLineAnswer[]): string | undefined {
  const { goodsId, status, isLowStock, singleLimit, limitNum = 1, multipleNum = 1 } = line
  const total = lines
    .filter((one) => one.goodsId === goodsId)
    .reduce((sum, { nums }) => sum + nums, 0)
  if (status !== 30) return '不在售卖时间'
  if (isLowStock) return '库存不足'
  if (singleLimit && total > singleLimit) return `单次限购${singleLimit}件`
  if (total < limitNum) return `${limitNum}件起购`
  if (total % multipleNum) return `${multipleNum}倍起卖`
}

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/auth/shopping_cart/list/v2': (
    call: Call,
  ): Answer<typeof requestCartList> => groupLines(call),

  'POST /pym-marketing/api/auth/shopping_cart/goods_num': (
    call: Call,
  ): Answer<typeof getCartNums> => cartLines(call).filter((line) => !isOffSale(line)).length,

  'POST /pym-marketing/api/auth/shopping_cart/add'(
    call: Call<Goods & { shareCode?: string }>,
  ): Answer<typeof addToCart> {
    const { shareCode, ...goods } = call.fields
    addGoods(call, [goods], findShare(call.world, shareCode)?.uid)
  },

  'POST /pym-marketing/api/auth/shopping_cart/batch/add': (
    call: Call<{ shoppingCars: Goods[] }>,
  ): Answer<typeof batchAddToCart> => addGoods(call, call.fields.shoppingCars),

  'POST /pym-marketing/api/auth/shopping_cart/change_num'(
    call: Call<{ shoppingCartId: string; nums: string }>,
  ): Answer<typeof changeNum> {
    changeQuantity(call, Number(call.fields.shoppingCartId), Number(call.fields.nums))
  },

  'POST /pym-marketing/api/auth/shopping_cart/change_sku'(
    call: Call<{ shoppingCartId: string; skuId: string }>,
  ): Answer<typeof changeSku> {
    changeChoice(call, Number(call.fields.shoppingCartId), Number(call.fields.skuId))
  },

  'POST /pym-marketing/api/auth/shopping_cart/remove'(
    call: Call<{ shoppingCartIds: string }>,
  ): Answer<typeof remove> {
    removeLines(call, call.fields.shoppingCartIds.split(',').map(Number))
  },

  'POST /pym-marketing/api/auth/shopping_cart/clear'(call: Call): Answer<typeof clear> {
    const lines = cartLines(call).filter(isOffSale)
    const ids = lines.map(({ id }) => id)
    removeLines(call, ids)
  },

  'POST /pym-marketing/api/auth/shopping_cart_confirm/verify'(
    call: Call<{ shoppingCartIds: number[] }>,
  ): Answer<typeof verifyAccount> {
    const { shoppingCartIds } = call.fields
    const lines = cartLines(call).filter(({ id }) => shoppingCartIds.includes(id))
    if (lines.length < shoppingCartIds.length) throw new Refusal('购物车有变化，请刷新后重试')
    for (const line of lines) {
      const obstacle = findObstacle(line, lines)
      if (obstacle) throw new Refusal(`${line.title}${obstacle}`)
    }
  },

  'POST /pym-activity/api/auth/full/discount/activity/cart/goods/join'({
    world,
    fields,
  }: Call<{ buySkuInfos: { skuId: number; num: number }[] }>): Answer<typeof comouteAmount> {
    const purchases = fields.buySkuInfos.map(({ skuId, num }) => {
      const product = findProductOfSku(world, skuId)!
      return { product, num, price: product.skuList.find((sku) => sku.skuId === skuId)!.price }
    })
    const reduction = purchases.flatMap(({ product }) => reductionsOf(product))[0]
    if (!reduction) return null
    const joining = purchases.filter(({ product }) => reductionsOf(product).includes(reduction))
    return { fullDiscountId: reduction.id, discountAmtContentStr: reduction.describe(joining) }
  },

  'POST /pym-marketing/api/auth/goods_stock/check'({
    world,
    fields,
  }: Call<{ buySkus: { skuId: number; num: number }[] }>): Answer<typeof queryStock> {
    const stockOf = (skuId: number) =>
      findProductOfSku(world, skuId)?.skuList.find((sku) => sku.skuId === skuId)!.stock ?? 0
    const skuList = fields.buySkus.filter(({ skuId, num }) => stockOf(skuId) < num)
    return { allStockEnough: !skuList.length, skuList }
  },
}
