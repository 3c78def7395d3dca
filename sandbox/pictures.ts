import { readFile } from 'node:fs/promises'
import { extname, join } from 'node:path'
import type { Answer, Request } from './http.ts'
import { settings } from './settings.ts'

const types: Record<string, string> = {
  '.jpg': 'image/jpeg',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.webp': 'image/webp',
}

/** The address of a file in pictures/picture. */
export const picture = (name: string) => `${settings.VITE_IMAGE_HOST}/${name}`

export async function answerPicture({ path }: Request): Promise<Answer> {
  try {
    return {
      headers: { 'content-type': types[extname(path)]!, 'cache-control': 'max-age=3600' },
      body: await readFile(join(import.meta.dirname, 'pictures', path)),
    }
  } catch {
    return { status: 404, body: '' }
  }
}
