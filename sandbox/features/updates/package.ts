import type { IncomingMessage, ServerResponse } from 'node:http'
import { basename } from 'node:path'
import { setTimeout as sleep } from 'node:timers/promises'

const chunkSize = 256 * 1024
const chunkCount = 40

/** Sends an install package over four seconds, so that its progress can be seen and aborted. */
export async function servePackage({ url }: IncomingMessage, response: ServerResponse) {
  const chunk = Buffer.alloc(chunkSize)
  chunk.write(`${basename(url!, '.apk')}\n`)
  response.writeHead(200, {
    'content-type': 'application/octet-stream',
    'content-length': chunkSize * chunkCount,
  })
  for (let sent = 0; sent < chunkCount && !response.destroyed; sent++) {
    response.write(chunk)
    await sleep(100)
  }
  response.end()
}
