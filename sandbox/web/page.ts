import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expandRpx } from '../../build/rpx.ts'
import { html, Html } from '../html.ts'
import type { Answer } from '../http.ts'

const readStyle = (path: string) =>
  new Html(expandRpx(readFileSync(join(import.meta.dirname, path), 'utf8')))

export function webPage(title: string, content: Html): Answer {
  const page = html`<!doctype html>
    <html lang="zh-CN">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover" />
        <title>${title}</title>
        <link rel="icon" href="/logo-mark.svg" />
        <style>
          ${readStyle('../../src/kit/style/tokens.css')}
          ${readStyle('page.css')}
        </style>
      </head>
      <body>
        ${content}
      </body>
    </html>`
  return { headers: { 'content-type': 'text/html' }, body: page.text }
}
