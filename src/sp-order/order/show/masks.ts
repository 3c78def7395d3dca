/** Stars out the characters from `from` up to `to`; a negative `to` counts from the end. */
export function desensitization(text: string | undefined, from: number, to = Infinity) {
  const characters = [...String(text || '')]
  return characters.fill('*', from, to).join('') || '--'
}

export const maskName = (name?: string) => desensitization(name, 1)

export const maskMobile = (mobile?: string) => desensitization(mobile, 3, -4)

const marks = /[\\/*<>{}[\]^$!~`|?"':？“”‘’：【】、]/g

/** `addressDetail` names only the regions; the stars stand for the street. */
export const maskAddress = (addressDetail?: string) =>
  `${addressDetail?.replace(marks, '') || '--'}***`
