/*
 * Streams to a connected panel the sections whose markup differs from what that connection was
 * last sent, as server-sent events holding a JSON array of name and markup pairs.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { WithWorld } from '../world.ts'
import { sections } from './features.ts'

const interval = 500

/** Streams the panel's changed sections. It polls, so that it also notices a deleted world file. */
export const streamChanges =
  (withWorld: WithWorld) => (_request: IncomingMessage, response: ServerResponse) => {
    // Belongs to one connection, so a newly opened panel gets all the sections on its first tick.
    const shown = new Map<string, string>()

    function sendChanges() {
      const changed = withWorld((world) =>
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
        // Ending the response brings on its close event, which stops the timer; the browser's
        // EventSource then reconnects by itself.
        response.end()
      }
    }, interval)
    response.on('close', () => clearInterval(timer))
  }
