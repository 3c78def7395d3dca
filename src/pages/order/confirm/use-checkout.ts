/*
 * Joins the parts of the confirmation into one reactive object for the page. A change of consignee
 * is the main trigger: it prices goods and replenishments, while gifts and points store goods go
 * to the claim, which checks delivery. Pricing reads the consignees and the take-along picks, and
 * a change of picks prices again. What may be offered and why submitting is blocked are derived
 * from these parts.
 */
import { computed, reactive, ref } from 'vue'
import type { InvoiceChoice } from '@/components/order/confirm-invoice.vue'
import { useCombinesCoupons } from '@/components/checkout/use-combines-coupons'
import { useCrossBorder } from '@/components/checkout/use-cross-border'
import { useTakeAlong } from '@/components/checkout/use-take-along'
import { INVOICE_SWITCH } from '@/service/cart'
import { SHOP_TYPE } from '@/service/product'
import type { Purchase } from './purchase'
import { useClaim } from './use-claim'
import { useConsignees } from './use-consignees'
import type { Consignees } from './use-consignees'
import { usePricing } from './use-pricing'

export type Checkout = ReturnType<typeof useCheckout>

/** The state of the order confirmation: who receives what, at which price. */
export function useCheckout(purchase: Purchase) {
  const { query, kind } = purchase
  const isPriced = kind === 'goods' || kind === 'replenishment'
  const { combinesCoupons, load: loadCouponRule } = useCombinesCoupons()

  // The callbacks use pricing and claim, which are created further down. That works because
  // useConsignees calls them only when an address is set, not while it is being built.
  const consignees: Consignees = useConsignees({ first: priceFirst, second: priceSecond })
  const crossBorder = useCrossBorder()
  const claim = useClaim(purchase, consignees)
  const takeAlong = useTakeAlong({
    hasAddress: () => Boolean(consignees.first?.addressId),
    // A closure, because pricing does not exist yet at this point.
    reload: (): void => pricing.reloadBoth(),
  })
  const pricing = usePricing({
    purchase,
    consignees,
    takeAlongPicks: () => takeAlong.picks,
    onAnswer: crossBorder.inspect,
  })
  const { first, second } = pricing

  const isPointsGoods = computed(() => first.goodsList[0]?.shopType === SHOP_TYPE.POINTS)
  const hasOrderDiscount = computed(() =>
    Boolean(query.orderDiscountId || first.info?.activityVo?.joinFullAmountDiscount),
  )

  function priceFirst() {
    void (isPriced ? first.reload() : claim.load())
  }

  async function priceSecond() {
    // A friend who cannot be priced is removed, since the order could not be submitted with them.
    // Removal sets the address to undefined, which runs this function again and clears the second
    // confirmation.
    if (!consignees.second) second.clear()
    else if ((await second.reload()) === 'failed') consignees.removeSecond()
  }

  function loadOffers() {
    if (!isPriced) return
    const skuIds = query.skuIds || query.skuId
    const takesAlong = Number(query.shopType) !== SHOP_TYPE.POINTS && !query.groupRelayId
    // Needs both the goods and the SKU ids, and is skipped for points goods and group relays.
    if (takesAlong && query.goodIds && skuIds) void takeAlong.load(query.goodIds, skuIds)
    loadCouponRule()
  }

  return reactive({
    purchase,
    isPriced,
    consignees,
    pricing,
    crossBorder,
    takeAlong,
    claim,
    combinesCoupons,
    isPointsGoods,
    hasOrderDiscount,
    invoice: ref<InvoiceChoice>({ invoiceSwitch: INVOICE_SWITCH.NONE }),
    acceptsRules: ref(true),
    isLoading: computed(() => pricing.isRunning || consignees.isFetching),
    loadOffers,

    offersSecond: computed(
      () =>
        kind === 'goods' &&
        !(purchase.groupBuyActId || purchase.shoppingCartList.length || purchase.isNewProduct) &&
        !(isPointsGoods.value || hasOrderDiscount.value) &&
        !(crossBorder.isHaitao || takeAlong.offers.length),
    ),

    /** Why the order cannot be submitted. */
    errorMsg: computed(() => {
      // The order counts: an address comes before a price, and a price before the delivery
      // verdict. With a friend present, both prices must be there, and one undeliverable side
      // blocks the whole order.
      if (!consignees.first) return '请选择地址'
      if (!first.info || (consignees.second && !second.info)) return '请求中...'
      if (!first.isUndeliverable && !second.isUndeliverable) return ''
      return purchase.groupBuyActId ? '该地区不可参团' : '该地区不发货'
    }),

    async followCardUpdate(change?: 'delete') {
      if (change === 'delete') return crossBorder.setCard(undefined)
      // The new card can matter to the buyer's pricing, so that is repeated without holding up the
      // loading of the card.
      if (isPriced) void first.reload()
      await crossBorder.loadDefaultCard()
    },
  })
}
