/*
 * Offers the constant modules both as named namespaces and as one object with short keys, which
 * components receive as `$constants`.
 */
import * as CONSTANTS_CACHE from './cache'
import * as CONSTANTS_LOGEVENT from './log-event'
import * as CONSTANTS_ORDER from './order'
import * as CONSTANTS_PICKUP from './pickup'

export { CONSTANTS_CACHE, CONSTANTS_LOGEVENT, CONSTANTS_ORDER, CONSTANTS_PICKUP }

export const constants = {
  order: CONSTANTS_ORDER,
  cache: CONSTANTS_CACHE,
  pickup: CONSTANTS_PICKUP,
  logEvent: CONSTANTS_LOGEVENT,
}
