/*
 * Carries out the actions around shipping and receipt, from urging the seller to confirming the
 * arrival. A change is announced only after its request has succeeded, so a failure leaves no
 * false success message. `delayDelivery` and `confirmReceipt` return while their popup is still
 * open, so they wrap the submit callback in `attempt` themselves.
 */
import { $toast } from '@/framework/utils/common'
import {
  confirmOrder,
  delayOrder,
  getExpectDeliverTime,
  modifyExpectDeliverTimetDeliverTime,
  setPriorityDelivery,
  urgeOrder,
} from '@/service/order'
import ConfirmReceipt from './confirm-receipt.vue'
import RemindResult from './remind-result.vue'
import { announce, announceAll, ask, attempt, toastSuccess } from './steps'
import type { Flow } from './steps'

export const remind: Flow = async (order, openDialog) => {
  if (order.urgeOrderFlag === 1) return void $toast('已超过催单次数上限，将尽快为您发货！')
  await urgeOrder(order.orderNo)
  announce(order, 'remind')
  void openDialog(RemindResult)
}

export const priorityDelivery: Flow = async ({ orderNo, userOrderPushMsg: time }) => {
  await ask(`点击确定后, 将提前为您在【${time}】备货,且【${time}】后无法取消订单及修改订单信息`, {
    cancelText: '取消',
    confirmText: '确定',
  })
  await setPriorityDelivery({ orderNo })
  toastSuccess()
  announceAll()
}

export const delayDelivery: Flow = async (order, openDialog) => {
  const { orderNo } = order
  // The calendar component is loaded on demand, side by side with the data it shows.
  const [expected, { default: DeliveryCalendar }] = await Promise.all([
    getExpectDeliverTime({ orderNo }),
    import('./delivery-calendar.vue'),
  ])
  // Written as a negation so that a missing or unreadable count ends the flow as well: `NaN > 0`
  // is false.
  if (!(Number(expected.userExpectRemainCount) > 0)) return
  const save = (userExpectDeliverTime: string) =>
    attempt(order, async () => {
      await modifyExpectDeliverTimetDeliverTime({ orderNo, userExpectDeliverTime })
      void $toast('保存成功')
      announceAll()
    })
  void openDialog(DeliveryCalendar, { expected, save })
}

export const extendReceipt: Flow = async ({ orderNo, totalDelayNum = 0, delayNum = 0 }) => {
  const title = '确认延长收货时间'
  await ask(`每笔订单只能延长${totalDelayNum}次哦，当前已延长${delayNum}次`, { title })
  const message = await delayOrder(orderNo)
  announceAll()
  // An empty message becomes `undefined`, which lets the default text of `toastSuccess` apply.
  toastSuccess(message || undefined)
}

export const confirmReceipt: Flow = (order, openDialog) => {
  const submit = () =>
    attempt(order, async () => {
      await confirmOrder(order.orderNo)
      announce(order, 'confirm')
      toastSuccess()
    })
  void openDialog(ConfirmReceipt, { order, submit })
}
