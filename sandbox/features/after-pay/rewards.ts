/*
 * Works out what a main order earns after payment, such as offers, puzzle cards, a coupon popup or
 * questions for the buyer. Fixed sample numbers return a prepared result; any other number is
 * computed from the user's paid orders under it.
 */
import { cents, sum } from '../../money.ts'
import type { World } from '../../world.ts'
import { findProduct } from '../catalogue/products.ts'
import { ordersOfMain } from '../orders/book.ts'
import { relayOfOrders } from '../relay-activities/taking-part.ts'

/** What a paid main order has earned, and what its buyer is asked. */
export interface Rewards {
  /**
   * Every field is optional, and an absent one means that the success page has nothing to show for
   * it.
   */
  exchangeId?: number
  relayId?: number
  puzzleCount?: number
  popupId?: number
  isGroupBuy?: boolean
  overseaChannel?: string
}

/** Main order numbers that only stand for a state of the success page. */
export const sampleRewards: Record<string, Rewards & { label: string; hasLottery?: boolean }> = {
  M50000001: { label: '抽奖和活动横幅', hasLottery: true, exchangeId: 1, relayId: 1 },
  M50000002: { label: '图片弹窗', popupId: 2 },
  M50000003: { label: '送一张券', popupId: 3 },
  M50000004: { label: '送两张券', popupId: 4 },
  M50000005: { label: '送四张券，不能关闭', popupId: 5 },
  M50000006: { label: '拼图', puzzleCount: 2 },
  M50000007: { label: '团购的发货要求', isGroupBuy: true },
  M50000008: { label: '集运仓，网页', overseaChannel: 'YUANFAN' },
  M50000009: { label: '集运仓，小程序', overseaChannel: 'HAIOU' },
}

/**
 * Kept in cents, the unit of order totals, and inclusive: exactly 3000 yuan already earns the
 * popup.
 */
const COUPON_FROM = cents(3000)

export function rewardsOf(world: World, uid: number, mainOrderNo = ''): Rewards {
  // Comes before any order lookup, so a sample number works for every user.
  if (sampleRewards[mainOrderNo]) return sampleRewards[mainOrderNo]
  // Somebody else's orders and unpaid ones drop out here, so they earn nothing.
  const paid = ordersOfMain(world, mainOrderNo).filter((one) => one.uid === uid && one.payTime)
  const total = sum(paid, (order) => order.total)
  // The empty array makes flatMap skip goods that are no longer found. Each order line counts
  // once, whatever its quantity.
  const goods = paid.flatMap(({ lines }) =>
    lines.flatMap(({ goodsId }) => findProduct(world, goodsId) ?? []),
  )
  // Group-buy and channel are read from the first paid order alone, and stay unset when none is
  // paid.
  const options = paid[0]?.options
  return {
    exchangeId: paid.find(({ offers }) => offers?.orderDiscountId)?.offers?.orderDiscountId,
    relayId: relayOfOrders(world, paid)?.id,
    puzzleCount: goods.filter(({ traits }) => traits.includes('puzzle')).length,
    popupId: total >= COUPON_FROM ? 3 : undefined,
    isGroupBuy: Boolean(options?.groupBuyActId),
    overseaChannel: options?.overseaPackageChannel,
  }
}
