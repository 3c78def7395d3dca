/** Removes blanks, and in an anonymous room masks the middle of the name. */
export function handleHideNick(nick: unknown, isAnonymous: unknown): string {
  const characters = [...String(nick ?? '').replace(/\s/g, '')]
  const { length, 0: first } = characters
  if (!isAnonymous || length < 2) return characters.join('')
  if (length === 2) return `${first}*`
  return first + '*'.repeat(Math.min(length - 2, 3)) + characters.at(-1)
}
