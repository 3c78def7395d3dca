/**
 * Cuts bytes to whole KB, or to whole MB from 1,048,576 on.
 */
export function sizeText(bytes: number) {
  const kilobytes = bytes / 1024
  return kilobytes < 1024 ? `${Math.floor(kilobytes)}KB` : `${Math.floor(kilobytes / 1024)}MB`
}
