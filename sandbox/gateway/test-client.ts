/*
 * Calls the gateway directly, without a server, and keeps the token of the last login for the
 * requests that follow. On import it copies the test environment into the shared settings, which
 * the gateway needs for its secrets and keys.
 */
import { getHeaders } from '@/framework/headers'
import type { ApiResult } from '@/framework/hooks'
import { settings } from '../settings.ts'
import type { World } from '../world.ts'
import { answerGateway } from './index.ts'

Object.assign(settings, import.meta.env)

/** A gateway client for tests, with a fresh world. It signs requests with the app's own code. */
export function createClient() {
  const world: World = {}
  let token = ''

  function send(route: string, fields: object = {}, headers: Record<string, string> = {}) {
    const [method = '', path = ''] = route.split(' ')
    // The caller's headers come last, so a test can replace any of the defaults.
    const sent = {
      ...getHeaders(),
      'X-CLIENT-TICKET': token,
      source: 'APP',
      appid: '',
      'content-type': 'application/json',
      ...headers,
    }
    // Node delivers header names in lower case and the gateway looks them up that way, so the
    // client converts them.
    const { status, body, ...answer } = answerGateway(world, {
      method,
      path,
      query: '',
      headers: Object.fromEntries(
        Object.entries(sent).map(([name, value]) => [name.toLowerCase(), value]),
      ),
      body: JSON.stringify(fields),
    })
    // The status is undefined unless the gateway sets one, as it does for an unknown route.
    return { status, headers: answer.headers, ...(JSON.parse(String(body)) as ApiResult) }
  }

  return {
    world,
    send,
    logIn(mobile = '10000006021') {
      const { data } = send('POST /pym-user/api/login/password', { mobile, password: 'qov123456' })
      token = (data as { token: string }).token
    },
  }
}
