/*
 * Answers the user's points history and the one-time notice of a gift. Entries come from the
 * points book and are turned into records on each request, with a link type worked out from the
 * order they belong to. Settling and booked points are listed apart.
 */
import type { giftIntegral, PointsRecord, selectIntegralrecord } from '@/service/integral'
import { POINTS_RECORD_STATUS, POINTS_RECORD_TYPE } from '@/service/integral/codes'
import type { getUserpoints } from '@/service/user/user'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { shopTime } from '../../shop-time.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { findOrder } from '../orders/book.ts'
import { isPoints } from '../orders/terms.ts'
import { isSettling, pointsEntries } from './book.ts'
import type { PointsEntry } from './entry.ts'

/** By uid: the points that the shop has given and not yet announced. */
export const unannouncedPoints = table('unannouncedPoints', (): Record<number, number> => ({
  6021: 50,
}))

/**
 * Points earned by an order link to it as `order`, booked or not, so the settlement is tested
 * before the sign. Otherwise the sign decides: -600 on a points order is `points_mall_deduction`,
 * and +600 is its `_return`.
 */
function linkTypeOf(world: World, { orderNo, points, settlement }: PointsEntry) {
  const order = orderNo && findOrder(world, orderNo)
  if (!order) return 'activity'
  if (settlement) return 'order'
  const kind = isPoints(order) ? 'points_mall_deduction' : 'order_deduction'
  return points > 0 ? `${kind}_return` : kind
}

function describeEntry(world: World, entry: PointsEntry): PointsRecord {
  const { reason, orderNo, points, time, settlement } = entry
  return {
    title: reason,
    subTitle: orderNo && `订单号：${orderNo}`,
    createTime: shopTime(time),
    type: points > 0 ? POINTS_RECORD_TYPE.INCOME : POINTS_RECORD_TYPE.OUTGO,
    [isSettling(entry) ? 'originalPoints' : 'points']: Math.abs(points),
    settlementDesc: settlement?.isBooked ? '已结算' : undefined,
    linkType: linkTypeOf(world, entry),
    linkId: orderNo,
  }
}

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user/points': ({ account }: Call): Answer<typeof getUserpoints> =>
    account.points,

  'POST /pym-user/api/auth/user/points/record'({
    world,
    account,
    fields,
  }: Call<Paging & { status: number }>): Answer<typeof selectIntegralrecord> {
    const wantsSettling = Number(fields.status) === POINTS_RECORD_STATUS.SETTLING
    // Entries brought down to 0 by a refund are left out. The filter makes a new array, so sorting
    // doesn't reorder the book itself, whose order needn't follow the time.
    const records = pointsEntries(world)
      .filter((one) => one.uid === account.uid && one.points && isSettling(one) === wantsSettling)
      .sort((one, other) => other.time - one.time)
      .map((entry) => describeEntry(world, entry))
    return pageOf(records, fields)
  },

  'POST /pym-user/api/auth/user/points/give_pop'({
    world,
    account,
  }: Call): Answer<typeof giftIntegral> {
    // Read before it is deleted, so that a second request gets 0.
    const points = unannouncedPoints(world)[account.uid] ?? 0
    delete unannouncedPoints(world)[account.uid]
    return points
  },
}
