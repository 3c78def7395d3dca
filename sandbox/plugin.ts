/*
 * Wires the sandbox into Vite's development and preview servers. Requests pass `selectWorld` and
 * then go by URL prefix to one of the services, which are loaded once and shared until a file of
 * the sandbox changes. The start page also receives the phone's scripts, through Vite's HTML hook
 * in development and through a handler of its own in preview.
 */
import { readFileSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Connect, Plugin, PreviewServer, ViteDevServer } from 'vite'
import { toHandler } from './http.ts'
import { loadServices } from './load-services.ts'
import type { Services } from './services.ts'
import { worldFolder } from './settings.ts'
import { createWorldStores } from './worlds.ts'

type Server = ViteDevServer | PreviewServer

/**
 * Goes into the page as a classic inline script, so it runs before the module scripts, which wait
 * until the page is parsed.
 */
const touchEmulator = join(
  import.meta.dirname,
  '../node_modules/@vant/touch-emulator/dist/index.js',
)

/** Where the screen takes no touches, a mouse gives them, so that it can pull and turn things too. */
const addPhone = (page: string) =>
  page.replace(
    '<head>',
    (head) => `${head}
    <script>${readFileSync(touchEmulator, 'utf8')}</script>
    <script type="module" src="/sandbox/phone/host.ts"></script>`,
  )

function printAddresses(server: Server) {
  const printOwnUrls = server.printUrls
  server.printUrls = () => {
    printOwnUrls()
    const app = server.resolvedUrls?.local[0] ?? '/'
    const addresses = { App: '', 'Logged in': '?as=6022', Panel: 'sandbox', Pages: 'sandbox/pages' }
    const lines = Object.entries(addresses).map(([name, path]) => name.padEnd(11) + app + path)
    server.config.logger.info(['', ...lines].join('\n     '))
  }
}

/** Serves a simulated back end and phone beside the app, in development and in preview. */
export function sandbox(): Plugin {
  const { selectWorld, withWorld } = createWorldStores(worldFolder)
  // Holds the promise rather than its result, so requests that arrive during loading share one
  // load.
  let services: Promise<Services> | undefined

  function addServices(server: Server) {
    const env = server.config.env as ImportMetaEnv
    const load = () => (services ??= loadServices(env, withWorld))
    // Looks the service up at each request, so a reload takes effect without registering the
    // routes again. A failed load reaches `next` as an error.
    const serve =
      (name: keyof Services): Connect.NextHandleFunction =>
      (request, response, next) =>
        void load()
          .then<unknown>((loaded) => loaded[name](request, response))
          .catch(next)

    // Order matters: Connect matches by prefix, so `/sandbox` would also catch packages and
    // changes if it came before them. Connect strips the prefix too, so a service sees paths
    // relative to its own root.
    server.middlewares
      .use(selectWorld)
      .use(env.VITE_BASE_URL, serve('gateway'))
      .use(env.VITE_LOG_URL, serve('log'))
      .use(env.VITE_LIVE_CHAT_URL, serve('chat'))
      .use(env.VITE_IMAGE_DOMAIN, serve('pictures'))
      .use(env.VITE_UPLOAD_URL, serve('upload'))
      .use(env.VITE_WEB_SITE, serve('web'))
      .use('/sandbox/packages', serve('appPackage'))
      .use('/sandbox/changes', serve('panelChanges'))
      .use('/sandbox', serve('panel'))

    // Loading ahead keeps the first request quick.
    server.httpServer?.once('listening', () => void load().catch(console.error))
    printAddresses(server)
  }

  return {
    name: 'sandbox',
    apply: 'serve',
    transformIndexHtml: addPhone,

    configureServer(server) {
      addServices(server)
      // Only forgets the services; the next request loads them again.
      server.watcher.on('all', (_event, file) => {
        if (file.startsWith(import.meta.dirname)) services = undefined
      })
    },

    configurePreviewServer(server) {
      addServices(server)
      const file = join(server.config.build.outDir, 'index.html')
      const serveStartPage = toHandler(async () => ({
        headers: { 'content-type': 'text/html' },
        body: addPhone(await readFile(file, 'utf8')),
      }))
      // Matches `/` and `/?as=6022`, but no asset path. Preview serves the built files without
      // running `transformIndexHtml`, so the scripts are added here.
      server.middlewares.use((request, response, next) =>
        /^\/(\?|$)/.test(request.url!) ? void serveStartPage(request, response) : next(),
      )
    },
  }
}
