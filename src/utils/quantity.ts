/** A quantity from a page's query; `undefined` unless it is a positive whole number. */
export function readQuantity(text?: string): number | undefined {
  const quantity = /^\d+$/.test(text ?? '') ? Number(text) : 0
  return quantity > 0 && Number.isSafeInteger(quantity) ? quantity : undefined
}
