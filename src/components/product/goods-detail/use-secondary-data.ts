import { reactive } from 'vue'
import { afterPaint, sleep } from '@/kit/timers'
import type { ProductDetail, ProductId } from '@/service/product'
import { debugLog } from '@/utils/debug-log'
import { newestRun } from '@/utils/newest-run'
import type { SecondaryData, SecondaryRequests } from './secondary'

/** These have reserved space. The other fields are applied together, so the layout shifts once. */
const immediateFields = ['skuInfo', 'couponList', 'goodsLabelResponses']
const batchTimeout = 1000

/** What the page loads besides the product itself. Each request may fail without harming the rest. */
export function useSecondaryData(
  productId: () => ProductId,
  product: () => ProductDetail | undefined,
) {
  const state = reactive({ data: {} as SecondaryData, isReady: false, load })

  async function load(requests: SecondaryRequests) {
    await afterPaint() // twenty requests would delay the product's first paint on a slow phone
    let batch: (() => void)[] | undefined = []
    const pending = Object.entries(requests).map(async ([field, request]) => {
      const isNewest = newestRun(state, field)
      const value = await request(productId(), product()!).catch((error) => {
        debugLog(`product: no ${field}`, error)
        return state.data[field as keyof SecondaryData] ?? null
      })
      const apply = () => {
        if (value !== undefined && isNewest()) Object.assign(state.data, { [field]: value })
      }
      if (batch && !immediateFields.includes(field)) batch.push(apply)
      else apply()
    })
    await Promise.race([Promise.all(pending), sleep(batchTimeout)])
    batch.forEach((apply) => apply())
    batch = undefined
    state.isReady = true
  }

  return state
}
