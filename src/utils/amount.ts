/** An amount in yuan as the back end or a query may give it: 12.5, "12.50", null or nothing. */
export type RawAmount = number | string | null | undefined

/** The amount as a number; `undefined` when it is missing or no number. 0 is an amount. */
export function readAmount(amount: RawAmount): number | undefined {
  const isBlank = amount == null || (typeof amount === 'string' && !amount.trim())
  return isBlank || !Number.isFinite(Number(amount)) ? undefined : Number(amount)
}

/** Sums are made in whole cents, where 0.1 + 0.2 is exact. A missing amount counts 0. */
export const toCents = (amount: RawAmount) =>
  Math.round(Number(((readAmount(amount) ?? 0) * 100).toFixed(4)))

export const toYuan = (cents: number) => cents / 100

/** The price of one item of a line; `undefined` when the line has no total or no quantity. */
export function unitPrice(total: RawAmount, quantity: number): number | undefined {
  const amount = readAmount(total)
  return amount === undefined || !quantity ? undefined : amount / quantity
}

/** With two decimals: "12.50". */
export const formatAmount = (amount: RawAmount) => toYuan(toCents(amount)).toFixed(2)
