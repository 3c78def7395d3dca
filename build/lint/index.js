/*
 * Gathers the project's own lint rules into one ESLint plugin.
 */
import eventHandlers from './event-handlers.js'
import knownMixins from './known-mixins.js'
import sharedCode from './shared-code.js'

export default {
  rules: {
    'event-handlers': eventHandlers,
    'known-mixins': knownMixins,
    'shared-code': sharedCode,
  },
}
