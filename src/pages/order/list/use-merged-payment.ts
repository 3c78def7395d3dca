/*
 * Keeps the ticks of the order list and pays the ticked orders as one. The ticks are stored as
 * order numbers, and the ticked orders, their total and the select-all state are computed from
 * these and the current list. `pay` merges the orders at the server first and then hands the
 * result to the cashier.
 */
import { computed, reactive } from 'vue'
import { isPayable } from '@/components/order/order-item/card-rules'
import { EVENT_ORDER_UPDATE } from '@/constants/order'
import type { Failure } from '@/framework/hooks'
import { $toast } from '@/framework/utils/common'
import { bus } from '@/kit/bus'
import { useTimer } from '@/kit/timers'
import { MERGE_FAILURE, mergeOrder } from '@/service/order'
import type { OrderDetail } from '@/service/order'
import { gotoPay } from '@/service/payment/app'
import { toCents, toYuan } from '@/utils/amount'

/** Leaves time to read the failure's toast before the list changes. */
const RELOAD_DELAY_MS = 1500

/** The ticks count only on orders that are loaded and may be paid. */
export function useMergedPayment(getOrders: () => OrderDetail[], isInFront: () => boolean) {
  const reloadTimer = useTimer()
  // A number stays here when its order leaves the list, so the tick is back if the order returns.
  const selectedIds = reactive(new Set<string>())
  const isTicked = (order: OrderDetail) => selectedIds.has(order.orderNo) && isPayable(order)
  const payable = computed(() => getOrders().filter(isPayable))
  const ticked = computed(() => payable.value.filter(isTicked))
  const isAllTicked = computed(
    () => ticked.value.length > 0 && ticked.value.length === payable.value.length,
  )
  // Adds whole cents to avoid floating-point errors: 0.1 and 0.2 become 10 + 20 = 30 and give
  // '0.30'.
  const total = computed(() =>
    toYuan(ticked.value.reduce((cents, order) => cents + toCents(order.totalAmt), 0)).toFixed(2),
  )

  function toggle({ orderNo }: OrderDetail) {
    // `delete` tells whether the number was there, so one call both unticks and decides whether to
    // tick.
    if (!selectedIds.delete(orderNo)) selectedIds.add(orderNo)
  }

  function toggleAll() {
    // Has to be read before `clear`, which empties `ticked` and so turns `isAllTicked` false.
    const orders = isAllTicked.value ? [] : payable.value
    selectedIds.clear()
    for (const { orderNo } of orders) selectedIds.add(orderNo)
  }

  async function pay() {
    // Taken before the request, so the cashier gets the total that was merged even if ticks change
    // during the wait.
    const [orders, totalAmt] = [ticked.value, total.value]
    if (!orders.length) return void $toast('请先勾选商品')
    const merged = await mergeOrder({
      mergeOrders: orders.map(({ orderNo }) => orderNo),
      totalAmt,
      existPrmotionOrder: orders.length === 1 && Boolean(orders[0]!.proProducts?.length),
    }).catch(({ code }: Failure) => {
      // An event without subject and tag makes `reactionTo` answer 'reload'. After any failure
      // `merged` is undefined, and the check below ends the payment.
      if (code === MERGE_FAILURE.OUTDATED)
        reloadTimer.after(RELOAD_DELAY_MS, () => bus.emit(EVENT_ORDER_UPDATE))
    })
    if (!merged || !isInFront()) return // the cashier would replace whatever page is on top now
    await gotoPay({
      mainOrderNo: merged.mainOrderNo,
      totalAmt,
      autoCancelTimestamp: merged.autoCancelTime,
      orderNo: merged.orderNo ?? '',
      paySupports: merged.paySupports ?? '',
      formConfirm: 1,
      isMergePay: 1,
      wxFriendPay: merged.wxFriendPay ? 1 : 0,
    })
  }

  return reactive({ isTicked, isAllTicked, total, toggle, toggleAll, pay })
}
