const { VITE_IMAGE_DOMAIN: domain, VITE_IMAGE_HOST: host } = import.meta.env

const pixelRatio = 1.5

interface PictureRequest {
  url?: string | null
  width?: number | string
  height?: number | string
  mode?: number
}

export const $isVideo = (url?: string | null): boolean => /.\.(mp4|mov)$/i.test(url ?? '')

/** The URL of a picture resized for display. Only our image service can resize. */
export function $getQiniuImgUrl({ url, width, height, mode = 2 }: PictureRequest): string {
  if (!url) return ''
  if (!url.includes(domain) || url.includes('?')) return url
  const size = sideSuffix('w', width) + sideSuffix('h', height)
  return size ? `${url}?imageView2/${mode}${size}` : url
}

const sideSuffix = (side: string, length: number | string = '') =>
  /^\d+$/.test(String(length)) ? `/${side}/${Math.floor(Number(length) * pixelRatio)}` : ''

/** The URL of a share card's picture; for a video, its first frame. */
export function $formatShareImg(
  url?: string | null,
  big = false,
  detectFormat = false,
  process = true,
): string {
  if (!url) return ''
  if (!url.includes(host)) return url
  const file = url.split(/[?#]/)[0]!.replace('http://', 'https://')
  if (!process) return file
  const width = big ? 750 : 400
  return $isVideo(file)
    ? `${file}?vframe/jpg/offset/0/w/${width}`
    : `${file}?imageView2/2/w/${width}/format/${detectFormat ? formatOf(file) : 'jpg'}`
}

const formatOf = (file: string) => /\.([^./]+)$/.exec(file)?.[1]?.toLowerCase() ?? 'jpg'
