import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Visit } from '../world.ts'
import { sections } from './features.ts'

const interval = 500

/** Looks at the world again and again, so it also sees one that was deleted from outside. */
export const streamChanges =
  (visit: Visit) => (_request: IncomingMessage, response: ServerResponse) => {
    const shown = new Map<string, string>()

    function sendChanges() {
      const changed = visit((world) =>
        [...sections]
          .map(([name, { show }]): [string, string] => [name, show(world).text])
          .filter(([name, markup]) => shown.get(name) !== markup),
      )
      if (changed.length) response.write(`data: ${JSON.stringify(changed)}\n\n`)
      for (const [name, markup] of changed) shown.set(name, markup)
    }

    response.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-cache' })
    const timer = setInterval(() => {
      try {
        sendChanges()
      } catch (error) {
        console.error('[sandbox]', error)
        response.end()
      }
    }, interval)
    response.on('close', () => clearInterval(timer))
  }
