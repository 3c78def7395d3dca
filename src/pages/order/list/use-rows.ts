import { computed, reactive, shallowRef, toRaw } from 'vue'
import type { PageResult } from '@/framework/page-result'
import { getAftersaleDetail, isRequest } from '@/service/aftersale'
import { getOrderDetail, isPromotionOrder } from '@/service/order'
import type { OrderDetail } from '@/service/order'
import { newestRun } from '@/utils/newest-run'
import type { Row } from './modes'

export const keyOf = (row: Row) => (isRequest(row) ? row.saleNo : row.orderNo)

export const isPromotion = (row: Row) => !isRequest(row) && isPromotionOrder(row)

const read = (row: Row) =>
  isRequest(row) ? getAftersaleDetail(row.saleNo) : getOrderDetail(row.orderNo)

/** The loaded rows. They are replaced and never changed, so they need not be reactive. */
export function useRows() {
  const result = shallowRef<PageResult<Row>>()
  const list = computed(() => result.value?.list ?? [])
  const orders = computed(() => list.value.filter((row): row is OrderDetail => !isRequest(row)))
  const find = (key: string) => list.value.find((row) => keyOf(row) === key)
  const has = (key: string) => Boolean(find(key))
  const setList = (rows: Row[]) => (result.value = { ...result.value, list: rows })

  /** An order placed since the last page shifts the pages, which then overlap by a row. */
  function set(page?: PageResult<Row>) {
    const seen = new Set<string>()
    const isNew = (row: Row) => !seen.has(keyOf(row)) && seen.add(keyOf(row))
    result.value = page && { ...toRaw(page), list: toRaw(page.list).filter(isNew) }
  }

  const drop = (key: string) => setList(list.value.filter((row) => keyOf(row) !== key))

  /** Resolves with the new record if its state has changed. */
  async function refresh(key: string) {
    const row = find(key)
    if (!row) return
    const isNewest = newestRun(result, key)
    const fresh = await read(row)
    if (!isNewest() || !has(key)) return
    // A promotion order's own record lacks the child orders' part of its row.
    if (!isPromotion(row)) setList(list.value.map((one) => (keyOf(one) === key ? fresh : one)))
    return fresh.state === row.state ? undefined : fresh
  }

  return reactive({ result, list, orders, has, set, drop, refresh })
}
