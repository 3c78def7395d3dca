/*
 * Gathers everything the product page shows into one reactive object. `load` fetches the record
 * and then starts the secondary requests without waiting for them; `product` merges the record
 * with whatever has arrived. Signing in later triggers the user's requests through a watcher, and
 * scrolling adds the lazy ones through `loadLazyData`.
 */
import { computed, reactive, ref, toRef, watch } from 'vue'
import { store } from '@/framework/store'
import { getProductDetail, queryWhetherGiftGoods, SALE_STATUS } from '@/service/product'
import type { ProductDetail, SaleStatus } from '@/service/product'
import { recallProduct } from '@/utils/known-products'
import { newestRun } from '@/utils/newest-run'
import type { DetailParams } from './options'
import { lazyRequests, publicRequests, userRequests } from './secondary'
import { useSecondaryData } from './use-secondary-data'
import { distinctByThumb, variantOf } from './variant'

export type ProductLoader = ReturnType<typeof useProductLoader>

/** Loads the product first and the secondary data after it. Guests get only the public part. */
export function useProductLoader(params: Readonly<DetailParams>) {
  const record = ref<ProductDetail>()
  const placeholder = ref<ReturnType<typeof recallProduct>>()
  const error = ref(false)
  const secondary = useSecondaryData(
    () => params.productId,
    () => record.value,
  )
  // Remembers a guest's scroll, so that the watcher can add the lazy requests after sign-in.
  let wantsLazyData = false

  const variant = computed(() => {
    const { skuInfo } = secondary.data
    return params.selectedAttrId && skuInfo ? variantOf(skuInfo, params.selectedAttrId) : undefined
  })

  const product = computed(() => {
    const { skuInfo, goodsLabelResponses, cardStyleVo } = secondary.data
    // Only `undefined` means pending. A failed SKU request leaves null, and then the product
    // appears without its variant instead of waiting forever.
    const awaitsVariant = params.selectedAttrId && skuInfo === undefined
    if (!record.value || awaitsVariant) return
    // Later spreads win, so the variant's title and prices replace the record's. Labels come from
    // the placeholder while their request is pending or when it has failed.
    return {
      ...record.value,
      ...variant.value?.product,
      goodsLabelResponses: goodsLabelResponses ?? placeholder.value?.goodsLabelResponses,
      cardStyleVo,
    }
  })

  const skuInfo = computed(() => variant.value?.skuInfo ?? secondary.data.skuInfo ?? undefined)

  watch(
    () => store.user.myUserId,
    (userId) => {
      // A sign-in before the record arrives needs nothing here, because `load` checks for a user
      // once it has the record.
      if (!userId || !record.value) return
      void secondary.load({ ...userRequests, ...(wantsLazyData && lazyRequests) })
    },
  )

  function showPlaceholder() {
    // A page scoped to a variant goes without, since the recalled product is looked up by product
    // id alone.
    if (!params.selectedAttrId) placeholder.value = recallProduct(params.productId)
  }

  async function loadProduct() {
    const isNewest = newestRun(record, 'product')
    const live = params.roomId ? { source: 'qovlive', carry: params.roomId } : {}
    error.value = false
    try {
      const loaded = await getProductDetail(params.productId, live)
      // When two loads overlap, the older one may change neither the record nor the error flag.
      if (isNewest()) record.value = loaded
    } catch (failure) {
      if (isNewest()) error.value = true
      // Thrown on, so that `load` stops before the secondary requests and its caller learns of the
      // failure.
      throw failure
    }
  }

  async function load() {
    await loadProduct()
    if (!record.value) return
    void secondary.load({ ...publicRequests, ...(store.user.myUserId ? userRequests : {}) })
  }

  function loadLazyData() {
    if (wantsLazyData) return
    wantsLazyData = true
    if (store.user.myUserId) void secondary.load(lazyRequests)
  }

  async function changeStatus(status: SaleStatus) {
    if (!record.value) return
    record.value.status = status
    if (status === SALE_STATUS.ON_SALE && store.user.myUserId) {
      // Asked again only for a signed-in user whose product has just gone on sale.
      secondary.data.isGiftGoods = Boolean(await queryWhetherGiftGoods(params.productId))
    }
  }

  return reactive({
    /** The product as the back end sent it. */
    record,
    /** The record with its labels, its card style and the variant that the page is scoped to. */
    product,
    /** What the tapped card knew of the product; shown until the product has loaded. */
    placeholder,
    error,
    secondary: secondary.data,
    hasSecondary: toRef(secondary, 'isReady'),
    skuInfo,
    skuChips: computed(() => distinctByThumb(skuInfo.value?.skuList ?? [])),
    showPlaceholder,
    load,
    loadLazyData,
    changeStatus,
  })
}
