/** Splits a string into characters without breaking surrogate pairs. */
export const $unicodeSplit = (text: string): string[] => [...text]

export const $encodeChineseChar = (text: string): string => encodeURIComponent(text)

/** Returns the input unchanged when it is not valid percent-encoding. */
export function $decodeChineseChar(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
