import { computed, reactive, shallowRef, toRaw } from 'vue'
import type { PageResult } from '@/framework/page-result'
import { getOrderDetail } from '@/service/order'
import type { OrderDetail } from '@/service/order'
import { newestRun } from '@/utils/newest-run'

/** The loaded orders. Rows are replaced and never changed, so they need not be reactive. */
export function useRows() {
  const result = shallowRef<PageResult<OrderDetail>>()
  const list = computed(() => result.value?.list ?? [])
  const has = (orderNo?: string) => list.value.some((row) => row.orderNo === orderNo)
  const setList = (rows: OrderDetail[]) => (result.value = { ...result.value, list: rows })

  /** An order placed since the last page shifts the pages, which then overlap by a row. */
  function set(page?: PageResult<OrderDetail>) {
    const seen = new Set<string>()
    const isNew = ({ orderNo }: OrderDetail) => !seen.has(orderNo) && seen.add(orderNo)
    result.value = page && { ...toRaw(page), list: toRaw(page.list).filter(isNew) }
  }

  const drop = (orderNo: string) => setList(list.value.filter((row) => row.orderNo !== orderNo))

  async function refresh(orderNo: string) {
    const isNewest = newestRun(result, orderNo)
    const order = await getOrderDetail(orderNo)
    if (isNewest() && has(orderNo))
      setList(list.value.map((row) => (row.orderNo === orderNo ? order : row)))
  }

  return reactive({ result, list, has, set, drop, refresh })
}
