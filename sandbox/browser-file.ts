import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { transformWithOxc } from 'vite'
import type { Reply } from './http.ts'

/** Serves a script or style sheet of the panel or the phone; types are stripped from scripts. */
export async function browserFile(path: string): Promise<Reply> {
  const file = join(import.meta.dirname, path)
  const text = await readFile(file, 'utf8')
  return path.endsWith('.ts')
    ? {
        headers: { 'content-type': 'text/javascript' },
        body: (await transformWithOxc(text, file)).code,
      }
    : { headers: { 'content-type': 'text/css' }, body: text }
}
