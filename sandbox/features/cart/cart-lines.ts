/*
 * Stores the cart items of all users in one table and turns a user's items into full cart lines.
 * An item holds little more than a SKU and a quantity; price, stock, sale status and campaigns are
 * looked up for each answer, so they follow the catalogue. Changes check their input first and
 * write last, and they reach items by way of the account's uid, which keeps users out of each
 * other's carts.
 */
import type { CartLineAnswer } from '@/service/cart'
import { SALE_STATUS } from '@/service/product/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { reductionsOf } from '../campaigns/campaigns.ts'
import { findProductOfSku, saleStatus } from '../catalogue/products.ts'
import { traitFields } from '../catalogue/rows.ts'
import { giftCouponsOf } from '../coupons/offers.ts'
import { exchangeOf } from '../exchanges/cart-exchanges.ts'

interface CartItem {
  id: number
  uid: number
  skuId: number
  nums: number
  /** The uids of the friends who have recommended it. */
  sharers?: number[]
}

const cart = table('cart', () => {
  const items: CartItem[] = [
    { id: 1, uid: 6022, skuId: 100101, nums: 1 },
    { id: 2, uid: 6022, skuId: 131701, nums: 2 },
    { id: 3, uid: 6022, skuId: 110901, nums: 1 },
    { id: 4, uid: 6022, skuId: 140701, nums: 2 },
    { id: 5, uid: 6022, skuId: 130701, nums: 1 },
    { id: 6, uid: 6022, skuId: 111201, nums: 1 },
    { id: 7, uid: 6023, skuId: 101701, nums: 1, sharers: [6021, 6022] },
    { id: 8, uid: 6023, skuId: 112601, nums: 1 },
    { id: 9, uid: 6023, skuId: 102601, nums: 1 },
    { id: 10, uid: 6023, skuId: 112101, nums: 1 },
    { id: 11, uid: 6023, skuId: 102301, nums: 1 },
    { id: 12, uid: 6023, skuId: 101601, nums: 1 },
    { id: 13, uid: 6023, skuId: 100401, nums: 1 },
    { id: 14, uid: 6023, skuId: 120601, nums: 1 },
  ]
  // The sample ids run from 1 to 14, so their count is also the last id used, and the next item
  // gets 15.
  return { items, lastId: items.length }
})

/** The user's cart items, newest first. */
const itemsOf = ({ world, account }: Call<unknown>) =>
  cart(world).items.filter(({ uid }) => uid === account.uid)

/**
 * Another user's id is refused just like an unknown one. The stored item itself is returned, so
 * callers change the cart by writing to it.
 */
function requireItem(call: Call<unknown>, id: number): CartItem {
  const item = itemsOf(call).find((one) => one.id === id)
  if (!item) throw new Refusal('购物车里已没有该商品')
  return item
}

/**
 * Goods whose sale has yet to start pass, as only those off sale are refused.
 */
function requireSku({ world, now }: Call<unknown>, skuId: number) {
  const product = findProductOfSku(world, skuId)
  if (!product || saleStatus(product, now) === SALE_STATUS.OFF_SALE)
    throw new Refusal('该商品已下架')
  return product
}

/**
 * Also stops NaN, which is what `Number` makes of malformed text in a request.
 */
function requireQuantity(nums: number) {
  if (!Number.isInteger(nums) || nums < 1) throw new Refusal('请输入正确的数量')
}

/** Adds all goods or none. A SKU that is already in the cart is merged into its line. */
export function addGoods(
  call: Call<unknown>,
  goods: { skuId: number; nums: number }[],
  sharer?: number,
): number[] {
  // This separate loop makes it all or none: a refusal here comes before anything is stored.
  for (const { skuId, nums } of goods) {
    requireSku(call, skuId)
    requireQuantity(nums)
  }
  return goods.map(({ skuId, nums }) => {
    // The cart is searched anew for each entry, so a SKU listed twice finds the line that its
    // first entry made. A new line starts at 0, so quantities of 2 and 3 end up as 5.
    const item = itemsOf(call).find((one) => one.skuId === skuId) ?? addItem(call, skuId)
    item.nums += nums
    // Users do not count as sharers of their own items, and the set keeps a friend who shares
    // twice from being listed twice.
    if (sharer && sharer !== item.uid) item.sharers = [...new Set(item.sharers).add(sharer)]
    return item.id
  })
}

function addItem({ world, account }: Call<unknown>, skuId: number): CartItem {
  const content = cart(world)
  const item = { id: ++content.lastId, uid: account.uid, skuId, nums: 0 }
  content.items.unshift(item)
  return item
}

export function changeQuantity(call: Call<unknown>, id: number, nums: number) {
  requireQuantity(nums)
  requireItem(call, id).nums = nums
}

/** If another line already has the new SKU, the two are merged. */
export function changeItemSku(call: Call<unknown>, id: number, skuId: number) {
  const item = requireItem(call, id)
  // The product is found by the new SKU and must also contain the old one, so a line cannot switch
  // to another product.
  if (!requireSku(call, skuId).skuList.some((sku) => sku.skuId === item.skuId)) {
    throw new Refusal('请选择同一商品的规格')
  }
  // Without `one !== item`, choosing the SKU that the line already has would double its quantity
  // and then remove it.
  const same = itemsOf(call).filter((one) => one !== item && one.skuId === skuId)
  const sameIds = same.map((one) => one.id)
  item.skuId = skuId
  // The changed line keeps its id and takes over the quantities: 1 here and 5 in the other line
  // make 6.
  item.nums = same.reduce((sum, { nums }) => sum + nums, item.nums)
  removeLines(call, sameIds)
}

export function removeLines({ world, account }: Call<unknown>, ids: number[]) {
  const content = cart(world)
  // Ids that are unknown or belong to another user are skipped silently. The array is replaced,
  // not changed in place, so one read earlier still has the removed items.
  content.items = content.items.filter(({ id, uid }) => uid !== account.uid || !ids.includes(id))
}

export const cartLines = (call: Call<unknown>): CartLineAnswer[] =>
  itemsOf(call).map((item) => describeItem(call, item))

function describeItem({ world, now }: Call<unknown>, { id, skuId, nums, sharers }: CartItem) {
  const product = findProductOfSku(world, skuId)!
  const { title, startTime, endTime } = product
  const { stock, price, thumb, properties, propertiesName } = product.skuList.find(
    (sku) => sku.skuId === skuId,
  )!
  const { isHaitao, multipleNum, singleLimit, limitNum, limitNumType } = traitFields(product)
  return {
    id,
    goodsId: product.id,
    skuId,
    title,
    thumb,
    skuPropertiesName: propertiesName,
    properties,
    price,
    nums,
    totalAmt: price * nums,
    isLowStock: stock < nums,
    status: saleStatus(product, now),
    startTime,
    endTime,
    isHaitao,
    multipleNum,
    singleLimit,
    limitNum,
    limitNumType,
    promotionActivityVo: exchangeOf(product),
    fullDiscountActivityList: reductionsOf(product),
    couponGiftList: giftCouponsOf(product),
    cartShareUserList: accounts(world)
      .filter(({ uid }) => sharers?.includes(uid))
      .map(({ userName, userPhoto }) => ({ userName, userPhoto })),
  }
}
