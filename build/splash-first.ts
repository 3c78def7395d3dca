import type { Plugin } from 'vite'

const styles = /\s*<link rel="stylesheet"[^>]*>/g
const app = /\s*<div id="app">/
const addLink = 'document.head.appendChild(link)'

/** Moves the style sheets below the splash: in the head they would block its first paint. */
export function splashFirst(): Plugin {
  return {
    name: 'splash-first',

    // Vite adds a page's style sheets to the head, where they would lose against those in the body.
    renderChunk(code, { moduleIds }) {
      if (!moduleIds.some((id) => id.includes('vite/preload-helper'))) return
      if (!code.includes(addLink)) this.error(`The preload helper no longer calls ${addLink}`)
      return code.replace(addLink, 'document.body.appendChild(link)')
    },

    transformIndexHtml: {
      order: 'post',
      handler(page) {
        const found = page.match(styles)?.join('') ?? ''
        return app.test(page) ? page.replace(styles, '').replace(app, `${found}$&`) : page
      },
    },
  }
}
