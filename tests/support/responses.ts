/** A whole HTTP response, as opposed to the `data` of a successful result. */
export class RawAnswer {
  constructor(
    readonly status: number,
    readonly text: string,
    readonly headers: Record<string, string> = {},
  ) {}
}

/** For what the gateway's usual result cannot express. A body that is no text is sent as JSON. */
export const rawAnswer = (body: unknown, status = 200, headers?: Record<string, string>) =>
  new RawAnswer(status, typeof body === 'string' ? body : JSON.stringify(body), headers)

/** The back end refuses the request; the app shows `msg` in a toast. */
export const refusal = (msg = '', code = 500) => rawAnswer({ code, msg })

export const networkError = rawAnswer('', 0)

export const toResponse = (value: unknown) =>
  value instanceof RawAnswer ? value : rawAnswer({ code: 0, data: value ?? null })
