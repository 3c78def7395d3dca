/*
 * Answers what the app asks once an order is paid: offers, puzzle cards, group-buy and overseas
 * prompts, and sharing. Most answers are one aspect of the same rewards, worked out anew from the
 * order number on each call, so they agree with each other. The share call reads the order itself
 * instead, and delivery wishes are the only thing stored here.
 */
import type { addDeliveryDemand, getOrderDiscountAct } from '@/service/after-pay'
import type { getPuzzleCards } from '@/service/home'
import type { getPayJielong } from '@/service/jielong-after-pay'
import type { buryingPoint } from '@/service/pay'
import type { getSparkJump, selectGoodIsShare } from '@/service/product'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { topicLink } from '../../links.ts'
import { picture } from '../../pictures.ts'
import { settings } from '../../settings.ts'
import { table } from '../../world.ts'
import { findItem } from '../checkout/items.ts'
import { findOrder } from '../orders/book.ts'
import { rewardsOf } from './rewards.ts'

/**
 * Taken from the service function's parameter, so the stored shape follows what the client sends.
 */
type DeliveryWish = Parameters<typeof addDeliveryDemand>[0]

/** By main order number. */
export const deliveryWishes = table('deliveryWishes', (): Record<string, DeliveryWish> => ({}))

/** Some endpoints call the main order's number `orderNo`. */
const rewards = ({ world, account, fields }: Call<{ mainOrderNo?: string; orderNo?: string }>) =>
  rewardsOf(world, account.uid, fields.mainOrderNo ?? fields.orderNo)

export const endpoints: Endpoints = {
  'POST /pym-activity/api/auth/full_amount_discount/after_pay/detail'(
    call: Call,
  ): Answer<typeof getOrderDiscountAct> {
    const id = rewards(call).exchangeId
    // Without an exchange offer the answer is an explicit refusal flag, whereas the relay and
    // puzzle calls below answer null.
    if (!id) return { accordWith: false }
    return { accordWith: true, activityList: [{ id, image: picture('after-pay/exchange.webp') }] }
  },

  'GET /pym-activity/api/auth/solitaire/after_pay/detail'(
    call: Call,
  ): Answer<typeof getPayJielong> {
    const id = rewards(call).relayId
    return id ? { id, payAfterImage: picture('after-pay/relay.webp') } : null
  },

  'GET /pym-order-app/api/auth/order/after_pay'(call: Call): Answer<typeof getSparkJump> {
    // The channel decides three fields at once: with YUANFAN the unbind flag is 1 and the jump
    // leads to /warehouse/YUANFAN below the site setting; without a channel the flag is 0 and both
    // other fields are undefined.
    const { isGroupBuy, overseaChannel } = rewards(call)
    return {
      sparkJumpVo: {
        afterPaySkipJump: topicLink('member'),
        afterPaySkipJumpIcon: picture('after-pay/member.webp'),
      },
      groupBuy: isGroupBuy,
      overseaPackageUserUnbind: overseaChannel ? 1 : 0,
      overseaPackageChannel: overseaChannel,
      overseaPackageJump:
        overseaChannel &&
        new URL(`${settings.VITE_WEB_SITE}/warehouse/${overseaChannel}`, call.origin).href,
    }
  },

  'GET /pym-activity/api/auth/activity_puzzle/get_order_puzzle_cards'(
    call: Call,
  ): Answer<typeof getPuzzleCards> {
    const count = rewards(call).puzzleCount
    // A count of 0 is falsy, so an order without puzzle goods gives null, not an empty set of
    // cards.
    return count ? { count, puzzleId: 1, imageUrl: picture('scenes/gift-table.webp') } : null
  },

  'GET /pym-order-app/api/auth/order/order_share'({
    world,
    account,
    fields,
  }: Call<{ orderNo: string }>): Answer<typeof selectGoodIsShare> {
    const order = findOrder(world, fields.orderNo)
    // An unknown order gives undefined here, which differs from the uid, so it gets the same null
    // as somebody else's order.
    if (order?.uid !== account.uid) return null
    // Only the first line is shared, even when the order has several; an order must therefore have
    // at least one.
    const { goodsId, skuId, qty } = order.lines[0]!
    const { title, picture: name } = findItem(world, skuId, qty).product
    const shareImage = picture(`goods/${name}.webp`)
    return { shareEnable: 1, goodsId, title, productQty: qty, shareImage }
  },

  'POST /pym-order-app/api/auth/order/delivery_demand'(
    call: Call<DeliveryWish>,
  ): Answer<typeof addDeliveryDemand> {
    // Checked before storing, so a refused call leaves no wish behind.
    if (!rewards(call).isGroupBuy) throw new Refusal('只有团购订单可以提交发货要求')
    // A second submission for the same number replaces the first.
    deliveryWishes(call.world)[call.fields.orderNo!] = call.fields
  },

  'POST /pym-order-mgr/api/auth/user/order/burying/point': (): Answer<typeof buryingPoint> => null,
}
