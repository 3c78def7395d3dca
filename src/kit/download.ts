import { abortWhenStalled } from './stall'

interface DownloadOptions {
  signal?: AbortSignal
  headers?: Record<string, string>
  /** In bytes; `total` is 0 when the server doesn't tell it. */
  onProgress?(loaded: number, total: number): void
  /** By default, any successful response. */
  accepts?(response: Response): boolean
}

/** Rejects when the server refuses, the network fails, or the transfer stalls or is cut short. */
export async function downloadFile(
  address: string,
  { signal, headers, onProgress, accepts = ({ ok }) => ok }: DownloadOptions = {},
): Promise<Blob> {
  const controller = new AbortController()
  signal?.addEventListener('abort', () => controller.abort())
  const stall = abortWhenStalled(() => controller.abort())
  try {
    const response = await fetch(address, { headers, signal: controller.signal })
    if (!accepts(response)) throw new Error(`${address} answered ${response.status}`)
    const total = Number(response.headers.get('content-length')) || 0
    let loaded = 0
    const chunks: BlobPart[] = []
    const reader = response.body?.getReader()
    while (reader) {
      stall.restart()
      const { done, value } = await reader.read()
      if (done) break
      chunks.push(value)
      loaded += value.length
      onProgress?.(loaded, total)
    }
    const isCompressed = response.headers.has('content-encoding') // `total` is then another size
    if (loaded < total && !isCompressed) throw new Error(`${address} was cut short`)
    return new Blob(chunks, { type: response.headers.get('content-type') ?? '' })
  } finally {
    stall.stop()
  }
}
