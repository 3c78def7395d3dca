import { config } from '@/framework/config'

/** Console output for developers. It may contain user data, so a production build prints nothing. */
export function debugLog(...values: unknown[]) {
  if (config.env !== 'prod') console.info(...values)
}
