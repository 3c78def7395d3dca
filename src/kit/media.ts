import { host } from './host'
import type { MediaRequest } from './host'

export type { MediaRequest, MediaSource } from './host'

const captureModes = { back: 'environment', front: 'user' }

/** Resolves with an empty list when the user cancels. */
export async function chooseMedia(request: MediaRequest): Promise<File[]> {
  if (request.count < 1) return []
  const files = await (host.chooseMedia?.(request) ?? chooseInWebView(request))
  return files.slice(0, request.count)
}

function chooseInWebView({ kind, count, sourceType, camera = 'back' }: MediaRequest) {
  const capture = sourceType.includes('album') ? '' : captureModes[camera]
  return chooseFiles({ accept: `${kind}/*`, multiple: count > 1, capture })
}

/** Opens the web view's own file chooser; the options are those of a file input. */
export function chooseFiles({ accept = '', multiple = false, capture = '' }) {
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', hidden: true, accept, multiple })
  if (capture) input.setAttribute('capture', capture)
  document.body.append(input) // some browsers fire no events on a detached input

  return new Promise<File[]>((resolve) => {
    const end = () => {
      input.remove()
      resolve([...(input.files ?? [])])
    }
    input.onchange = end
    input.oncancel = end
    input.click()
  })
}

export async function allowsCamera(): Promise<boolean> {
  if (host.allowsCamera) return host.allowsCamera()
  try {
    return (await navigator.permissions.query({ name: 'camera' })).state === 'granted'
  } catch {
    return false
  }
}

/** In pixels. Rejects when the picture cannot be shown. */
export const measurePicture = (file: File) =>
  withObjectUrl(file, async (address) => {
    const picture = new Image()
    picture.src = address
    await picture.decode()
    return { width: picture.naturalWidth, height: picture.naturalHeight }
  })

/** In pixels and seconds. Rejects when the video cannot be played. */
export const measureVideo = (file: File) =>
  withObjectUrl(file, async (address) => {
    const video = document.createElement('video')
    video.preload = 'metadata'
    await new Promise((resolve, reject) => {
      video.onloadedmetadata = resolve
      video.onerror = reject
      video.src = address
    })
    return { width: video.videoWidth, height: video.videoHeight, duration: video.duration }
  })

export async function withObjectUrl<Result>(
  file: Blob,
  read: (address: string) => Promise<Result>,
) {
  const address = URL.createObjectURL(file)
  try {
    return await read(address)
  } finally {
    URL.revokeObjectURL(address)
  }
}
