/*
 * Keeps one logged-in session with the chat service: requests go out through `call`, events come
 * in on a stream that belongs to the session. When the stream breaks, `reconnectAfter` logs in
 * again and restores the profile and the group before the client counts as ready. `login` must
 * come first, since `updateProfile` and `joinGroup` wait until the client is ready.
 */
import { request } from '../http'
import { sleep } from '../timers'
import type { ChatClient, ChatListeners, ChatProfile } from './types'

const serviceUrl = import.meta.env.VITE_LIVE_CHAT_URL
const requestTimeout = 10_000
const retryDelay = 1000
const longestRetryDelay = 30_000
/**
 * The negative code tells it from a refusal, whose code is positive: `persist` tries again after
 * this one.
 */
const noAnswer = { code: -1, message: 'the chat service did not answer' }

/** Sends by HTTP requests and receives by server-sent events. */
export function createWebChat(appId: number, listeners: ChatListeners): ChatClient {
  let user: { userID: string; userSig: string } | undefined
  let profile: ChatProfile | undefined
  let groupID: string | undefined
  let session = ''
  let stream: EventSource | undefined
  let retry: ReturnType<typeof setTimeout> | undefined
  let clockOffset = 0
  let isReady = false
  let isDestroyed = false

  async function call<Data>(operation: string, fields: object): Promise<Data> {
    if (isDestroyed) throw noAnswer
    const { status, text } = await request({
      url: `${serviceUrl}/${operation}`,
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ session, ...fields }),
      timeout: requestTimeout,
    })
    if (status !== 200 || isDestroyed) throw noAnswer
    const { code, message, data, time } = JSON.parse(text)
    // Taken before the code is checked, so a refusal sets the clock too.
    clockOffset = time - Date.now()
    if (code) throw { code, message }
    return data
  }

  /** For what the chat can't do without. Only a refusal ends it early. */
  async function persist<Result>(attempt: () => Promise<Result>): Promise<Result> {
    // Waits 1, 2, 4, 8 and 16 seconds, then 30 each time.
    for (let delay = retryDelay; ; delay = Math.min(2 * delay, longestRetryDelay)) {
      try {
        return await attempt()
      } catch (failure) {
        // A stream that fails to open rejects with an event, which has no code; the comparison is
        // then false and the attempt is repeated.
        if (isDestroyed || (failure as { code: number }).code > 0) throw failure
      }
      await sleep(delay)
    }
  }

  /** An answer counts only while its session lives: the next one knows nothing of it. */
  const persistOnline = (operation: string, fields: object) =>
    persist(async () => {
      while (!isReady && !isDestroyed) await sleep(retryDelay)
      const asked = session
      await call(operation, fields).finally(() => {
        // Throwing here replaces the answer, even a refusal, so `persist` asks again in the new
        // session.
        if (!isReady || session !== asked) throw noAnswer
      })
    })

  /** Logs in and resolves when the stream is open. */
  async function connect() {
    stream?.close()
    session = await call<string>('login', { appId, ...user })
    stream = new EventSource(`${serviceUrl}/events?session=${encodeURIComponent(session)}`)
    for (const name of ['messages', 'revoked', 'attributes'] as const) {
      stream.addEventListener(name, ({ data }) => listeners[name](JSON.parse(data)))
    }
    // A session ends with its stream, so the browser's own reconnection would not help.
    stream.addEventListener('error', function () {
      this.close()
    })
    // The executor's two parameters are named after the stream's handlers: opening resolves the
    // promise, an error rejects it.
    await new Promise((onopen, onerror) => Object.assign(stream!, { onopen, onerror }))
  }

  function onConnected() {
    isReady = true
    stream!.onerror = () => {
      isReady = false
      listeners.network('connecting')
      reconnectAfter(retryDelay)
    }
  }

  /** After a refused join the stream stays open until then: it may still bring the reason. */
  function reconnectAfter(delay: number) {
    if (isDestroyed) return
    retry = setTimeout(async () => {
      try {
        await connect()
        // Uses `call` directly: `persistOnline` would wait for `isReady`, which is set only after
        // these steps.
        if (profile) await call('profile', profile)
        if (groupID) await call('join', { groupID })
      } catch {
        return reconnectAfter(Math.min(2 * delay, longestRetryDelay))
      }
      onConnected()
      listeners.network('connected')
    }, delay)
  }

  return {
    async login(credentials) {
      user = credentials
      await persist(connect)
      onConnected()
      listeners.ready()
    },

    async updateProfile(changed) {
      await persistOnline('profile', changed)
      // Remembered only once accepted, so a reconnection never repeats a refused profile.
      profile = changed
    },

    async joinGroup(id) {
      await persistOnline('join', { groupID: id })
      groupID = id
    },

    isReady: () => isReady,
    // Tried once: a failure goes straight to the caller.
    send: (message) => call('send', { message }),
    serverTime: () => Date.now() + clockOffset,

    destroy() {
      // Clearing the timer doesn't stop an attempt under way; this flag makes its next `call`
      // throw.
      isDestroyed = true
      isReady = false
      clearTimeout(retry)
      stream?.close()
    },
  }
}
