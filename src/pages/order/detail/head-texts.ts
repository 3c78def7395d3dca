/*
 * Chooses the texts at the head of the order detail: the title, the tip below it and the time left
 * to automatic receipt. `stateTitle` and `stateTip` both ask `isAtWarehouse` first, so the
 * package's texts win over those of the order's state.
 */
import * as ORDER from '@/constants/order'
import type { TimeGaps } from '@/framework/utils/common'
import { isConsolidated } from '@/service/order'
import type { OrderDetail } from '@/service/order'

const GROUP_STATE = { FAILED: 1, FORMING: 2 }

const waitsForGroup = '开团成功以后，统一发货'
const reminded = '已为您催促发货，将尽快为您打包发货！'

/** The goods have reached a consolidation warehouse, whose state replaces the order's. */
export const isAtWarehouse = (order: OrderDetail) =>
  order.state === ORDER.STATE_WAIT_RECEIVE && isConsolidated(order)

export function stateTitle(order: OrderDetail) {
  if (isAtWarehouse(order)) return order.overseaPackageStateName
  const name = order.gatherStateName || order.stateName || ''
  return name + (order.urgeOrderFlag ? '（已催单）' : '')
}

/** The line below the state. An unpaid order has its count-down there instead. */
export function stateTip(order: OrderDetail) {
  const { groupState, urgeOrderFlag, cancelReason } = order
  if (isAtWarehouse(order)) return order.overseaPackageStateDesc
  switch (order.state) {
    case ORDER.STATE_GROUP_WAIT:
      return waitsForGroup
    case ORDER.STATE_WAIT_SEND:
      // The first match wins: while the group is still forming, the user reads that shipping waits
      // for it, even if a reminder was already sent.
      if (groupState === GROUP_STATE.FORMING) return waitsForGroup
      if (urgeOrderFlag) return reminded
      if (order.userOrderPush === 1) return '小可爱, 已为您加速备货哦~'
      return order.overseaPackageUserUnbindHint || '正在为您积极备货中~'
    case ORDER.STATE_WAIT_PREPARE:
      return urgeOrderFlag ? reminded : '正在为您打包封箱中~'
    case ORDER.STATE_WAIT_RECEIVE:
      return '您的宝贝正火速奔向你~'
    case ORDER.STATE_FINISH:
    case ORDER.STATE_END:
      return '感谢您在QOV购物，欢迎再次光临~'
    case ORDER.STATE_CANCELED:
      return cancelReason || '超时或自动取消订单'
    // Without a failed group the tip is the plain `cancelReason`, with no default text. A state
    // that has no case gives undefined.
    case ORDER.STATE_CLOSED:
      return groupState === GROUP_STATE.FAILED
        ? '开团失败，订单自动关闭，钱款已原路退回'
        : cancelReason
  }
}

export function receiptTip({ day, hour, minute }: TimeGaps) {
  // `hour` is a padded string, hence the comparison with '00' below: 187 minutes give 03小时07分,
  // while 45 minutes give just 45分.
  if (day > 0) return `还剩${day}天${hour}小时自动确认收货`
  return `还剩${hour === '00' ? '' : `${hour}小时`}${minute}分自动确认收货`
}
