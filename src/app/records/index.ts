import { appConfig } from './app'
import { packageRecord } from './package'
import { privacyRecord } from './privacy'
import { routes } from './routes'

/** The build writes these records into app.json, for the native shell. */
export const records = {
  app: appConfig,
  routes,
  package: packageRecord,
  privacy: privacyRecord,
}
