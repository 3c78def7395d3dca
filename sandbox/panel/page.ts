/*
 * Draws the panel as one HTML page with its styles inline. The sections come as empty boxes; the
 * panel's script, loaded by the page, fills them from the stream of changes.
 */
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { expandRpx } from '../../build/rpx.ts'
import { html, Html } from '../html.ts'
import type { Answer } from '../http.ts'
import { sections } from './sections.ts'

/**
 * Paths are relative to this folder. The rpx units are expanded here, because browsers don't know
 * them.
 */
const readStyle = async (path: string) =>
  new Html(expandRpx(await readFile(join(import.meta.dirname, path), 'utf8')))

/**
 * The style files are read again for each request, so an edit shows on the next reload. A
 * section's key becomes its element id, by which the script finds the box to fill.
 */
export async function showPage(): Promise<Answer> {
  const page = html`<!doctype html>
    <html lang="zh-CN">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>QOV沙盒</title>
        <link rel="icon" href="/logo-mark.svg" />
        <style>
          ${await readStyle('../../src/kit/style/tokens.css')}
          ${await readStyle('panel.css')}
        </style>
        <script type="module" src="/sandbox/panel/panel.ts"></script>
      </head>
      <body>
        <header>
          <h1>沙盒</h1>
          <a href="/" target="_blank">打开应用</a>
        </header>
        <main>
          ${Object.entries(sections).map(
            ([name, { title }]) => html`
              <section id="${name}">
                <h2>${title}</h2>
                <div></div>
              </section>
            `,
          )}
        </main>
      </body>
    </html>`
  return { headers: { 'content-type': 'text/html' }, body: page.text }
}
