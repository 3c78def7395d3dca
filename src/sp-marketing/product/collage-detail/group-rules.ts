/*
 * Derives what the group-buy page shows and allows from the group record: steps, stamp, buttons
 * and refusals. The rules combine the state of the campaign, the state of the group's order and
 * that of the user's own order. Nothing is stored here; whether the group is finished is passed in
 * by the caller where it matters.
 */
import { secondsLeft } from '@/components/campaign/seconds-left'
import type { CampaignStep } from '@/components/campaign/steps.vue'
import { GROUP_USER_STATE } from '@/service/offer-codes'
import { GROUP_ORDER_STATE, GROUP_STATE, GROUP_TYPE } from '@/service/product'
import type { GroupBuy } from '@/service/product'

const { NONE, PAID, COMPLETE, DELIVERING, FAILED, MAY_JOIN_AGAIN } = GROUP_USER_STATE

/**
 * A missing order and an order state of 0 both count as NONE.
 */
export const userState = ({ userOrder }: GroupBuy) => userOrder?.orderState || NONE

const userIs = (group: GroupBuy, ...states: number[]) => states.includes(userState(group))

export const isTimed = ({ groupType }: GroupBuy) => groupType === GROUP_TYPE.FIXED_END

const isForming = ({ groupOrderState }: GroupBuy) => groupOrderState === GROUP_ORDER_STATE.FORMING

/** Before the start there is nothing to count down. */
export const deadlineOf = ({ state, groupEndTime }: GroupBuy) =>
  state === GROUP_STATE.UPCOMING ? undefined : groupEndTime

/**
 * A group without a fixed end is not out of time, even when its campaign has ended.
 */
export const isOutOfTime = (group: GroupBuy) =>
  isTimed(group) && (group.state === GROUP_STATE.ENDED || secondsLeft(deadlineOf(group)) <= 0)

export function stepsOf(group: GroupBuy): CampaignStep[] {
  // For a failed order the last step is replaced by one that is not marked as done, so only the
  // payment counts as finished.
  const last: CampaignStep = userIs(group, FAILED)
    ? { thing: 'missed', title: '活动结束', text: '开团失败' }
    : { thing: 'parcel', title: '跟团结束', text: '开始发货', done: userIs(group, DELIVERING) }
  // A completed order has 2 steps done and a delivering one 3. Without a fixed end the last step
  // is left out, so at most 2 can be done.
  return [
    {
      thing: 'wallet',
      title: '支付订单',
      text: '参与成团',
      done: userIs(group, PAID, COMPLETE, DELIVERING, FAILED),
    },
    {
      thing: 'group',
      title: '达到人数',
      text: '开团成功',
      done: userIs(group, COMPLETE, DELIVERING),
    },
    ...(isTimed(group) ? [last] : []),
  ]
}

export const tipOf = (group: GroupBuy) =>
  userIs(group, DELIVERING)
    ? '下单参与拼团，人数足够时拼团成功，统一发货'
    : '温馨提示-下单参与拼团，人数足够时拼团成功，统一发货，活动结束人数不足时，订单将自动退款。'

/**
 * A failed group gets its stamp whether finished or not, and a group still forming gets none.
 */
export function stampOf({ groupOrderState }: GroupBuy, isFinished: boolean) {
  if (groupOrderState === GROUP_ORDER_STATE.FAILED) return { text: '未成团', isOff: true }
  if (groupOrderState !== GROUP_ORDER_STATE.SUCCEEDED) return
  return { text: isFinished ? '已完成' : '已成团', isOff: false }
}

/** The buttons of the bottom bar. Before the start, "join" is there to say so. */
export function actionsOf(group: GroupBuy, isFinished: boolean) {
  const isUpcoming = group.state === GROUP_STATE.UPCOMING
  // A user who may join again can do so in a fixed-end group even when it is full, but in others
  // only while the group is forming.
  const mayJoin =
    userIs(group, NONE) || (userIs(group, MAY_JOIN_AGAIN) && (isTimed(group) || isForming(group)))
  return {
    follow: userIs(group, PAID, COMPLETE) && (isUpcoming || !isFinished),
    join: isUpcoming || (mayJoin && !isFinished),
  }
}

/**
 * Gives nothing when joining is allowed, so the result can serve as the condition too.
 */
export function joinRefusal(group: GroupBuy) {
  if (group.state === GROUP_STATE.UPCOMING) return '活动未开始！'
  if (group.state === GROUP_STATE.ENDED || userIs(group, DELIVERING, FAILED)) return '活动已结束！'
}

/**
 * Without a list of goods Number gives NaN, and NaN > 1 is false.
 */
export const hasSeveralGoods = ({ goods }: GroupBuy) => Number(goods?.length) > 1

export const headOpensGoods = (group: GroupBuy) =>
  hasSeveralGoods(group) && isForming(group) && group.state === GROUP_STATE.RUNNING
