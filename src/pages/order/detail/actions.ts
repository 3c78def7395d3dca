/*
 * Builds the buttons of the order detail, with the warehouse's actions ahead of the order's own.
 * `detailActions` returns the service's actions unchanged for an order that is not consolidated.
 * For a consolidated one it puts the applying rows of `consolidationActions` first and drops two
 * ordinary actions where the package info rules them out.
 */
import { STATE_WAIT_SEND } from '@/constants/order'
import { getOrderActions, getPromotionOrderActions, isConsolidated } from '@/service/order'
import type { OrderActionButton, OrderDetail } from '@/service/order'

const WAREHOUSE_STATE = { ANNOUNCED: 1, TO_INSPECT: 20, READY: 30, FORWARDED: 100 }

export const BIND_WAREHOUSE = 'overseaVerify'

/** Each of them opens the warehouse's rule page. */
export const warehouseActions = ['payfreight', 'outbound', 'inspection', 'loock']

function consolidationActions(order: OrderDetail): OrderActionButton[] {
  const { ANNOUNCED, TO_INSPECT, READY, FORWARDED } = WAREHOUSE_STATE
  const state = order.overseaPackageState
  const owesFreight = order.overseaPackageInfo?.overseaPackageNeedPay === 1
  const mustBind = order.state === STATE_WAIT_SEND && order.overseaPackageUserUnbind === 1
  // The sequence of rows is the sequence of buttons, and several can apply at once. Package state
  // 30 gives 'outbound', but with freight owed it gives 'payfreight' instead, as `owesFreight`
  // excludes the former.
  const rows: [applies: boolean, action: string, name: string][] = [
    [mustBind, BIND_WAREHOUSE, '前往绑定'],
    [owesFreight, 'payfreight', '支付运费'],
    [!owesFreight && state === READY, 'outbound', '前往出库'],
    [state === TO_INSPECT, 'inspection', '前往验货'],
    [state === ANNOUNCED || state === FORWARDED, 'loock', '集运规则'],
  ]
  return rows.flatMap(([applies, action, name]) =>
    applies ? { action, name, style: 'active' } : [],
  )
}

/** The actions of the order detail, highest priority first. */
export function detailActions(order: OrderDetail): OrderActionButton[] {
  const hasChildren = order.promotionOrderDetailList?.length && !order.isChild
  const actions = hasChildren ? getPromotionOrderActions(order) : getOrderActions(order)
  if (!isConsolidated(order)) return actions

  const info = order.overseaPackageInfo ?? {}
  return [
    ...consolidationActions(order),
    ...actions
      .filter(({ action }) => action !== 'apply_after_sale' || info.overseaPackageVerify !== 1)
      .filter(({ action }) => action !== 'confirm' || !isConsolidated(info)),
  ]
}
