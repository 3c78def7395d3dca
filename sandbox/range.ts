/*
 * Cuts a complete reply down to the bytes that a Range header asks for, or answers 416 if it has
 * none of them.
 */
import type { Reply } from './http.ts'

/** Applies a Range header: phones play a video only from a server that supports ranges. */
export function applyRange(answer: Reply, range = ''): Reply {
  const headers = { ...answer.headers, 'accept-ranges': 'bytes' }
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? []
  // A missing or malformed range, a list of ranges and a bare `bytes=-` all get the whole body.
  if (!first && !last) return { ...answer, headers }

  const { length } = answer.body
  // `bytes=-100` asks for the last 100 bytes: of 798515, it starts at 798415.
  const start = first ? Number(first) : Math.max(0, length - Number(last))
  const end = first && last ? Math.min(Number(last), length - 1) : length - 1
  if (start > end) {
    return { status: 416, headers: { ...headers, 'content-range': `bytes */${length}` }, body: '' }
  }
  return {
    status: 206,
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${length}` },
    body: answer.body.slice(start, end + 1),
  }
}
