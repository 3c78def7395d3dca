import { abortWhenStalled } from './stall'

export interface HttpRequest {
  url: string
  method: string
  headers?: Record<string, string>
  body?: string
  /** In place of a body; it may hold files. */
  form?: FormData
  /** In milliseconds. Without it, the request ends only when it stalls. */
  timeout?: number
  signal?: AbortSignal
  /** Called with the uploaded fraction, from 0 to 1. */
  onProgress?(fraction: number): void
}

export interface HttpResponse {
  /** 0 when no answer came: a dead network, a time-out or an abort. */
  status: number
  text: string
  header(name: string): string | null
}

const openRequests = new Set<Promise<HttpResponse>>()

export const hasOpenRequests = () => openRequests.size > 0

export const requestsFinished = () => Promise.allSettled(openRequests)

export function request(options: HttpRequest): Promise<HttpResponse> {
  const response = send(options)
  const forget = () => openRequests.delete(response)
  openRequests.add(response)
  response.then(forget, forget)
  return response
}

function send(options: HttpRequest): Promise<HttpResponse> {
  return new Promise((resolve) => {
    const xhr = new XMLHttpRequest()
    xhr.open(options.method, options.url)
    for (const [name, value] of Object.entries(options.headers ?? {})) {
      xhr.setRequestHeader(name, value)
    }
    xhr.timeout = options.timeout ?? 0
    const stall = options.timeout ? undefined : abortWhenStalled(() => xhr.abort())
    xhr.onprogress = () => stall?.restart()
    xhr.onloadend = () => {
      stall?.stop()
      resolve({
        status: xhr.status,
        text: xhr.responseText,
        header: (name) => xhr.getResponseHeader(name),
      })
    }
    // An upload listener forces a CORS preflight, so plain requests get none.
    if (options.form || options.onProgress) {
      xhr.upload.onprogress = ({ loaded, total }) => {
        stall?.restart()
        options.onProgress?.(loaded / total)
      }
    }
    options.signal?.addEventListener('abort', () => xhr.abort())
    xhr.send(options.form ?? options.body ?? null)
  })
}
