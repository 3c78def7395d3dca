import { computed, onScopeDispose, reactive, ref } from 'vue'
import { holdsMergedGoods, orderBody } from '@/components/checkout/order-body'
import { payOrderOf, placeOrder, SUBMITTED } from '@/components/checkout/place-order'
import type { PayInPlace } from '@/components/payment/use-pay-in-place'
import { $toast } from '@/framework/utils/common'
import type { CreateOrderRequest } from '@/service/cart'
import { isBalance } from '@/service/pay'
import { readAmount } from '@/utils/amount'
import { logFailure } from '@/utils/debug-log'
import type { HalfCheckout } from './use-half-checkout'

type Source = Pick<CreateOrderRequest, 'roomId' | 'liveSource'>

/** From the tap on the pay button to the first step of the payment. `hide` closes the sheet. */
export function useHalfSubmission(
  checkout: HalfCheckout,
  inPlace: PayInPlace,
  source: Source,
  hide: () => void,
) {
  const { options, consignee, confirmation, crossBorder } = checkout
  const { channels, payment } = inPlace
  const isRunning = ref(false)
  let isClosed = false
  onScopeDispose(() => (isClosed = true))

  async function submit() {
    if (!inPlace.keepChannel()) return
    if (inPlace.order) return inPlace.pay(inPlace.order)
    if (confirmation.isStale) return confirmation.refreshDiscounts()
    if (checkout.errorMsg) return void $toast(checkout.errorMsg)
    if (crossBorder.isHaitao && !crossBorder.infoCard) return void $toast('跨境商品须填写身份信息')
    if (!channels.chosen) return void $toast('请选择支付方式')
    if (!(crossBorder.isHaitao && crossBorder.openNoticeIfDue())) await sendOrder()
  }

  async function sendOrder() {
    if (isRunning.value) return
    isRunning.value = true
    try {
      const canPay = !isBalance(channels.chosen!) || (await payment.prompts.checkHasPassword())
      if (canPay && !isClosed) await orderAndPay()
    } catch (failure) {
      logFailure('half-screen purchase: the order failed', failure)
    } finally {
      isRunning.value = false
      crossBorder.isNoticeOpen = false
    }
  }

  async function orderAndPay() {
    const first = { addressId: consignee.address!.addressId, info: confirmation.info! }
    const hasMergedGoods = holdsMergedGoods(first)
    const { orderDiscountId, subGroupIndex } = options
    const body = orderBody({
      first,
      hasMergedGoods,
      orderDiscountId,
      invoice: checkout.invoice,
      idCard: crossBorder.infoCard,
    })
    const materialId = readAmount(options.materialId)
    const result = await placeOrder({ ...body, ...source, materialId, subGroupIndex }, [
      confirmation,
    ])

    // A viewer who has closed the sheet meanwhile must not be charged without a password. An order
    // without a number can't be paid here, and a second tap would order again.
    if (isClosed || !result?.mainOrderNo) {
      void $toast(SUBMITTED)
      return hide()
    }
    const hasMultGoodsList = hasMergedGoods ? 1 : 0
    await inPlace.pay({
      ...payOrderOf(result, body.totalAmt),
      formConfirm: 0,
      formHalf: 1,
      hasMultGoodsList,
    })
  }

  return reactive({
    isRunning,
    /** The price, the channels and their discounts must all be those of the current choices. */
    isBusy: computed(
      () =>
        isRunning.value ||
        confirmation.isPricing ||
        channels.isLoading ||
        channels.isLoadingDiscounts,
    ),
    submit,
    sendOrder,
  })
}
