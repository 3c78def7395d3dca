import { abortWhenStalled } from './stall'

/** Rejects when the server refuses, the network fails or the transfer stalls. */
export async function downloadFile(address: string): Promise<Blob> {
  const controller = new AbortController()
  const stall = abortWhenStalled(() => controller.abort())
  try {
    const response = await fetch(address, { signal: controller.signal })
    if (!response.ok) throw new Error(`${address} answered ${response.status}`)
    const chunks: BlobPart[] = []
    const reader = response.body?.getReader()
    while (reader) {
      stall.restart()
      const { done, value } = await reader.read()
      if (done) break
      chunks.push(value)
    }
    return new Blob(chunks, { type: response.headers.get('content-type') ?? '' })
  } finally {
    stall.stop()
  }
}
