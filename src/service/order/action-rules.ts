/*
 * Decides which buttons an order offers, from its state, its fromType and the flags on it.
 * getOrderActions picks the gift, points or ordinary rules, looks up the state there and passes
 * the list of action keys to buttons, which swaps them for entries of ORDER_ACTIONS. Promotion
 * orders go through getPromotionOrderActions and its own short table instead. Position in a list
 * is priority, so reordering keys changes the result.
 */
import {
  STATE_AFTERSALING,
  STATE_CANCELED,
  STATE_CLOSED,
  STATE_DELETED,
  STATE_END,
  STATE_FINISH,
  STATE_GROUP_WAIT,
  STATE_REFUNDING,
  STATE_WAIT_PAYMENT,
  STATE_WAIT_PREPARE,
  STATE_WAIT_RECEIVE,
  STATE_WAIT_SEND,
} from '@/constants/order'
import { ORDER_ACTIONS } from './action-table'
import type { OrderAction, OrderActionButton } from './action-table'
import { ORDER_FROM_TYPE } from './line-types'
import type { OrderAnswer, OrderDetail } from './records'

type Order = Partial<OrderAnswer> & { state: number }

/** Actions by order state, highest priority first; `false` stands for one that isn't offered. */
type Rules = Partial<Record<number, (OrderAction | false)[]>>

/**
 * Keeps a conditional action at its place in a list: the result is the action or false, and
 * buttons drops the false ones. Without Boolean, a flag of 0 or undefined would itself land in the
 * list.
 */
const when = (condition: unknown, action: OrderAction) => Boolean(condition) && action

const giftRules: Rules = {
  [STATE_WAIT_RECEIVE]: ['confirm', 'giftcs', 'cancel'],
  [STATE_FINISH]: ['del', 'giftcs'],
  [STATE_END]: ['giftcs', 'del'],
  [STATE_CANCELED]: ['giftcs', 'del'],
}

/**
 * An unpaid order whose total is 0 or missing gets undefined instead of a list, so getOrderActions
 * falls back to "giftcs" alone and offers no payment.
 */
function pointsRules(order: Order): Rules {
  const afterSale = when(order.afterSaleFlag, 'apply_after_sale')
  return {
    [STATE_WAIT_PAYMENT]: Number(order.totalAmt) ? ['pay', 'cancel'] : undefined,
    [STATE_WAIT_SEND]: ['giftcs', 'cancel', 'show'],
    [STATE_WAIT_PREPARE]: ['show', 'giftcs'],
    [STATE_WAIT_RECEIVE]: ['confirm', 'giftcs', afterSale],
    [STATE_FINISH]: ['del', 'giftcs', afterSale],
    [STATE_AFTERSALING]: ['view_after_sale', 'giftcs', afterSale],
    [STATE_END]: ['giftcs', 'del'],
    [STATE_CANCELED]: ['giftcs', 'del'],
  }
}

/**
 * An existing invoice can be viewed whatever invoiceSwitch says. Applying for one needs
 * haveInvoice to be exactly 0, so an order that lacks the field offers neither.
 */
function invoiceAction({ isInvoice, haveInvoice, invoiceSwitch }: Order) {
  if (isInvoice !== 1) return false
  return haveInvoice ? 'after_receipt' : when(haveInvoice === 0 && invoiceSwitch !== 1, 'receipt')
}

/**
 * Both delivery offers need userOrderPush to be unset and a message of their own. With both
 * messages the list is show, priorityDelivery, cancel, delayDelivery, cs; with the delay alone it
 * is show, delayDelivery, cancel, cs. With neither, cs moves ahead of cancel.
 */
function beforeShipment(order: Order): (OrderAction | false)[] {
  const cancel = when(order.isCancel, 'cancel')
  const priority = !order.userOrderPush && when(order.userOrderPushMsg, 'priorityDelivery')
  const delay = !order.userOrderPush && when(order.delayPushMessage, 'delayDelivery')
  if (priority) return ['show', priority, cancel, delay, 'cs']
  return delay ? ['show', delay, cancel, 'cs'] : ['show', 'cs', cancel]
}

function ordinaryRules(order: Order, from?: 'list'): Rules {
  const { fromType, takeAlongBuy, afterSaleFlag } = order
  const invoice = invoiceAction(order)
  // Offered in the list only; a call without from never yields this action.
  const logistics = when(from === 'list' && fromType !== ORDER_FROM_TYPE.NO_LOGISTICS, 'transport')
  const remind = when(order.showUrgeOrder, 'remind')
  const results = when(order.showFreebieResult, 'courtesyresult')
  const afterSale = when(afterSaleFlag, 'apply_after_sale')
  const again = when(fromType !== ORDER_FROM_TYPE.ONE_OFF && !takeAlongBuy, 'again')
  const del = when(order.deleteAt !== 1 && order.deleteAt !== 2, 'del')
  // Two states share this array, which works because buttons builds a new array and leaves its
  // input unchanged.
  const unshipped = [...beforeShipment(order), remind, results]
  return {
    [STATE_WAIT_PAYMENT]: ['pay', when(order.isCancel, 'cancel')],
    [STATE_GROUP_WAIT]: unshipped,
    [STATE_WAIT_SEND]: unshipped,
    [STATE_WAIT_PREPARE]: [remind, when(order.isRefund, 'refund'), results, 'show', 'cs'],
    [STATE_WAIT_RECEIVE]: afterSale
      ? ['confirm', logistics, afterSale, 'show', 'cs']
      : ['confirm', logistics, 'show', 'cs', results],
    [STATE_FINISH]: afterSale
      ? [afterSale, logistics, results, 'cs', invoice, 'show']
      : [results, logistics, 'cs', 'show', invoice],
    [STATE_AFTERSALING]: ['cs', logistics, afterSale, 'view_after_sale', results],
    [STATE_REFUNDING]: ['cs', when(!takeAlongBuy, 'again'), results],
    [STATE_CLOSED]: [again, 'cs', results, del],
    [STATE_END]: ['show', logistics, results, 'cs', invoice, del],
    [STATE_CANCELED]: [again, 'del', when(order.payState, 'cs')],
    [STATE_DELETED]: ['del2', 'restore', results],
  }
}

/**
 * Returning an empty array from flatMap removes a false entry without leaving a gap. The buttons
 * are the table's own objects, so changing one would change it for every order.
 */
const buttons = (actions: (OrderAction | false)[]): OrderActionButton[] =>
  actions.flatMap((action) => (action ? ORDER_ACTIONS[action] : []))

/** The actions of an order that is no promotion order, highest priority first. */
export function getOrderActions(order: Order, from?: 'list') {
  const { fromType, state } = order
  // A state without a rule still leaves gift and points orders a contact button, whereas an
  // ordinary order then has no buttons at all.
  if (fromType === ORDER_FROM_TYPE.GIFT) return buttons(giftRules[state] ?? ['giftcs'])
  if (fromType === ORDER_FROM_TYPE.POINTS) return buttons(pointsRules(order)[state] ?? ['giftcs'])
  return buttons(ordinaryRules(order, from)[state] ?? [])
}

export function getPromotionOrderActions({ state, isCancel }: Order) {
  const cancel = when(isCancel, 'cancel')
  // Only these two states have rules; any other state falls back to cs. If isCancel is unset, an
  // order waiting for shipment shows cs alone too.
  const rules: Rules = { [STATE_WAIT_PAYMENT]: ['pay', cancel], [STATE_WAIT_SEND]: [cancel, 'cs'] }
  return buttons(rules[state] ?? ['cs'])
}

/** Goes abroad through a consolidation warehouse; also tells it from an `overseaPackageInfo`. */
export const isConsolidated = ({ overseaPackageState }: { overseaPackageState?: number }) =>
  Number(overseaPackageState) > 0

/** A main order with the exchange goods that were bought with it, or a part of one. */
export const isPromotionOrder = (order: Pick<OrderDetail, 'proProducts' | 'isProOrder'>) =>
  Boolean(order.proProducts?.length || order.isProOrder)
