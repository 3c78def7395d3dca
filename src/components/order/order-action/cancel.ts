/*
 * Takes an order through the questions its state calls for, and then sends the cancellation.
 * `cancel` runs the precheck, has a reason picked, and hands `checkCancel` a prepared request to
 * run once the remaining questions are settled; a shipped gift takes the shorter `cancelGift`
 * instead. A declined `ask` rejects and ends the flow before the request, while a popup closed
 * without a choice makes `cancel` return quietly.
 */
import {
  STATE_GROUP_WAIT,
  STATE_WAIT_PAYMENT,
  STATE_WAIT_PREPARE,
  STATE_WAIT_RECEIVE,
  STATE_WAIT_SEND,
} from '@/constants/order'
import type { Failure } from '@/framework/hooks'
import { $toast } from '@/framework/utils/common'
import { showModal } from '@/kit/feedback'
import {
  activityCheck,
  activityPostageCheck,
  CANCEL_SCOPE,
  cancelOrder,
  cancelOrderValid,
  checkHasPay,
  EXCHANGE_ACTIVITY,
  fixOrderState,
  ORDER_FROM_TYPE,
} from '@/service/order'
import type { CancelPrecheck, OrderDetail } from '@/service/order'
import { isRefusal } from '@/utils/init-hooks'
import CancelReasons from './cancel-reasons.vue'
import CancelTip from './cancel-tip.vue'
import { announce, announceAll, ask, openPage, toastSuccess } from './steps'
import type { Flow } from './steps'
import type { OpenDialog } from './use-dialogs'

const buttons = { cancelText: '点错了', confirmText: '确认取消' }

/**
 * Cancelling in these states returns money, so the refund has to be confirmed first.
 */
const paidStates = [STATE_GROUP_WAIT, STATE_WAIT_SEND, STATE_WAIT_PREPARE]

/** Warns of what else the cancellation affects. Resolves with nothing when it shall not go on. */
async function precheck(
  { orderNo, cancelPrecheckFlag, fromType, orderActivityList }: OrderDetail,
  openDialog: OpenDialog,
  isInFront: () => boolean,
): Promise<CancelPrecheck | undefined> {
  // A flagged order gets this check alone; the exchange questions below are not reached. The
  // answer is passed on because `doCancelOrder` takes the scope and the campaign from it.
  if (cancelPrecheckFlag) {
    const check = await activityPostageCheck(orderNo)
    return !check.promptContent || (await openDialog(CancelTip, { check })) ? check : undefined
  }
  if (fromType === ORDER_FROM_TYPE.EXCHANGE_PURCHASE) {
    await ask('若取消订单，您的特价换购机会将失效，确认要取消订单嘛？')
  } else if (
    orderActivityList?.some(({ activityType }) => activityType === EXCHANGE_ACTIVITY) &&
    !(await activityCheck(orderNo, EXCHANGE_ACTIVITY))
  ) {
    // The user may have left during the request. Returning nothing stops the cancellation without
    // a question on another page.
    if (!isInFront()) return
    await ask('若取消订单，您的特价换购订单将被同步取消，将无法再享受到优惠，确认要取消订单嘛？')
  }
  // An empty answer means "go on", unlike `undefined`: the scope is then this order alone and no
  // campaign is opened.
  return {}
}

/**
 * The back end's warning is fetched only after the first agreement; without one, the second
 * question is skipped.
 */
async function confirmRefund(orderNo: string) {
  await ask('是否确认取消订单，取消后订单金额将原路退回!', buttons)
  const warning = await cancelOrderValid({ orderNo })
  if (warning) await ask(warning, buttons)
}

/** Only a refusal means "no": after a time-out, a payment may well be under way. */
async function hasStartedPayment(orderNo: string) {
  try {
    await checkHasPay({ orderNo })
    return true
  } catch (failure) {
    const { msg } = failure as Failure
    if (isRefusal(failure as Failure)) return false
    if (msg) void $toast(msg)
    // Whether a payment is under way stays unknown here, so the failure has to end the flow before
    // anything is cancelled.
    throw failure
  }
}

/** A user who keeps an order after starting to pay has probably paid, so its state is checked. */
async function confirmUnpaid(orderNo: string) {
  if (!(await hasStartedPayment(orderNo))) return true
  const content = '当前订单已发起过支付，如支付成功，取消订单将会原路退款!'
  // `showModal` gives the answer as a value. With `ask`, declining would reject and skip the state
  // check below.
  if (await showModal({ title: '提示', content, ...buttons })) return true
  // The reload follows a failed check too, and that failure still reaches the caller.
  await fixOrderState({ orderNo }).finally(announceAll)
  return false
}

async function doCancelOrder(
  order: OrderDetail,
  reason: string,
  check: CancelPrecheck,
  isInFront: () => boolean,
) {
  const { THIS_ORDER, RELATED_ORDERS } = CANCEL_SCOPE
  const fullDiscountCancelType = check.orderNo ? RELATED_ORDERS : THIS_ORDER
  await cancelOrder({ orderNo: order.orderNo, reason, fullDiscountCancelType })
  announce(order, 'cancel')
  toastSuccess()
  const activityId = check.freeShippingId
  if (activityId && isInFront()) void openPage('/sp-marketing/max-out/index', { activityId })
}

/** Asks what the order's state calls for, and then cancels. */
async function checkCancel(
  order: OrderDetail,
  { orderNo: relatedOrderNo }: CancelPrecheck,
  cancel: () => Promise<void>,
) {
  const hasRelatedOrders = Boolean(relatedOrderNo || order.orderActivityList?.length)
  // Tested before the state, so a paid order with a freebie is asked about the gift only. An order
  // that fits none of the three branches ends without a request.
  if (order.joinFreebie) {
    await ask('若取消该订单已获得的前N有礼赠品将回收', buttons)
    await cancel().then(announceAll)
  } else if (paidStates.includes(order.state)) {
    await confirmRefund(order.orderNo)
    await cancel().then(announceAll)
  } else if (order.state === STATE_WAIT_PAYMENT && (await confirmUnpaid(order.orderNo))) {
    // `doCancelOrder` has already announced this order; the general reload is added only when
    // others may have changed with it.
    await cancel().then(() => hasRelatedOrders && announceAll())
  }
}

export const cancelGift: Flow = async ({ orderNo }) => {
  await confirmRefund(orderNo)
  await cancelOrder({ orderNo, reason: '' })
  announceAll()
}

export const cancel: Flow = async (order, openDialog, isInFront) => {
  const isShippedGift =
    order.fromType === ORDER_FROM_TYPE.GIFT && order.state === STATE_WAIT_RECEIVE
  if (isShippedGift) return cancelGift(order, openDialog, isInFront)
  const check = await precheck(order, openDialog, isInFront)
  const reason = check && (await openDialog<string>(CancelReasons))
  // Covers both a stopped precheck, for which the reason popup never opens, and a popup closed
  // without a reason.
  if (!reason) return
  await checkCancel(order, check, () => doCancelOrder(order, reason, check, isInFront))
}
