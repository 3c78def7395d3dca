/*
 * Stands in for the browser's request object and passes each request to `respond`. An answer, a
 * timeout and an abort all finish in `end`, which publishes the result and notifies the caller.
 */
import type { HttpRequest } from '@/kit/http'
import { networkError } from './responses'
import type { RawAnswer } from './responses'

/** Replaces the browser's `XMLHttpRequest`, so that `kit/http` itself runs in the tests. */
export function installFakeXhr(respond: (request: HttpRequest) => Promise<RawAnswer>) {
  class FakeXhr {
    status = 0
    responseText = ''
    timeout = 0
    upload: { onprogress?(progress: { loaded: number; total: number }): void } = {}
    onloadend?: () => void

    private request: HttpRequest = { method: '', url: '' }
    private response?: RawAnswer
    private timer?: ReturnType<typeof setTimeout>
    private aborter = new AbortController()

    open(method: string, url: string) {
      // Creates the header table that `setRequestHeader` writes to, so `open` must come first.
      this.request = { method, url, headers: {} }
    }

    setRequestHeader(name: string, value: string) {
      this.request.headers![name] = value
    }

    getResponseHeader(name: string) {
      return this.response?.headers[name] ?? null
    }

    send(body: string | FormData | null) {
      // A timeout of 0 sets no timer, so a held answer can stay pending.
      if (this.timeout) this.timer = setTimeout(() => this.end(networkError), this.timeout)
      void respond({
        ...this.request,
        ...(body instanceof FormData ? { form: body } : { body: body ?? undefined }),
        timeout: this.timeout,
        signal: this.aborter.signal,
        // Progress arrives as a share of 1: 0.5 is reported as 0.5 loaded of 1.
        onProgress: (share) => this.upload.onprogress?.({ loaded: share, total: 1 }),
      }).then((response) => this.end(response))
    }

    abort() {
      this.aborter.abort()
      this.end(networkError)
    }

    private end(response: RawAnswer) {
      // The first ending wins: with a timeout of 5000, an answer at 6000 is dropped and the status
      // stays 0.
      if (this.response) return
      clearTimeout(this.timer)
      this.response = response
      this.status = response.status
      this.responseText = response.text
      // Comes last, because the listener may read the status and text at once.
      this.onloadend?.()
    }
  }

  Object.assign(globalThis, { XMLHttpRequest: FakeXhr })
}
