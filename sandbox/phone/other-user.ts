import { call } from './call.ts'

const userKey = 'myUserInfo'
const mark = 'sandbox-user'

/**
 * A link such as /?as=6022 opens the app as another user, or as nobody without an id.
 * That tab keeps its storage to itself, so the others stay who they are.
 */
export function switchUserFromQuery() {
  const uid = new URLSearchParams(location.search).get('as')
  if (uid === null) return
  if (sessionStorage.getItem(mark) !== uid) {
    const user = JSON.stringify(call('log-in', { uid }))
    Object.assign(sessionStorage, { ...localStorage, [userKey]: user, [mark]: uid })
  }
  Object.defineProperty(window, 'localStorage', { value: sessionStorage })
}
