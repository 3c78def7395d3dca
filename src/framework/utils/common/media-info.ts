import { service } from '../../service'

export interface MediaInfo {
  width: number
  height: number
  /** Of a video, in seconds. */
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

/** What nobody knows the size of counts as a square. */
const side = 750
const square = { width: side, height: side }

/** The size that the address itself tells; null when it tells none worth having. */
export function $getWidthHeightFromUrl(url?: string | null) {
  const measures = url?.includes(host) ? readMeasures(url) : undefined
  if (!measures) return
  const { width, height } = measures
  return width && height ? { width, height } : null
}

/** Never fails. */
export async function $getQiniuImgInfo(url?: string | null): Promise<MediaInfo> {
  const file = url?.split('?')[0]
  if (!file) return { ...square, duration: 0 }
  return /\.(mp4|mov|m4v)$/i.test(file) ? measureVideo(file) : measurePicture(file)
}

async function measurePicture(file: string): Promise<MediaInfo> {
  const { width, height } = readMeasures(file) ?? (await ask<Partial<MediaInfo>>(file, 'imageInfo'))
  return width && height ? { width, height } : { ...square }
}

async function measureVideo(file: string): Promise<MediaInfo> {
  const measures = readMeasures(file)
  if (measures) {
    const { width, height, duration } = measures
    return width && height ? { width, height, duration } : { ...square, duration: 0 }
  }
  const { streams } = await ask<VideoAnswer>(file, 'avinfo')
  const { width, height, duration } = streams?.[0] ?? {}
  return { width: width || side, height: height || side, duration: Number(duration) || 0 }
}

/** Stored pictures lie in folders such as w750h1000, videos in such as w720h1280d15000. */
function readMeasures(url: string) {
  if (!url.includes(domain)) return
  const folder = url.split(`/${sizedFolder}/`)[1] ?? ''
  const match = /^w(\d+)h(\d+)(?:d(\d+))?\//.exec(folder)
  if (!match) return
  const [width, height, milliseconds = 0] = match.slice(1)
  return { width: Number(width), height: Number(height), duration: Number(milliseconds) / 1000 }
}

/** The service answers a question that stands behind the file's address. */
async function ask<Answer extends object>(file: string, question: string): Promise<Answer> {
  try {
    const { href } = new URL(file.replace('http://', 'https://'), location.href)
    return await service.get({ url: `${href}?${question}`, thirdReq: true, isToastError: false })
  } catch {
    return {} as Answer
  }
}
