/*
 * Answers one request to the gateway: it finds the route, ticks the clock, checks the signature,
 * builds the call and runs the handler. A Refusal from the last three steps becomes a result with
 * its own code, while the HTTP status keeps its default. An unknown route gets a 404 before any of
 * them.
 */
import type { ApiResult } from '@/framework/hooks'
import { clockTick } from '../events.ts'
import { accountOfToken } from '../features/account/accounts.ts'
import type { Account } from '../features/account/accounts.ts'
import { json } from '../http.ts'
import type { Reply, Request } from '../http.ts'
import { now } from '../world.ts'
import type { World } from '../world.ts'
import { Refusal } from './call.ts'
import type { Call } from './call.ts'
import { encrypt } from './encryption.ts'
import { endpointGroups } from './endpoints.ts'
import { readFields } from './fields.ts'
import { createRouter } from './router.ts'
import { checkSignature } from './signature.ts'

/** The app reads the agreements before the user has accepted them, so it sends no device data. */
const unsignedPath = '/pym-common/api/open/agreement/detail'

const loginExpired = 500101

/**
 * Built once on import, so a duplicate route fails at the start and not on a request.
 */
const findRoute = createRouter(endpointGroups)

export function answerGateway(world: World, request: Request): Reply {
  const route = `${request.method} ${request.path}`
  const match = findRoute(route)
  if (!match) {
    console.warn(`[sandbox] nobody answers ${route}`)
    const error = `沙盒没有接口 ${route}`
    return json({ status: 404, error, timestamp: now(world) }, { status: 404 })
  }

  clockTick.emit(world, now(world))
  const outcome = toResult(() => {
    // Checked inside toResult, so that a bad signature is answered like other refusals.
    if (request.path !== unsignedPath) checkSignature(request.headers)
    return match.handler(readCall(world, request, match.params))
  })
  const result = { ...outcome, success: outcome.code === 0, timestamp: now(world) }
  if (request.headers['x-response-encrypt'] !== 'true') return json(result)
  // Only the data is encrypted; code and message stay readable.
  return json({ ...result, data: encrypt(result.data) }, { headers: { 'X-Encrypt': '1' } })
}

function toResult(run: () => unknown): ApiResult {
  try {
    return { code: 0, data: run() ?? null }
  } catch (error) {
    if (error instanceof Refusal) return { code: error.code, data: null, msg: error.message }
    // Other errors are left to the caller, so a bug isn't passed off as a refusal.
    throw error
  }
}

function readCall(world: World, request: Request, params: object): Call<unknown> {
  const visitor = accountOfToken(world, String(request.headers['x-client-ticket']))
  // Refuses before the handler runs, even if that handler never looks at the account.
  if (request.path.includes('/api/auth')) requireLogin(visitor)
  return {
    fields: { ...readFields(request), ...params },
    world,
    now: now(world),
    origin: `http://${request.headers.host}`,
    visitor,
    // A getter, so that a handler on an open path can run without a login and is refused only when
    // it reads the account.
    get account() {
      return requireLogin(visitor)
    },
  }
}

function requireLogin(visitor?: Account): Account {
  if (!visitor) throw new Refusal('登录已过期', loginExpired)
  return visitor
}
