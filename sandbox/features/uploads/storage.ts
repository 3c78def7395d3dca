import { randomUUID } from 'node:crypto'
import { createReadStream, createWriteStream, existsSync } from 'node:fs'
import { mkdir, open, rm } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { dirname, join } from 'node:path'
import { pipeline } from 'node:stream/promises'
import { worldFolder } from '../../settings.ts'
import { table } from '../../world.ts'
import type { Visit } from '../../world.ts'

const folder = join(worldFolder, 'uploads')

/** Where the form's fields end and the file begins lies within this. */
const headLength = 16_384

/** Paths that may still be written, by their tokens. */
export const openUploads = table('openUploads', (): Record<string, string> => ({}))

/** What users have sent, by the path in its address. */
export function findUpload(path: string): string | undefined {
  const file = join(folder, path)
  return existsSync(file) ? file : undefined
}

interface Form {
  path?: string
  start: number
  end: number
}

/** A film may be as big as half a gigabyte: it goes through the disk, not through the memory. */
export const takeUpload =
  (visit: Visit) => async (request: IncomingMessage, response: ServerResponse) => {
    const received = join(folder, `${randomUUID()}.part`)
    const answer = (status: number, body: object) =>
      response.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(body))
    try {
      await mkdir(folder, { recursive: true })
      await pipeline(request, createWriteStream(received))
      const { path, start, end } = await readForm(received, request.headers['content-type'])
      const token = request.headers.authorization?.replace('UpToken ', '') ?? ''
      if (!path || visit((world) => openUploads(world)[token]) !== path) {
        return answer(401, { error: 'bad token' })
      }
      if (end < start) return answer(400, { error: 'empty file' })

      const file = join(folder, 'picture', path)
      await mkdir(dirname(file), { recursive: true })
      await pipeline(createReadStream(received, { start, end }), createWriteStream(file))
      visit((world) => delete openUploads(world)[token])
      answer(200, { key: path })
    } catch (error) {
      console.error('[sandbox] an upload has failed', error)
      answer(500, { error: 'upload failed' })
    } finally {
      await rm(received, { force: true })
    }
  }

/** The file is the last part of the form. */
async function readForm(received: string, contentType = ''): Promise<Form> {
  const handle = await open(received)
  try {
    const { size } = await handle.stat()
    const { buffer, bytesRead } = await handle.read(Buffer.alloc(headLength), 0, headLength, 0)
    const head = buffer.toString('latin1', 0, bytesRead)
    const boundary = contentType.split('boundary=')[1] ?? ''
    const fileHead = /name="file"[^]*?\r\n\r\n/.exec(head)
    return {
      path: /name="key"\r\n\r\n(.*)\r\n/.exec(head)?.[1],
      start: fileHead ? fileHead.index + fileHead[0].length : size,
      end: size - `\r\n--${boundary}--\r\n`.length - 1,
    }
  } finally {
    await handle.close()
  }
}
