export const withoutBlanks = (text?: string) => String(text ?? '').replace(/\s/g, '')

export const nickOrDefault = (nick?: string) => withoutBlanks(nick) || 'QOV用户'

/** Counts whole characters, so that an emoji isn't cut in two. */
export function shorten(text: string, length: number) {
  const characters = [...text]
  return characters.length > length ? `${characters.slice(0, length).join('')}...` : text
}
