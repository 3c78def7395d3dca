/*
 * Keeps one confirmation for the buyer and one for the friend, and adds them up to a single total
 * in cents. Each request carries the choices made for its own goods along with the goods of the
 * other consignee. A replenishment goes to a different service and has limits on its quantities.
 * The friend's pricing waits until the buyer has a price, while later reloads of both may run side
 * by side.
 */
import { computed, reactive, ref } from 'vue'
import { pricingChoices } from '@/components/checkout/goods-choices'
import { payableCents } from '@/components/checkout/totals'
import { useConfirmation } from '@/components/checkout/use-confirmation'
import { getConfirmInfo, getReplenishmentConfirmInfo } from '@/service/cart'
import type { ConfirmGoods, ConfirmInfo, ReducePriceActivity, TakeAlongPick } from '@/service/cart'
import type { Purchase } from './purchase'
import type { Consignees } from './use-consignees'

const QUANTITY_DELAY = 120

interface Inputs {
  purchase: Purchase
  consignees: Consignees
  takeAlongPicks: () => TakeAlongPick[]
  /** Called with each answer for the first consignee. */
  onAnswer(answer: ConfirmInfo): void
}

/** The confirmations of both consignees. */
export function usePricing({ purchase, consignees, takeAlongPicks, onAnswer }: Inputs) {
  const { query, replenishedLines } = purchase
  /** The spend-and-save offer of a direct purchase. */
  const disDetail = ref<ReducePriceActivity>()
  // Infinity means that the user has not changed the quantity, so each line is requested as it was
  // opened: min(3, Infinity) = 3.
  let replenishedQuantity = Infinity

  // The other consignee's goods go along as `taken`, so that the request can allow for what is
  // already chosen there. A missing address is sent as an empty string.
  const priceGoods = (addressId: number | undefined, own: ConfirmGoods[], taken: ConfirmGoods[]) =>
    getConfirmInfo({
      ...pricingChoices(addressId ?? '', own, taken),
      skuId: query.skuId ?? '',
      nums: query.nums ?? '',
      shoppingCartIds: purchase.cartIds,
      shoppingCartList: purchase.shoppingCartList,
      groupBuyActId: purchase.groupBuyActId,
      orderDiscountId: query.orderDiscountId ?? '',
      overseaPackageChannel: consignees.overseaData?.channel,
      multipleSkuList: takeAlongPicks(),
    })

  async function priceReplenishment() {
    const info = await getReplenishmentConfirmInfo({
      addressId: consignees.first?.addressId,
      enableInsurance: 1,
      skuInfoList: replenishedLines.map((line) => ({
        ...line,
        nums: Math.min(line.nums, replenishedQuantity),
      })),
    })
    for (const sku of info.goodsList.flatMap(({ skus }) => skus)) {
      // Records the opening quantity on each SKU as its limit, matched by skuId. changeQuantity
      // reads it when it shows a new quantity.
      sku.singleLimit = replenishedLines.find(({ skuId }) => skuId === sku.skuId)?.nums
    }
    return info
  }

  function keepOffer({ reducePriceActivity: offer }: ConfirmInfo) {
    // An answer without an offer leaves the earlier one in place, so the offer does not vanish
    // when prices are reloaded.
    if (query.isBuyNow && offer?.fullDiscountId) disDetail.value = offer
  }

  const first = useConfirmation({
    // Reads `second`, declared below, only when a request is made. By then both confirmations
    // exist.
    request: (own): Promise<ConfirmInfo> =>
      purchase.kind === 'replenishment'
        ? priceReplenishment()
        : priceGoods(consignees.first?.addressId, own, second.goodsList),
    onAnswer(answer) {
      keepOffer(answer)
      onAnswer(answer)
    },
  })

  const second = useConfirmation({
    async request(own): Promise<ConfirmInfo> {
      // Asked side by side, the back end would give both consignees the same coupons.
      if (!first.info) await first.whenPriced()
      return priceGoods(consignees.second?.addressId, own, first.goodsList)
    },
    onAnswer: keepOffer,
  })

  return reactive({
    first,
    second,
    disDetail,
    totalCents: computed(() => payableCents(first.info, second.info)),
    isRunning: computed(() => first.isPricing || second.isPricing),
    isStale: computed(() => first.isStale || second.isStale),

    reloadBoth() {
      void first.reload()
      if (consignees.second) void second.reload()
    },

    retry() {
      // Only a stale side is asked again, and only for its discounts, so a side with a current
      // price is left alone.
      for (const one of [first, second]) if (one.isStale) void one.refreshDiscounts()
    },

    changeQuantity(quantity: number) {
      replenishedQuantity = quantity
      // Shown at once, so that a quick second tap counts from it.
      for (const sku of first.goodsList.flatMap(({ skus }) => skus)) {
        // The same cap as in the request: quantity 2 with a limit of 1 shows 1. Without a limit
        // the quantity is taken as it is.
        sku.nums = Math.min(quantity, sku.singleLimit || quantity)
      }
      // The delay lets quick taps end in one request, which reads replenishedQuantity when it is
      // sent and so carries the last value.
      void first.reload(QUANTITY_DELAY)
    },
  })
}
