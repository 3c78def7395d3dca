/*
 * Gathers the handlers of the simulated servers in one object, whose keys are the names that the
 * plugin routes to. Handlers that work on a world get it through `withWorld`; pictures and app
 * packages do without.
 */
import { serveChat } from './features/live/chat/service.ts'
import { answerLog } from './features/log/records.ts'
import { servePackage } from './features/updates/package.ts'
import { takeUpload } from './features/uploads/storage.ts'
import { answerGateway } from './gateway/index.ts'
import { toHandler } from './http.ts'
import type { Reply, Request } from './http.ts'
import { streamChanges } from './panel/changes.ts'
import { answerPanel } from './panel/index.ts'
import { answerPicture } from './pictures.ts'
import { settings } from './settings.ts'
import { answerWeb } from './web/index.ts'
import type { WithWorld, World } from './world.ts'

export type Services = ReturnType<typeof createServices>

/** One HTTP handler for each server that the app talks to, and two for the panel. */
export function createServices(env: ImportMetaEnv, withWorld: WithWorld) {
  // Fills the shared object in place, because other modules have already imported it. They must
  // read it while answering, since it is still empty when they are first loaded.
  Object.assign(settings, env)

  // Suits answers that return their reply directly, not as a promise.
  const inWorld = (answer: (world: World, request: Request) => Reply) =>
    toHandler((request) => withWorld((world) => answer(world, request)))

  return {
    gateway: inWorld(answerGateway),
    log: inWorld(answerLog),
    chat: serveChat(withWorld),
    pictures: toHandler(answerPicture),
    upload: takeUpload(withWorld),
    web: inWorld(answerWeb),
    appPackage: servePackage,
    panel: toHandler(answerPanel(withWorld)),
    panelChanges: streamChanges(withWorld),
  }
}
