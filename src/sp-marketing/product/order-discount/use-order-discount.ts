/*
 * Holds the state of one order discount and the loaders that fill it independently of one another.
 * Each loader registers its run with `newestRun` before it sends the request and writes only while
 * that run is still the newest, so a slow earlier answer can't overwrite a later one.
 */
import { reactive, ref } from 'vue'
import { getDetail, getProducts, getProgress } from '@/service/order-discount'
import type { OrderDiscountActivity, OrderDiscountGoods } from '@/service/order-discount'
import { newestRun } from '@/utils/newest-run'

/** An order discount, its exchange goods and the pieces that the user may still buy. */
export function useOrderDiscount(id: string) {
  const detail = ref<OrderDiscountActivity>()
  const products = ref<OrderDiscountGoods[]>([])
  const remainQty = ref(0)

  async function loadDetail() {
    const isNewest = newestRun(detail, 'detail')
    const answer = await getDetail(id)
    if (isNewest()) detail.value = answer
    // Returned even when it is outdated and was not stored.
    return answer
  }

  async function loadProducts() {
    const isNewest = newestRun(detail, 'products')
    const answer = await getProducts(id)
    if (isNewest()) products.value = answer
  }

  async function loadProgress() {
    const isNewest = newestRun(detail, 'progress')
    const answer = await getProgress(id)
    // A missing or non-numeric quantity becomes 0.
    if (isNewest()) remainQty.value = Number(answer.remainQty) || 0
  }

  return reactive({ detail, products, remainQty, loadDetail, loadProducts, loadProgress })
}
