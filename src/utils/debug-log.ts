import { config } from '@/framework/config'

/** Console output for developers. It may contain user data, so a production build prints nothing. */
export function debugLog(...values: unknown[]) {
  if (config.env !== 'prod') console.info(...values)
}

/** Prints why something failed. A failed request rejects with its response, which production omits. */
export function logFailure(message: string, failure: unknown, ...details: unknown[]) {
  const isPrintable = config.env !== 'prod' || failure instanceof Error
  console.error(message, isPrintable ? failure : '', ...details)
}
