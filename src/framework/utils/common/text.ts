/** The characters of a text, none of them cut in half. */
export const $unicodeSplit = (text: string): string[] => [...text]

export const $encodeChineseChar = (text: string): string => encodeURIComponent(text)

/** A text that is no valid escape stays as it is. */
export function $decodeChineseChar(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
