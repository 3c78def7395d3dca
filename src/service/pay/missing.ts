/** An older link to the cashier spells out that a field is missing. */
export const missingAsEmpty = (text?: string) => (!text || text === 'undefined' ? '' : text)
