/*
 * Decides what an order card offers: address and SKU changes, payment, and the row of action
 * buttons. The change checks accept an order only in three early states and with the server's show
 * flag set. The buttons start as one list, which is split into at most three visible ones and the
 * hidden rest, so an action is in exactly one part.
 */
import {
  STATE_GROUP_WAIT,
  STATE_WAIT_PAYMENT,
  STATE_WAIT_PREPARE,
  STATE_WAIT_SEND,
} from '@/constants/order'
import {
  getOrderActions,
  getPromotionOrderActions,
  isConsolidated,
  isPromotionOrder,
  MAX_ADDRESS_CHANGES,
  TAKE_ALONG_DEPENDENT,
} from '@/service/order'
import type { OrderActionButton, OrderDetail, OrderLine } from '@/service/order'

const MAX_BUTTONS = 3

const toWarehouse: OrderActionButton = {
  name: '前往集运仓',
  action: 'delayOversea',
  style: 'active',
}

const canModify = ({ state }: OrderDetail) =>
  [STATE_WAIT_PAYMENT, STATE_GROUP_WAIT, STATE_WAIT_SEND].includes(state)

export const canChangeAddress = (order: OrderDetail) =>
  Boolean(canModify(order) && order.showEditAddress) &&
  (order.addressModify ?? 0) < MAX_ADDRESS_CHANGES

export const canChangeSku = (order: OrderDetail, line: OrderLine) =>
  Boolean(canModify(order) && order.showEditSku && !line.isModifySku)

export const isPayable = ({ state, takeAlongBuy }: OrderDetail) =>
  state === STATE_WAIT_PAYMENT && takeAlongBuy !== TAKE_ALONG_DEPENDENT

function allActions(order: OrderDetail): OrderActionButton[] {
  if (isPromotionOrder(order)) return getPromotionOrderActions(order)
  const mustBind = order.state === STATE_WAIT_SEND && order.overseaPackageUserUnbind === 1
  // The binding button goes first, so it survives the cut to three buttons.
  return [...(mustBind ? [toWarehouse] : []), ...getOrderActions(order, 'list')]
    .filter(({ action }) => action !== 'apply_after_sale' || order.overseaPackageVerify !== 1)
    .filter(({ action }) => action !== 'confirm' || !isConsolidated(order))
    .map((row) => (row.action === 'pay' && !isPayable(order) ? { ...row, style: 'disabled' } : row))
}

/** The buttons from left to right, and the actions under "更多". */
export function cardActions(order: OrderDetail) {
  const actions = allActions(order)
  // With actions a to e the row reads c, b, a, which puts the first action at the right edge. The
  // other branch keeps the order and leaves a refund to the hidden part.
  const shown =
    order.state === STATE_WAIT_PREPARE
      ? actions.filter(({ action }) => action !== 'refund').slice(0, MAX_BUTTONS)
      : actions.slice(0, MAX_BUTTONS).reverse()
  // The comparison is by object identity, so both parts must come from the same `actions` array.
  return { shown, hidden: actions.filter((row) => !shown.includes(row)) }
}
