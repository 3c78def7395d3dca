/*
 * Keeps the picks for one cart line and derives their count and total from them. `load` has to
 * finish first, because it brings the offer, which supplies the goods and the cap, and then the
 * earlier picks. `choose` and `drop` build a new array and hand it to `store`.
 */
import { computed, reactive, shallowRef } from 'vue'
import { $toast } from '@/framework/utils/common'
import { cartPromotionGoods } from '@/service/product'
import type { ProductSku, PromotionPick } from '@/service/product'
import { getGoods } from '@/service/promotion'
import type { PromotionGoods, PromotionOffer } from '@/service/promotion'
import { toCents, toYuan } from '@/utils/amount'

/** The exchange goods of one cart line. Each change is kept at once for the cart to show. */
export function usePicks(activityId: string, cartId: number) {
  const offer = shallowRef<PromotionOffer>()
  const stored = shallowRef<PromotionPick[]>([])

  const pickOf = ({ goodsId }: PromotionGoods) =>
    stored.value.find((pick) => pick.goodsId === goodsId)

  /** Picks of goods that are no longer offered stay stored, but don't count. */
  const list = computed(() =>
    (offer.value?.promotionGoodsList ?? []).flatMap((goods) => pickOf(goods) ?? []),
  )
  const count = computed(() => list.value.reduce((sum, { nums }) => sum + nums, 0))
  // Summed in cents so that fractions don't gather rounding errors: three pieces at 19.9 are 3 ×
  // 1990 = 5970.
  const total = computed(() =>
    toYuan(list.value.reduce((sum, { price, nums }) => sum + toCents(price) * nums, 0)),
  )

  async function load() {
    offer.value = await getGoods(activityId)
    stored.value = cartPromotionGoods[cartId] ?? []
  }

  function store(picks: PromotionPick[]) {
    // A shallow ref reacts only to being replaced, so the array must not be changed in place.
    cartPromotionGoods[cartId] = stored.value = picks
  }

  function choose(goods: PromotionGoods, sku: ProductSku, nums: number) {
    const earlier = pickOf(goods)
    const cap = Number(offer.value?.promotionQuantity)
    // The earlier pieces of the same goods are taken off because the new quantity replaces them. A
    // missing cap or one of 0 sets no limit.
    if (cap && count.value - (earlier?.nums ?? 0) + nums > cap) {
      return void $toast(`最多只能换购${cap}件商品`)
    }
    const pick = { ...sku, nums: nums || 1, goodsId: goods.goodsId, title: goods.title }
    store(
      earlier ? stored.value.map((one) => (one === earlier ? pick : one)) : [...stored.value, pick],
    )
  }

  const drop = ({ goodsId }: PromotionGoods) =>
    store(stored.value.filter((pick) => pick.goodsId !== goodsId))

  return reactive({ offer, list, count, total, pickOf, load, choose, drop })
}
