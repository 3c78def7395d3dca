import type { CartLine } from '@/service/cart'

/** Only whole cents add up exactly. */
const inCents = (yuan: number) => Math.round(yuan * 100)

const costOf = ({ price, nums }: { price: number; nums: number }) => inCents(price) * nums

/** What the lines cost, with what is taken along, in yuan with two decimals. */
export function totalOf(lines: CartLine[]): string {
  const goods = lines.flatMap((line) => [line, ...(line.promotionGoods ?? [])])
  return (goods.reduce((sum, one) => sum + costOf(one), 0) / 100).toFixed(2)
}

/** Other goods may be taken along only when the line costs enough by itself. */
export const missesExchange = ({ price, nums, promotionActivityVo }: CartLine) =>
  costOf({ price, nums }) < inCents(promotionActivityVo?.payAmount ?? 0)
