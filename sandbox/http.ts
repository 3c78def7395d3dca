/*
 * Stands between Node's HTTP streams and functions that take a plain Request and return a Reply.
 * The body is read completely before the answer function runs.
 */
import type { IncomingHttpHeaders, IncomingMessage, ServerResponse } from 'node:http'
import { text } from 'node:stream/consumers'

export interface Request {
  method: string
  path: string
  query: string
  headers: IncomingHttpHeaders
  body: string
}

export interface Reply {
  status?: number
  headers?: Record<string, string>
  body: string | Buffer
}

export const json = (value: unknown, options: Omit<Reply, 'body'> = {}): Reply => ({
  ...options,
  headers: { 'content-type': 'application/json', ...options.headers },
  body: JSON.stringify(value),
})

async function readRequest(request: IncomingMessage): Promise<Request> {
  // The base is there only because URL can't parse a bare path; slice drops the question mark.
  const { pathname, search } = new URL(request.url!, 'http://sandbox')
  return {
    method: request.method!,
    path: pathname,
    query: search.slice(1),
    headers: request.headers,
    body: await text(request),
  }
}

function failed(error: Error): Reply {
  console.error('[sandbox]', error)
  return json({ status: 500, error: error.message }, { status: 500 })
}

export const toHandler =
  (answer: (request: Request) => Reply | Promise<Reply>) =>
  async (request: IncomingMessage, response: ServerResponse) => {
    // One catch covers both reading and answering, so an error in either becomes a 500.
    const { status = 200, headers, body } = await readRequest(request).then(answer).catch(failed)
    // Counts bytes, not characters: 你 has length 1 but takes 3 bytes.
    response.writeHead(status, { 'content-length': Buffer.byteLength(body), ...headers }).end(body)
  }
