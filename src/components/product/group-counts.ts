import type { GroupBuy } from '@/service/product'

/** The members of a group-buy, with the shop's own among them, and how many are missing. */
export function groupCounts({ realNum, shamNum, groupNum }: GroupBuy) {
  const joined = (Number(realNum) || 0) + (Number(shamNum) || 0)
  const size = Number(groupNum) || 0
  return { joined, size, missing: size - joined }
}
