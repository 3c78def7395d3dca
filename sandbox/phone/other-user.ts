import { call } from './call.ts'

const userKey = 'myUserInfo'
const mark = 'sandbox-user'
const reminderKeys = ['qov-cache-check-aftersale', 'qov-cache-check-pickup']
const never = String(Number.MAX_SAFE_INTEGER)

/**
 * A link such as /?as=6022 opens the app as another user, or as nobody without an id.
 * That tab keeps its storage to itself, so the others stay who they are.
 */
export function switchUserFromQuery() {
  const query = new URLSearchParams(location.search)
  const uid = query.get('as')
  if (uid === null) return
  if (sessionStorage.getItem(mark) !== uid) {
    const user = JSON.stringify(call('log-in', { uid }))
    Object.assign(sessionStorage, { ...localStorage, [userKey]: user, [mark]: uid })
  }
  Object.defineProperty(window, 'localStorage', { value: sessionStorage })
  if (uid) allowReminders(query.has('reminders'))
}

/** Such a link is meant to show one page, so the launch reminders stay away unless it asks for them. */
function allowReminders(isAllowed: boolean) {
  for (const key of reminderKeys) {
    if (!isAllowed) sessionStorage.setItem(key, never)
    else if (sessionStorage.getItem(key) === never) sessionStorage.removeItem(key)
  }
}
