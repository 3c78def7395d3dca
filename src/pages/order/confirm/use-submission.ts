/*
 * Turns a tap on the submit button into a placed order and then into one of three exits: `pay`,
 * the pay-success page or the order list. `submit` settles the rules, the price, the error and the
 * cross-border questions, `checkStockAndOrder` adds the stock check, and `sendOrder` places the
 * order and picks the exit. The last two run inside `exclusively`, whose `isRunning` flag lets one
 * task through at a time.
 */
import { reactive } from 'vue'
import { payOrderOf, placeOrder, SUBMITTED } from '@/components/checkout/place-order'
import { orderListUrl } from '@/components/order/urls'
import { $toast } from '@/framework/utils/common'
import { usePage } from '@/kit/pages/own-page'
import { pages, redirect } from '@/kit/pages/stack'
import { POINTS_SETTLED } from '@/service/cart'
import { paySuccessUrl } from '@/service/payment/app'
import type { PayOrderInfo } from '@/service/payment/app'
import { logFailure } from '@/utils/debug-log'
import { costsNoMoney, orderRequest } from './order-request'
import { checkStock } from './stock'
import type { Checkout } from './use-checkout'

const GROUP_BUY_REFUSAL = '该地区不支持参与该拼团活动，请修改收货地址或者选择其他拼团活动'

/** From the tap on the submit button to the created order, which is handed to `pay`. */
export function useSubmission(checkout: Checkout, pay: (order: PayOrderInfo) => unknown) {
  const { purchase, consignees, pricing, crossBorder } = checkout
  const page = usePage()!
  const state = reactive({
    isRunning: false,
    isOverseaNoticeOpen: false,
    submit,
    checkStockAndOrder,
    /** For the real-name notice, which skips the stock check. */
    orderAtOnce: () => exclusively(sendOrder),
  })

  const hasLeft = () => !pages.includes(page)
  const isOrderable = () => !checkout.isLoading && !pricing.isStale && !checkout.errorMsg

  async function submit() {
    if (!checkout.acceptsRules) return void $toast('请先阅读售后条例，并同意哦')
    // Without a consignee a stale price passes this line, and `isOrderable` stops the order later,
    // in `sendOrder`.
    if (consignees.first && pricing.isStale) return pricing.retry()
    if (checkout.errorMsg) {
      return void $toast(purchase.groupBuyActId ? GROUP_BUY_REFUSAL : checkout.errorMsg)
    }
    if (crossBorder.isHaitao) {
      if (!crossBorder.infoCard) return void $toast('跨境商品须填写身份信息')
      if (crossBorder.openNoticeIfDue()) return
    } else if (consignees.overseaData?.addressId) {
      state.isOverseaNoticeOpen = true
      return
    }
    await checkStockAndOrder()
  }

  async function checkStockAndOrder() {
    if (!pricing.first.goodsList.length) return
    await exclusively(async () => {
      if (await checkStock(checkout)) await sendOrder()
    })
  }

  async function exclusively(task: () => Promise<unknown>) {
    // A second tap during a running task is dropped, not queued.
    if (state.isRunning) return
    state.isRunning = true
    try {
      await task()
    } catch (failure) {
      logFailure('checkout: the order failed', failure)
    } finally {
      // Success, failure and early return all come through here; without the reset no later tap
      // would get past the guard above.
      state.isRunning = false
      crossBorder.isNoticeOpen = false
    }
  }

  async function sendOrder() {
    // The price can have changed, or the user have left, while the stock was being checked.
    if (!isOrderable() || hasLeft()) return
    const { body, hasMergedGoods } = orderRequest(checkout)
    // This and the points are read before the request, so the exit chosen below fits the order
    // that was sent, even if the checkout changes meanwhile.
    const isFree = costsNoMoney(checkout)
    const { totalPoints } = pricing.first.info!
    const result = await placeOrder(body, [pricing.first, pricing.second])

    // Going on would replace whichever page the user is on now.
    if (hasLeft()) return void $toast(SUBMITTED)
    // An order that costs no money is finished only once its points are settled; until then it
    // goes to the order list, not to the success page.
    if (!result?.mainOrderNo || (isFree && result.pointsSubmitState !== POINTS_SETTLED)) {
      void $toast(SUBMITTED)
      return redirect(orderListUrl())
    }
    if (!isFree) {
      const hasMultGoodsList = hasMergedGoods ? 1 : 0
      return pay({ ...payOrderOf(result, body.totalAmt), formConfirm: 1, hasMultGoodsList })
    }
    const { mainOrderNo, orderNo = '' } = result
    const { pointsDeductionType } = purchase.query
    const query = { mainOrderNo, orderNo, totalAmt: 0, totalPoints, pointsDeductionType }
    return redirect(paySuccessUrl(query))
  }

  return state
}
