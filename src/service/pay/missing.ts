/** Older links to the cashier contain the literal text "undefined" for a missing field. */
export const missingAsEmpty = (text?: string) => (!text || text === 'undefined' ? '' : text)
