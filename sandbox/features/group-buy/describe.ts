/*
 * Turns a group-buy activity into the answer that its pages show. An activity runs through
 * numbered sub-groups, and `describeGroup` first settles which one to show, from the visitor's
 * order or else the open one. The members, the outcome and the visitor's own state are then worked
 * out for that index, while prices and pictures come from the goods of the whole activity.
 */
import { GROUP_USER_STATE } from '@/service/offer-codes'
import type { GroupBuy } from '@/service/product'
import { GROUP_ORDER_STATE, GROUP_STATE, GROUP_TYPE } from '@/service/product/codes'
import type { Call } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { findProduct } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { offerOf } from '../catalogue/rows.ts'
import { scenesOf } from '../catalogue/scenes.ts'
import type { Order } from '../orders/order.ts'
import { fullTime, hasEnded, hasFailed, openIndex } from './groups.ts'
import type { Group } from './groups.ts'
import { groupOrders, holdsPlace, membersOf } from './members.ts'

export const goodsOf = (world: World, { goodsIds }: Group) =>
  goodsIds.map((id) => findProduct(world, id)!)

/**
 * One cover for each product, a video where it has one, then the scenes of the first product. The
 * list is a single string joined by commas, so no path may contain one.
 */
function mediaOf(goods: Product[]) {
  const covers = goods.map(({ traits, picture: name }) =>
    picture(traits.includes('video') ? `video/${name}.mp4` : `goods/${name}.webp`),
  )
  return [...covers, ...scenesOf(goods[0]!).map(({ image }) => image)].join(',')
}

/**
 * The range spans all the goods: products at 69 to 89 and at 59 to 99 give 59 to 99. The lowest
 * and highest may belong to different products.
 */
function pricesOf(goods: Product[], now: number) {
  const offers = goods.map((product) => offerOf(product, now))
  return {
    price: Math.min(...offers.map(({ price }) => price!)),
    maxPrice: Math.max(...offers.map(({ maxPrice }) => maxPrice!)),
    marketPrice: Math.min(...offers.map(({ marketPrice }) => marketPrice!)),
    maxMarketPrice: Math.max(...offers.map(({ maxMarketPrice }) => maxMarketPrice!)),
  }
}

/**
 * The checks go from the strongest to the weakest. Failure comes first, so it is told even if
 * another sub-group is shown. An order in sub-group 1 while 2 is on show lets the visitor join
 * again, and after that the order is known to belong to the sub-group shown.
 */
function userState(world: World, group: Group, order: Order | undefined, shownIndex: number) {
  if (!order) return GROUP_USER_STATE.NONE
  const index = order.options.subGroupIndex!
  if (hasFailed(world, group, index)) return GROUP_USER_STATE.FAILED
  if (index !== shownIndex || order.cancelTime) return GROUP_USER_STATE.MAY_JOIN_AGAIN
  if (!fullTime(group, index)) return GROUP_USER_STATE.PAID
  return hasEnded(world, group) ? GROUP_USER_STATE.DELIVERING : GROUP_USER_STATE.COMPLETE
}

function outcomeOf(world: World, group: Group, subGroupIndex: number) {
  // Fullness is asked before the end, so a sub-group that filled up stays a success after the
  // activity is over.
  if (fullTime(group, subGroupIndex)) return GROUP_ORDER_STATE.SUCCEEDED
  return hasEnded(world, group) ? GROUP_ORDER_STATE.FAILED : GROUP_ORDER_STATE.FORMING
}

/** The group of the visitor's order `orderNo`, or else the one that is open. */
export function describeGroup(
  { world, now, visitor }: Call<unknown>,
  group: Group,
  orderNo?: string,
): GroupBuy {
  // A visitor who is not logged in has no uid and so matches no order.
  const own = groupOrders(world, group).filter(({ uid }) => uid === visitor?.uid)
  const named = own.find((one) => one.orderNo === orderNo)
  // A number that is absent, or belongs to another user, falls back to the open sub-group.
  const subGroupIndex = named?.options.subGroupIndex ?? openIndex(group)
  // With a named order, no other order stands in for it: if it holds no place, the visitor counts
  // as having none. Otherwise the first own order that holds a place is used, whichever sub-group
  // it is in.
  const order = (named ? [named] : own).find((one) => holdsPlace(group, one))
  // All of them count towards `realNum`, though only the first five photos are sent.
  const members = membersOf(world, group, subGroupIndex)
  const goods = goodsOf(world, group)
  // Covers an activity that has begun; one before its start time is turned into UPCOMING below.
  const state = hasEnded(world, group) ? GROUP_STATE.ENDED : GROUP_STATE.RUNNING
  return {
    id: group.id,
    groupName: group.name,
    ...pricesOf(goods, now),
    images: mediaOf(goods),
    realNum: members.length,
    shamNum: 0,
    groupNum: group.size,
    groupType: group.isTimed ? GROUP_TYPE.FIXED_END : GROUP_TYPE.OPEN_ENDED,
    groupEndTime: shopTime(group.endTime),
    state: now < group.startTime ? GROUP_STATE.UPCOMING : state,
    groupOrderState: outcomeOf(world, group, subGroupIndex),
    subGroupIndex,
    goods: group.goodsIds.map((productId) => ({ productId })),
    userOrder: {
      orderState: userState(world, group, order, subGroupIndex),
      // Here the field names the order itself, not the number that it was paid under.
      mainOrderNo: order?.orderNo,
    },
    plug: { content: `<p>${goods[0]!.sell}。成团后三天内按下单顺序发货，仅配送浙江省内。</p>` },
    order: members.slice(0, 5).map(({ userPhoto }, id) => ({ id, userPhoto })),
  }
}
