/**
 * Gives a video element its source, either directly or through hls.js, which is imported only when
 * a stream needs it. `onAttached` therefore runs before `attachSource` returns for a direct
 * source, but later for the library.
 */
const hlsType = 'application/vnd.apple.mpegurl'

const isHls = (url: string) => /\.m3u8($|[?#])/i.test(url)

/** Loads a file or an HLS stream into the element. Returns the function that releases it. */
export function attachSource(video: HTMLVideoElement, url: string, onAttached: () => void) {
  let isReleased = false
  let hls: { destroy(): void } | undefined

  async function attachLibrary() {
    const { default: Hls } = await import('hls.js/light')
    // Released during the import: a stream created now would never be destroyed.
    if (isReleased) return
    const stream = (hls = new Hls())
    stream.loadSource(url)
    stream.attachMedia(video)
    onAttached()
  }

  const needsLibrary = isHls(url) && ('MediaSource' in window || !video.canPlayType(hlsType))
  if (needsLibrary) {
    attachLibrary().catch((error) => console.warn('the stream player did not load', error))
  } else {
    video.src = url
    onAttached()
  }

  return () => {
    isReleased = true
    hls?.destroy()
    video.removeAttribute('src')
    video.load()
  }
}
