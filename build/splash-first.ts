import type { Plugin } from 'vite'

const styles = /\s*<link rel="stylesheet"[^>]*>/g
const app = /\s*<div id="app">/

/** A browser draws nothing until it has the styles of the head: further down they let the splash show. */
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
