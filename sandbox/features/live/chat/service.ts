/*
 * Connects the chat operations to HTTP. The path of a request names an operation, which is
 * answered with JSON, while `/events` turns the response into a lasting stream for a session that
 * `login` created. When the stream closes, its session is removed and the token stops working.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { Refusal } from '../../../gateway/call.ts'
import { json, toHandler } from '../../../http.ts'
import type { Reply, Request } from '../../../http.ts'
import { now } from '../../../world.ts'
import type { WithWorld, World } from '../../../world.ts'
import { operations } from './operations.ts'
import { endVisit, sessions } from './sessions.ts'

function answerOperation(world: World, { path, body }: Request): Reply {
  const name = path.slice(1) as keyof typeof operations
  // Looks at own keys only, so an inherited name such as `toString` is no operation.
  if (!Object.hasOwn(operations, name)) return { status: 404, body: '' }
  try {
    return json({ code: 0, data: operations[name](world, JSON.parse(body)), time: now(world) })
  } catch (error) {
    // A Refusal becomes an ordinary reply with its code; other errors go on to the caller.
    if (!(error instanceof Refusal)) throw error
    return json({ code: error.code, message: error.message, time: now(world) })
  }
}

function openStream(world: World, token: string, response: ServerResponse) {
  const session = sessions(world).get(token)
  // A session has one stream at a time: a second request with its token gets 401, like an unknown
  // token.
  if (!session || session.stream) return void response.writeHead(401).end()
  session.stream = response
  response.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-cache' })
  response.write(': open\n\n')
  response.on('close', () => {
    sessions(world).delete(token)
    // Works after `disconnect` too, which clears the stream and the group but leaves `joinedAt`.
    endVisit(world, session)
  })
}

/** The chat service of the live rooms: requests by POST, and pushes as server-sent events. */
export function serveChat(withWorld: WithWorld) {
  const serveOperation = toHandler((request) =>
    withWorld((world) => answerOperation(world, request)),
  )
  return (request: IncomingMessage, response: ServerResponse) => {
    const { pathname, searchParams } = new URL(request.url!, 'http://sandbox')
    if (pathname !== '/events') return serveOperation(request, response)
    withWorld((world) => openStream(world, searchParams.get('session') ?? '', response))
  }
}
