import { randomUUID } from 'node:crypto'
import { day, hour } from '../../durations.ts'
import { clockTick } from '../../events.ts'
import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import type { Account } from '../account/accounts.ts'
import { availableCoupons, coupons, grantCoupon } from './book.ts'
import { isAvailable, isGivable, isLapsed } from './coupon.ts'
import type { Coupon, Give } from './coupon.ts'
import { sampleGives } from './samples.ts'

export const gives = table('couponGives', sampleGives)

export const findGive = (world: World, code?: string) =>
  gives(world).find((give) => give.code === code)

export const couponsIn = (world: World, { couponIds }: Give) =>
  coupons(world).filter(({ id }) => couponIds.includes(id))

export const isOpen = ({ receipt, endReason }: Give) => !receipt && !endReason

/** The coupon, then the holder's others of the same sort that could go with it. */
export const givableWith = (world: World, coupon: Coupon) => [
  coupon,
  ...availableCoupons(world, coupon.uid, coupon.kind).filter(
    (other) => other !== coupon && other.couponId === coupon.couponId && isGivable(other),
  ),
]

/** Returns the code of the give; for a coupon that is being given, the same one again. */
export function startGive(
  world: World,
  giver: Account,
  coupon: Coupon,
  count: number,
  period: number,
) {
  const running = findGive(world, coupon.giveCode)
  if (running && isOpen(running)) return running.code
  if (!isAvailable(coupon, now(world)) || !isGivable(coupon)) throw new Refusal('该优惠券不可转赠')
  if (!coupon.givePeriods!.includes(period)) throw new Refusal('请选择转赠时效')
  const given = givableWith(world, coupon).slice(0, count)
  if (count < 1 || given.length !== count) throw new Refusal('可转赠的优惠券数量不足')

  const code = randomUUID().replaceAll('-', '')
  const timeToReceive = coupon.kind === 'gifted' ? period * hour : Infinity
  for (const one of given) one.giveCode = code
  gives(world).push({
    code,
    giverUid: giver.uid,
    giverName: giver.userName,
    couponIds: given.map(({ id }) => id),
    period,
    deadline: Math.min(now(world) + timeToReceive, ...given.map(({ endTime }) => endTime)),
  })
  return code
}

export function endGive(world: World, give: Give, reason: string) {
  give.endReason = reason
  for (const coupon of couponsIn(world, give)) delete coupon.giveCode
}

/** A gifted coupon can be given on. A platform coupon can't: it returns if it isn't used in time. */
function termsForFriend(coupon: Coupon, give: Give, time: number): Partial<Coupon> {
  const { id, endTime, givesLeft } = coupon
  if (coupon.kind === 'gifted') return { endTime, givesLeft: givesLeft && givesLeft - 1 }
  return {
    endTime: Math.min(endTime, time + give.period * day),
    givePeriods: undefined,
    returnsTo: id,
  }
}

export function receiveGive(world: World, give: Give, uid: number) {
  if (uid === give.giverUid) throw new Refusal('不能领取自己转赠的优惠券')
  if (!isOpen(give)) throw new Refusal(give.receipt ? '优惠券已被领取' : '该转赠已失效')
  give.receipt = { uid, time: now(world) }
  for (const coupon of couponsIn(world, give)) {
    const changes = termsForFriend(coupon, give, give.receipt.time)
    grantCoupon(world, uid, coupon, { ...changes, giverName: give.giverName, giveCode: undefined })
    coupon.isGivenAway = true
  }
}

clockTick.on((world, time) => {
  for (const give of gives(world)) {
    if (isOpen(give) && give.deadline <= time) endGive(world, give, '超时未领取,优惠券已退回好友')
  }
  for (const coupon of coupons(world)) {
    if (!coupon.returnsTo || !isLapsed(coupon, time)) continue
    const original = coupons(world).find(({ id }) => id === coupon.returnsTo)!
    delete original.isGivenAway
    delete original.giveCode
    delete coupon.returnsTo
  }
})
