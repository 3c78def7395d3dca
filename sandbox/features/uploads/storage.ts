import { randomUUID } from 'node:crypto'
import { createReadStream, createWriteStream, existsSync } from 'node:fs'
import { mkdir, open, rm } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { dirname, join } from 'node:path'
import { pipeline } from 'node:stream/promises'
import { worldFolder } from '../../settings.ts'
import { table } from '../../world.ts'
import type { WithWorld } from '../../world.ts'

const folder = join(worldFolder, 'uploads')

/** The form's text fields and the file's headers fit within this many bytes. */
const headLength = 16_384

/** The file path that each unused upload token may write. */
export const uploadTokens = table('uploadTokens', (): Record<string, string> => ({}))

/** Finds an uploaded file by its URL path. */
export function findUpload(path: string): string | undefined {
  const file = join(folder, path)
  return existsSync(file) ? file : undefined
}

interface Form {
  path?: string
  start: number
  end: number
}

/** Streams the upload to disk, because a video may be half a gigabyte. */
export const takeUpload =
  (withWorld: WithWorld) => async (request: IncomingMessage, response: ServerResponse) => {
    const received = join(folder, `${randomUUID()}.part`)
    const answer = (status: number, body: object) =>
      response.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(body))
    try {
      await mkdir(folder, { recursive: true })
      await pipeline(request, createWriteStream(received))
      const { path, start, end } = await readForm(received, request.headers['content-type'])
      const token = request.headers.authorization?.replace('UpToken ', '') ?? ''
      if (!path || withWorld((world) => uploadTokens(world)[token]) !== path) {
        return answer(401, { error: 'bad token' })
      }
      if (end < start) return answer(400, { error: 'empty file' })

      const file = join(folder, 'picture', path)
      await mkdir(dirname(file), { recursive: true })
      await pipeline(createReadStream(received, { start, end }), createWriteStream(file))
      withWorld((world) => delete uploadTokens(world)[token])
      answer(200, { key: path })
    } catch (error) {
      console.error('[sandbox] an upload has failed', error)
      answer(500, { error: 'upload failed' })
    } finally {
      await rm(received, { force: true })
    }
  }

/** Reads the target path and the byte range of the file, which is the form's last part. */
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
