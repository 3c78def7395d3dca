import type { CartLine } from '@/service/cart'

/** Only whole cents add up exactly. */
const inCents = (yuan: number) => Math.round(yuan * 100)

const costOf = ({ price, nums }: { price: number; nums: number }) => inCents(price) * nums

/** The total of the lines and their picks, in yuan with two decimals. */
export function totalOf(lines: CartLine[]): string {
  const goods = lines.flatMap((line) => [line, ...(line.promotionGoods ?? [])])
  return (goods.reduce((sum, one) => sum + costOf(one), 0) / 100).toFixed(2)
}

/** Whether the line, without its picks, is below the threshold for exchange goods. */
export const missesExchange = ({ price, nums, promotionActivityVo }: CartLine) =>
  costOf({ price, nums }) < inCents(promotionActivityVo?.payAmount ?? 0)
