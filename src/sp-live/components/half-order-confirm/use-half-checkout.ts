/*
 * Joins the recipient, the SKU choice, the goods taken along and the coupon rule into one reactive
 * state for the purchase sheet. A change of address, SKU or quantity runs through one watcher,
 * which either clears the pricing or asks for a new one. The total and the error message are
 * computed from the pricing's result.
 */
import { computed, reactive, ref, watch } from 'vue'
import { payableCents } from '@/components/checkout/totals'
import { useCombinesCoupons } from '@/components/checkout/use-combines-coupons'
import { useCrossBorder } from '@/components/checkout/use-cross-border'
import { useTakeAlong } from '@/components/checkout/use-take-along'
import type { InvoiceChoice } from '@/components/order/confirm-invoice.vue'
import type { BuyPopupOptions } from '@/components/popup/buy-popup/options'
import { goodsIdOf } from '@/components/popup/buy-popup/prepare-purchase'
import type { SkuChoice } from '@/components/popup/buy-popup/use-sku-selection'
import { INVOICE_SWITCH } from '@/service/cart'
import { SALE_STATUS } from '@/service/product'
import { useConsignee } from './use-consignee'
import { usePricing } from './use-pricing'

const QUANTITY_DELAY = 1000

export type HalfCheckout = ReturnType<typeof useHalfCheckout>

/** The state of the half-screen purchase: who receives what, at which price. */
export function useHalfCheckout(options: BuyPopupOptions, choice: SkuChoice) {
  const consignee = useConsignee()
  const crossBorder = useCrossBorder()
  const addressId = () => consignee.address?.addressId
  const takeAlong = useTakeAlong({
    hasAddress: () => Boolean(addressId()),
    // `confirmation` is declared below but read only when this is called. The written return type
    // keeps the types of the two from being inferred in a circle.
    reload: (): unknown => confirmation.reload(),
  })
  const confirmation = usePricing(
    () => ({
      addressId: addressId()!,
      skuId: choice.sku.skuId,
      nums: choice.nums,
      orderDiscountId: options.orderDiscountId,
      multipleSkuList: takeAlong.picks,
    }),
    crossBorder.inspect,
  )
  const isOrderable = computed(
    () => Boolean(addressId() && choice.sku.skuId) && choice.product.status === SALE_STATUS.ON_SALE,
  )
  let hasAskedForOffers = false

  async function loadOffers() {
    if (hasAskedForOffers) return
    hasAskedForOffers = true
    const goodsId = String(goodsIdOf(choice.product))
    // A load without success lets the next change try again; after a success the offers aren't
    // loaded any more.
    if (!(await takeAlong.load(goodsId, String(choice.sku.skuId)))) hasAskedForOffers = false
  }

  watch(
    [addressId, () => choice.sku.skuId, () => choice.nums],
    ([id, skuId], [oldId, oldSkuId]) => {
      if (!isOrderable.value) return confirmation.clear()
      // Only a change of quantity alone waits, so a burst of taps costs one pricing.
      void confirmation.reload(id === oldId && skuId === oldSkuId ? QUANTITY_DELAY : 0)
      // An address that the user picks doesn't start this by itself; the default one, a SKU or a
      // quantity does.
      if (id === oldId || consignee.isDefault) void loadOffers()
    },
  )

  const couponRule = useCombinesCoupons()
  couponRule.load()

  return reactive({
    options,
    consignee,
    crossBorder,
    takeAlong,
    confirmation,
    combinesCoupons: couponRule.combinesCoupons,
    isOrderable,
    invoice: ref<InvoiceChoice>({ invoiceSwitch: INVOICE_SWITCH.NONE }),
    totalCents: computed(() => payableCents(confirmation.info)),

    /** Why the order cannot be submitted. */
    errorMsg: computed(() => {
      const { info, isUndeliverable } = confirmation
      if (!info) return '请求中...'
      // Goods taken along don't make an order by themselves. The first disabled item then gives
      // the reason, if it has one.
      if (!info.goodsList.some((one) => !one.takeAlongBuy))
        return info.disabledGoods?.[0]?.disabledResaon || '商品暂不可购买'
      return isUndeliverable ? '该地区不发货' : ''
    }),
  })
}
