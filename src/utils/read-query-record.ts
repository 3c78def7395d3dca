import { $decodeChineseChar } from '@/framework/utils/common'

/** The record that a query field holds as encoded JSON; empty when it is missing or unreadable. */
export function readQueryRecord<Fields>(text = ''): Partial<Fields> {
  try {
    return { ...JSON.parse($decodeChineseChar(text)) }
  } catch {
    return {}
  }
}
