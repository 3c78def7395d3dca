export const cents = (yuan: number | string) => Math.round(Number(yuan) * 100)

export const yuan = (amount: number) => amount / 100

export const sum = <Item>(items: Item[], valueOf: (item: Item) => number) =>
  items.reduce((total, item) => total + valueOf(item), 0)

/** Divides whole cents in proportion to the weights; the shares add up to the amount. */
export function divide(amount: number, weights: number[]): number[] {
  let amountLeft = amount
  let weightLeft = sum(weights, (weight) => weight)
  return weights.map((weight) => {
    const share = weightLeft ? Math.round((amountLeft * weight) / weightLeft) : 0
    amountLeft -= share
    weightLeft -= weight
    return share
  })
}
