/*
 * Answers requests for pictures, videos and documents, looking among the uploads before the
 * `pictures` folder. The file goes out as it is unless the query names an operation on it.
 * Complete answers are remembered, and each request then gets its byte range cut from one.
 */
import { existsSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { extname, join } from 'node:path'
import { findUpload } from './features/uploads/storage.ts'
import type { Reply, Request } from './http.ts'
import { processPicture } from './picture-process.ts'
import { applyRange } from './range.ts'
import { settings } from './settings.ts'

const types: Record<string, string> = {
  '.doc': 'application/octet-stream',
  '.docx': 'application/octet-stream',
  '.gif': 'image/gif',
  '.heic': 'image/heic',
  '.jpeg': 'image/jpeg',
  '.jpg': 'image/jpeg',
  '.m3u8': 'application/vnd.apple.mpegurl',
  '.m4s': 'video/iso.segment',
  '.mov': 'video/quicktime',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.ppt': 'application/octet-stream',
  '.pptx': 'application/octet-stream',
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
}

/**
 * Holds whole replies, before any range is applied, so one entry serves every range of a file.
 * Nothing removes entries, so a file changed on disk keeps its old answer as long as this map
 * lives.
 */
const answers = new Map<string, Reply>()

/** The address of a file in pictures/picture. */
export const picture = (name: string) => `${settings.VITE_IMAGE_HOST}/${name}`

export async function answerPicture({ path, query, headers }: Request): Promise<Reply> {
  const file = findUpload(path) ?? join(import.meta.dirname, 'pictures', path)
  // The extension decides: one that `types` lacks gets a 404 even if the file exists, and `.JPG`
  // counts as `.jpg`.
  const type = types[extname(file).toLowerCase()]
  if (!type || !existsSync(file)) return { status: 404, body: '' }

  const address = `${path}?${query}`
  const answer =
    answers.get(address) ??
    (await processPicture(file, query)) ??
    ({ headers: { 'content-type': type }, body: await readFile(file) } satisfies Reply)
  answers.set(address, answer)
  const shared = { 'access-control-allow-origin': '*', 'cache-control': 'max-age=604800' }
  return applyRange({ ...answer, headers: { ...answer.headers, ...shared } }, headers.range)
}
