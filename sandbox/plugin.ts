import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Connect, Plugin } from 'vite'
import { answerGateway } from './gateway/index.ts'
import { answering } from './http.ts'
import type { Answer, Request } from './http.ts'
import { answerLog } from './log.ts'
import { streamChanges } from './panel/changes.ts'
import { answerPanel } from './panel/index.ts'
import { answerPicture } from './pictures.ts'
import { settings, worldFolder } from './settings.ts'
import { takeUpload } from './uploads.ts'
import { answerWeb } from './web/index.ts'
import type { World } from './world.ts'
import { keepWorlds } from './worlds.ts'

const addPhone = (page: string) =>
  page.replace('<head>', '$&<script type="module" src="/sandbox/phone/host.ts"></script>')

/** The world around the app, for whoever runs it without one. */
export function sandbox(): Plugin {
  const { selectWorld, visit } = keepWorlds(worldFolder)

  const inWorld = (answer: (world: World, request: Request) => Answer) =>
    answering((request) => visit((world) => answer(world, request)))

  function addServices({ middlewares }: { middlewares: Connect.Server }) {
    middlewares
      .use(selectWorld)
      .use(settings.VITE_BASE_URL, inWorld(answerGateway))
      .use(settings.VITE_LOG_URL, inWorld(answerLog))
      .use(settings.VITE_IMAGE_DOMAIN, answering(answerPicture))
      .use(settings.VITE_UPLOAD_URL, takeUpload(visit))
      .use(settings.VITE_WEB_SITE, inWorld(answerWeb))
      .use('/sandbox/changes', streamChanges(visit))
      .use('/sandbox', answering(answerPanel(visit)))
  }

  return {
    name: 'sandbox',
    apply: 'serve',
    configResolved: ({ env }) => void Object.assign(settings, env),
    configureServer: addServices,
    transformIndexHtml: addPhone,

    configurePreviewServer(server) {
      addServices(server)
      const file = join(server.config.build.outDir, 'index.html')
      const answerStart = answering(async () => ({
        headers: { 'content-type': 'text/html' },
        body: addPhone(await readFile(file, 'utf8')),
      }))
      server.middlewares.use((request, response, next) =>
        /^\/(\?|$)/.test(request.url!) ? void answerStart(request, response) : next(),
      )
    },
  }
}
