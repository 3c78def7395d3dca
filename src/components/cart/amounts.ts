import type { CartLine } from '@/service/cart'
import { readAmount, toCents, toYuan } from '@/utils/amount'
import type { RawAmount } from '@/utils/amount'

const centsOf = ({ price, nums }: { price: RawAmount; nums: number }) => toCents(price) * nums

/** The total of the lines and their picks, in yuan with two decimals. */
export function totalOf(lines: CartLine[]): string {
  const goods = lines.flatMap((line) => [line, ...(line.promotionGoods ?? [])])
  return toYuan(goods.reduce((sum, one) => sum + centsOf(one), 0)).toFixed(2)
}

/** What the line must cost before exchange goods can be added to it. */
export const exchangeThreshold = (line: CartLine) => readAmount(line.promotionActivityVo?.payAmount)

/** Whether the line, without its picks, is below its threshold. */
export const missesExchange = (line: CartLine) => centsOf(line) < toCents(exchangeThreshold(line))
