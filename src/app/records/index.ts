import { appConfig } from './app'
import { packageRecord } from './package'
import { privacyRecord } from './privacy'
import { routes } from './routes'

/** A build writes them into app.json, for the shell that wraps the app for a phone. */
export const records = {
  app: appConfig,
  routes,
  package: packageRecord,
  privacy: privacyRecord,
}
