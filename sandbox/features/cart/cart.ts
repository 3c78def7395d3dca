/*
 * Answers the cart's requests: it lists and changes lines, checks them before an order, and works
 * out discounts and stock. Changes are left to the functions of `cart-lines.ts`, with ids and
 * quantities turned from text into numbers on the way. Listing, counting, clearing and verifying
 * all start from the lines of the current user, whose sale status decides what is invalid. The
 * discount and stock requests name their own SKUs and do not look at the cart.
 */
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
import { SALE_STATUS } from '@/service/product/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { reductionsOf } from '../campaigns/campaigns.ts'
import { findProduct, findProductOfSku } from '../catalogue/products.ts'
import { traitFields } from '../catalogue/rows.ts'
import { findShare } from '../sharing/goods-shares.ts'
import { addGoods, cartLines, changeItemSku, changeQuantity, removeLines } from './cart-lines.ts'

type Goods = Record<'skuId' | 'nums', number>

const GROUP = { REGULAR: 1, RESTRICTED: 2, INVALID: 3 }

/**
 * Also sets the order of the groups in the answer, since JavaScript lists integer keys in
 * ascending order.
 */
const groupNames = {
  [GROUP.REGULAR]: '精选商品',
  [GROUP.RESTRICTED]: '专属商品',
  [GROUP.INVALID]: '失效商品',
}

const isOffSale = ({ status }: CartLineAnswer) => status === SALE_STATUS.OFF_SALE

/** Restricted goods get their own group, because they are ordered separately. */
function groupOf({ world }: Call, line: CartLineAnswer): number {
  // Comes first, so a restricted product goes to the invalid group once its sale has ended.
  if (isOffSale(line)) return GROUP.INVALID
  const { goodsAttr, userLimitGrade } = traitFields(findProduct(world, line.goodsId)!)
  return goodsAttr || userLimitGrade ? GROUP.RESTRICTED : GROUP.REGULAR
}

function groupLines(call: Call): CartGroup<CartLineAnswer>[] {
  const lines = cartLines(call)
  const groups = Object.keys(groupNames).map((name) => {
    // Object keys are strings, and the strict comparison with the group number below would never
    // match one.
    const type = Number(name)
    return {
      classification: groupNames[type]!,
      classificationType: type,
      cartDetailList: lines.filter((line) => groupOf(call, line) === type),
    }
  })
  // Groups without lines are left out, so an empty cart gives an empty list.
  return groups.filter(({ cartDetailList }) => cartDetailList.length)
}

/** Quantity limits apply to all lines of a product together. */
function findBlocker(line: CartLineAnswer, lines: CartLineAnswer[]): string | undefined {
  // A limit that is not set defaults to 1, which any whole quantity meets.
  const { goodsId, status, isLowStock, singleLimit, limitNum = 1, multipleNum = 1 } = line
  // Two SKUs of one product with 1 piece each make a total of 2, which breaks a single limit of 1
  // although neither line does so alone.
  const total = lines
    .filter((one) => one.goodsId === goodsId)
    .reduce((sum, { nums }) => sum + nums, 0)
  // The first check that fails gives the reason, so the order matters. With a minimum and a
  // multiple of 2, a total of 1 is stopped by the minimum, while 3 passes that and fails on the
  // remainder.
  if (status !== SALE_STATUS.ON_SALE) return '不在售卖时间'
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
    // Without a matching share there is no sharer, and the goods are added all the same.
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
    changeItemSku(call, Number(call.fields.shoppingCartId), Number(call.fields.skuId))
  },

  'POST /pym-marketing/api/auth/shopping_cart/remove'(
    call: Call<{ shoppingCartIds: string }>,
  ): Answer<typeof remove> {
    // The ids arrive as one text: "3,7" becomes 3 and 7.
    removeLines(call, call.fields.shoppingCartIds.split(',').map(Number))
  },

  'POST /pym-marketing/api/auth/shopping_cart/clear'(call: Call): Answer<typeof clear> {
    // Collects just the lines that are off sale; goods still waiting for their sale to start are
    // kept.
    const lines = cartLines(call).filter(isOffSale)
    const ids = lines.map(({ id }) => id)
    removeLines(call, ids)
  },

  'POST /pym-marketing/api/auth/shopping_cart_confirm/verify'(
    call: Call<{ shoppingCartIds: number[] }>,
  ): Answer<typeof verifyAccount> {
    const { shoppingCartIds } = call.fields
    const lines = cartLines(call).filter(({ id }) => shoppingCartIds.includes(id))
    // Fewer lines than ids means that some are no longer in this user's cart. An id sent twice is
    // refused too, as it matches one line only.
    if (lines.length < shoppingCartIds.length) throw new Refusal('购物车有变化，请刷新后重试')
    for (const line of lines) {
      // Only the chosen lines are passed, so pieces of the same product that stay in the cart do
      // not count towards its limits.
      const blocker = findBlocker(line, lines)
      if (blocker) throw new Refusal(`${line.title}${blocker}`)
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
    // One reduction is answered at most: the first of the earliest purchase that has any.
    const reduction = purchases.flatMap(({ product }) => reductionsOf(product))[0]
    if (!reduction) return null
    // Compares by identity, so this relies on `reductionsOf` giving the same object for each
    // product in a campaign.
    const joining = purchases.filter(({ product }) => reductionsOf(product).includes(reduction))
    return { fullDiscountId: reduction.id, discountAmtContentStr: reduction.describe(joining) }
  },

  'POST /pym-marketing/api/auth/goods_stock/check'({
    world,
    fields,
  }: Call<{ buySkus: { skuId: number; num: number }[] }>): Answer<typeof queryStock> {
    // An unknown SKU counts as having no stock and is reported as short, instead of failing the
    // request.
    const stockOf = (skuId: number) =>
      findProductOfSku(world, skuId)?.skuList.find((sku) => sku.skuId === skuId)!.stock ?? 0
    const skuList = fields.buySkus.filter(({ skuId, num }) => stockOf(skuId) < num)
    return { allStockEnough: !skuList.length, skuList }
  },
}
