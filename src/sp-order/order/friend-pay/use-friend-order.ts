/*
 * Loads the order a friend is asked to pay and derives one status from its state and its deadline.
 * `load` fills the details and reports failures, while `refresh` later updates only the status.
 * Both go through `read`, which rejects an answer without orders.
 */
import { reactive, ref, shallowRef } from 'vue'
import type { Failure } from '@/framework/hooks'
import { $getTimeGaps, $toast } from '@/framework/utils/common'
import { friendPayRefused, getByMainOrderNo } from '@/service/pay'
import type { MainOrderInfo } from '@/service/pay'
import { newestRun } from '@/utils/newest-run'
import { serverClock } from '@/utils/server-time'

export type PayStatus = 'wait' | 'timeout' | 'cancel' | 'success'

export interface OrderNumbers {
  mainOrderNo: string
  orderNo: string
}

const statuses: Record<number, PayStatus> = { 0: 'wait', 100: 'timeout', 500: 'cancel' }

const loadFailed = '获取订单信息失败'

function statusOf({ order, autoCancelTime }: MainOrderInfo): PayStatus {
  // Relies on `read` having checked that an order exists. A state outside the table counts as
  // paid.
  const status = statuses[order[0]!.state] ?? 'success'
  // An order still marked as waiting is over once the server's clock passes its deadline; without
  // a deadline it stays open.
  const isOver = autoCancelTime && $getTimeGaps(serverClock.time, autoCancelTime).finish
  return status === 'wait' && isOver ? 'timeout' : status
}

/** The order that a friend is asked to pay, and whether it still can be. */
export function useFriendOrder(numbers: OrderNumbers) {
  const detail = shallowRef<MainOrderInfo>()
  const payStatus = ref<PayStatus>('wait')
  /** The back end's reason why no friend may pay this order. */
  const refusal = ref('')

  async function read() {
    const isNewest = newestRun(detail, 'read')
    const answer = await getByMainOrderNo({ ...numbers, isToastError: false })
    if (!answer.order.length) throw { msg: loadFailed }
    if (isNewest()) payStatus.value = statusOf(answer)
    return answer
  }

  async function load() {
    refusal.value = ''
    try {
      return (detail.value = await read())
    } catch (failure) {
      const { code, msg } = failure as Failure
      if (code === friendPayRefused) refusal.value = msg || loadFailed
      else void $toast(msg || loadFailed)
      // The message is already shown or kept, but the caller must still learn that loading failed.
      throw failure
    }
  }

  async function refresh() {
    // Does nothing before the first load, and a failed read keeps the last status.
    if (detail.value) await read().catch(() => {})
  }

  const setStatus = (status: PayStatus) => void (payStatus.value = status)

  return reactive({ detail, payStatus, refusal, load, refresh, setStatus })
}
