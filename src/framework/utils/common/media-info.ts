import { service } from '../../service'

export interface MediaInfo {
  width: number
  height: number
  /** Seconds; videos only. */
  duration?: number
}

interface VideoAnswer {
  streams?: { width?: number; height?: number; duration?: number | string }[]
}

const {
  VITE_IMAGE_DOMAIN: domain,
  VITE_IMAGE_HOST: host,
  VITE_IMAGE_SIZED_FOLDER: sizedFolder,
} = import.meta.env

/** Media of unknown size is treated as a square. */
const defaultSize = 750
const square = { width: defaultSize, height: defaultSize }

/** The size encoded in the URL; null when its width or height is 0. */
export function $getWidthHeightFromUrl(url?: string | null) {
  const size = url?.includes(host) ? sizeFromUrl(url) : undefined
  if (!size) return
  const { width, height } = size
  return width && height ? { width, height } : null
}

/** The size of a picture or video. Never rejects: it falls back to a square. */
export async function $getQiniuImgInfo(url?: string | null): Promise<MediaInfo> {
  const file = url?.split('?')[0]
  if (!file) return { ...square, duration: 0 }
  return /\.(mp4|mov|m4v)$/i.test(file) ? measureVideo(file) : measurePicture(file)
}

async function measurePicture(file: string): Promise<MediaInfo> {
  const { width, height } =
    sizeFromUrl(file) ?? (await fetchMetadata<Partial<MediaInfo>>(file, 'imageInfo'))
  return width && height ? { width, height } : { ...square }
}

async function measureVideo(file: string): Promise<MediaInfo> {
  const size = sizeFromUrl(file)
  if (size) {
    const { width, height, duration } = size
    return width && height ? { width, height, duration } : { ...square, duration: 0 }
  }
  const { streams } = await fetchMetadata<VideoAnswer>(file, 'avinfo')
  const { width, height, duration } = streams?.[0] ?? {}
  return {
    width: width || defaultSize,
    height: height || defaultSize,
    duration: Number(duration) || 0,
  }
}

/** Uploads are stored in folders named like w750h1000 (pictures) or w720h1280d15000 (videos). */
function sizeFromUrl(url: string) {
  if (!url.includes(domain)) return
  const folder = url.split(`/${sizedFolder}/`)[1] ?? ''
  const match = /^w(\d+)h(\d+)(?:d(\d+))?\//.exec(folder)
  if (!match) return
  const [width, height, milliseconds = 0] = match.slice(1)
  return { width: Number(width), height: Number(height), duration: Number(milliseconds) / 1000 }
}

/** The image service returns a file's metadata when a command is appended to its URL. */
async function fetchMetadata<Answer extends object>(
  file: string,
  command: string,
): Promise<Answer> {
  try {
    const { href } = new URL(file.replace('http://', 'https://'), location.href)
    return await service.get({ url: `${href}?${command}`, thirdReq: true, isToastError: false })
  } catch {
    return {} as Answer
  }
}
