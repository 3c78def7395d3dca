import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expandRpx } from '../build/rpx.ts'
import { html, Html } from './html.ts'
import type { Reply } from './http.ts'

const readStyle = (path: string) =>
  new Html(expandRpx(readFileSync(join(import.meta.dirname, path), 'utf8')))

/** A whole document with the app's design tokens. The style sheet's path is below `sandbox`. */
export function htmlPage(title: string, styleSheet: string, content: Html): Reply {
  const page = html`<!doctype html>
    <html lang="zh-CN">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover" />
        <title>${title}</title>
        <link rel="icon" href="/logo-mark.svg" />
        <style>
          ${readStyle('../src/kit/style/tokens.css')}
          ${readStyle(styleSheet)}
        </style>
      </head>
      <body>
        ${content}
      </body>
    </html>`
  // The back key would show a payment that still waits, out of the browser's cache.
  const headers = { 'content-type': 'text/html', 'cache-control': 'no-store' }
  return { headers, body: page.text }
}
