import { readAmount } from '@/utils/amount'
import type { RawAmount } from '@/utils/amount'

/** Whether a price is the lowest of several, and so gets a "起". */
export function isPriceRange(lowest: RawAmount, highest: RawAmount) {
  const max = readAmount(highest)
  return !!max && max !== readAmount(lowest)
}
