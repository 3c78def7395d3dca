/*
 * Handles what is claimed rather than priced. Loading fetches the gift or the points goods once
 * and then checks delivery for the current address, and a new address repeats only the check.
 * Submitting passes the address, delivery and price checks in that order, places the order, and
 * gets back a function that opens the next page. That function runs only if the user is still on
 * this page. Both kinds share the remark, the delivery verdict and the submitting state.
 */
import { computed, reactive, ref } from 'vue'
import { offerOrders, payOrderOf, SUBMITTED } from '@/components/checkout/place-order'
import { useLatestLoad } from '@/components/checkout/use-latest-load'
import { orderListUrl } from '@/components/order/urls'
import { missingData } from '@/framework/hooks'
import { $toast } from '@/framework/utils/common'
import { bus } from '@/kit/bus'
import { redirect } from '@/kit/pages/stack'
import { createIntegralOrder, createOrder } from '@/service/cart'
import { FREIGHT_TYPE, ORDER_ENGINE, ORDER_FROM } from '@/service/cart'
import { checkUserAddress, getGiftDetail } from '@/service/gift'
import type { UserGift } from '@/service/gift'
import { checkInteralAddress, selectIntegralDetail } from '@/service/integral'
import { POINTS_PRICE_CHANGED, queryRepriced } from '@/service/integral'
import type { PointsGoods } from '@/service/integral'
import { gotoPay, paySuccessUrl } from '@/service/payment/app'
import { POINTS_DEDUCTION_TYPE } from '@/service/product'
import { useIsInFront } from '@/utils/in-front'
import type { Purchase } from './purchase'
import type { Consignees } from './use-consignees'

export type Claim = ReturnType<typeof useClaim>

/** A received gift or goods of the points store: neither is priced, only checked for delivery. */
export function useClaim({ query, kind, groupBuyActId }: Purchase, consignees: Consignees) {
  const gift = ref<UserGift>()
  const pointsGoods = ref<PointsGoods>()
  const remark = ref('')
  const freightType = ref<number>()
  const check = useLatestLoad()
  const isSubmitting = ref(false)
  const isInFront = useIsInFront()

  async function requestDelivery() {
    const addressId = consignees.first?.addressId
    if (kind === 'gift') {
      // Keeps the gift once it is loaded, so a change of address only repeats the check. Without
      // an address there is nothing to check, and null leaves the verdict open.
      gift.value ??= (await getGiftDetail({ giftNo: query.giftNo! })) ?? undefined
      if (gift.value) return addressId ? checkUserAddress(gift.value.giftNo, addressId) : null
    } else {
      pointsGoods.value ??= (await selectIntegralDetail(query.integralId!)) ?? undefined
      // Unlike a gift, points goods are checked even when no address is chosen yet.
      if (pointsGoods.value) return checkInteralAddress(pointsGoods.value.id, addressId)
    }
    // Reached when the detail came back empty. Throwing makes the load count as failed, so that a
    // later submit tries it again.
    throw missingData
  }

  async function load() {
    if (kind !== 'gift' && kind !== 'pointsStore') return
    // Drops the verdict on the previous address, which must not block or allow the new one while
    // its check is running.
    freightType.value = undefined
    await check.run(requestDelivery, (answer) => (freightType.value = answer?.freightType))
  }

  function showSubmitted() {
    void $toast(SUBMITTED)
    return redirect(orderListUrl())
  }

  // Both ways to claim resolve with the function that opens the next page.
  async function claimGift(addressId: number) {
    // The query holds strings. A missing or unreadable number becomes 0 for the quantity and an
    // empty string for the record id.
    const line = {
      productId: Number(query.giftNo),
      qty: Number(query.giftNum) || 0,
      giftRecordId: Number(query.giftId) || ('' as const),
      remark: remark.value || null,
    }
    // The event is emitted after a failure too, because the gift may have been used up even when
    // the answer did not arrive.
    const order = await createOrder({
      engine: groupBuyActId ? ORDER_ENGINE.GROUP_BUY : ORDER_ENGINE.GIFT,
      products: [line],
      addressId,
      totalAmt: '0',
      from: ORDER_FROM.GIFT,
      overseaPackageChannel: consignees.overseaData?.channel,
    })
      .catch(offerOrders(query))
      .finally(() => bus.emit('gifts-change'))
    return () => redirect(paySuccessUrl({ gift: 1, orderNo: order?.orderNo }))
  }

  async function exchangePoints(addressId: number) {
    const { deductionType, exchangePrice = 0 } = pointsGoods.value!
    const pointsGoodsId = Number(query.integralId)
    const exchange = { addressId, pointsGoodsId, remark: remark.value || null }
    const order = await createIntegralOrder(exchange).catch(offerOrders(query))
    // Nothing is left to pay for goods that cost only points, so the success page follows
    // directly.
    if (deductionType === POINTS_DEDUCTION_TYPE.POINTS_ONLY) {
      return () => redirect(paySuccessUrl({ integral: 1, orderNo: order?.orderNo }))
    }
    // The cashier needs an order number. Without one, the order list is where the user can find
    // the order.
    if (!order?.mainOrderNo) return showSubmitted
    return () =>
      gotoPay({ ...payOrderOf(order, exchangePrice), busSource: 'integral', formConfirm: 1 })
  }

  async function claim(addressId: number) {
    isSubmitting.value = true
    try {
      // Stays in the submitting state until the next page has been opened, and leaves it on
      // failure as well.
      const showNext = await (kind === 'gift' ? claimGift : exchangePoints)(addressId)
      // Going on would cover or replace whichever page the user is on now.
      if (isInFront()) await showNext()
      else void $toast(SUBMITTED)
    } finally {
      isSubmitting.value = false
    }
  }

  const errorMsg = computed(() => {
    if (!consignees.first) return '请选择地址'
    // While the verdict is undefined, during a check or after a failed one, this gives no reason.
    // That is why submit looks at hasFailed separately.
    return freightType.value === FREIGHT_TYPE.NOT_DELIVERED ? '该地区不发货' : ''
  })

  return reactive({
    gift,
    pointsGoods,
    remark,
    errorMsg,
    isSubmitting,
    isLoading: computed(() => check.isRunning || consignees.isFetching),
    hasFailed: computed(() => check.hasFailed),
    load,

    async submit() {
      if (!consignees.first) return void $toast('请先选择收货地址')
      if (errorMsg.value) return void $toast(errorMsg.value)
      // After a failed check this tap only repeats the check. The claim needs another tap, made
      // with the verdict in view.
      if (check.hasFailed) return load()
      // Gifts skip this, as they have no points goods. When the price has changed, the new one is
      // shown and nothing is claimed, so the user agrees to it with the next tap.
      const repriced = pointsGoods.value && (await queryRepriced(pointsGoods.value))
      if (repriced) {
        pointsGoods.value = repriced
        return void $toast(POINTS_PRICE_CHANGED)
      }
      await claim(consignees.first.addressId)
    },
  })
}
