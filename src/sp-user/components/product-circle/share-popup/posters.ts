import { $formatShareImg } from '@/framework/utils/common'
import { drawCover, drawPicture, loadPicture } from '@/kit/canvas'
import { showLoading } from '@/kit/feedback'
import { getWxQrCode } from '@/service/share-code'
import { objectUrls } from '@/utils/object-urls'
import { once } from '@/utils/once'

/** The code's box is small: with fewer pixels a long link would no longer scan. */
const size = { width: 580, height: 680, scale: 3 }
const codeBox = [450, 550, 112, 108] as const

interface PosterContent {
  picture?: string
  link: string
  /** The fields that the mini-program code hands to the detail page. */
  scene: string
}

/** Every feed holds this popup, so the encoder is fetched only when a code is wanted. */
async function drawLinkCode(link: string) {
  const loading = showLoading('二维码生成中')
  const { correction, generate } = await import('lean-qr').finally(loading.hide)
  const canvas = document.createElement('canvas')
  generate(link, { minCorrectionLevel: correction.H }).toCanvas(canvas, {
    on: [0x33, 0x33, 0x33],
    off: [0xff, 0xff, 0xff],
    pad: 3,
  })
  return canvas
}

async function drawPoster(picture: string | undefined, code: HTMLImageElement | HTMLCanvasElement) {
  const photo = await loadPicture($formatShareImg(picture, true))
  return drawPicture(size, (context) => {
    drawCover(context, photo, 0, 0, size.width, size.height)
    context.imageSmoothingEnabled = code.width > codeBox[2] * size.scale
    context.drawImage(code, ...codeBox)
  })
}

/** The two posters of one post. Each is drawn once, unless the drawing fails. */
export function createPosters({ picture, link, scene }: PosterContent) {
  const { track, release } = objectUrls()
  return {
    web: once(async () => track(drawPoster(picture, await drawLinkCode(link)))),
    mini: once(async () => {
      const code = await loadPicture(await getWxQrCode({ page: 'sp-user/circle/detail', scene }))
      return track(drawPoster(picture, code))
    }),
    release,
  }
}

export type Posters = ReturnType<typeof createPosters>
