import type { Plugin } from 'vite'

const styles = /\s*<link rel="stylesheet"[^>]*>/g
const app = /\s*<div id="app">/

/** Moves the style sheets below the splash: in the head they would block its first paint. */
export function splashFirst(): Plugin {
  return {
    name: 'splash-first',
    transformIndexHtml: {
      order: 'post',
      handler(page) {
        const found = page.match(styles)?.join('') ?? ''
        return app.test(page) ? page.replace(styles, '').replace(app, `${found}$&`) : page
      },
    },
  }
}
