import logo from '@/assets/logo.svg'
import { colorOf, drawCover, drawPicture, loadPicture, setTextStyle, writeText } from '@/kit/canvas'
import type { TextStyle } from '@/kit/canvas'
import type { UserInfo } from '@/service/user/app'
import { breakText, ellipsisText } from '@/utils/canvas'
import { drawPriceLine } from './draw-newposter/price-line'
import type { Priced } from './draw-newposter/price-line'
import { salePeriod, sharerName } from './draw-newposter/texts'

export interface PosterProduct extends Priced {
  title: string
  /** Milliseconds. */
  startTime?: number
  endTime?: number
}

interface ProductInfo {
  product: PosterProduct
  user: UserInfo
  /** The URLs of the QR code and the avatar. */
  qrcodeImgUrl: string
  avaratImg: string
  /** "cart-order-share" for a shared cart, which shows its first product. */
  posteType?: string
  posteShareText?: string
  scale?: number
}

interface ProductPicture {
  productImg: string
  /** The URL that `drawProductInfo` resolved with. */
  infoImg?: string
  scale?: number
}

const poster = { width: 545, height: 926 }
const left = 32
const titleWidth = 473
const noteWidth = 481

const note: TextStyle = { size: 22, color: 'brand-deep' }

/** Y positions. `note` has one for a one-line title and one for a two-line title. */
const productLayout = { end: 926, titleSize: 24, title: [655, 685], note: [695, 722], footer: 773 }
const cartLayout = { end: 866, titleSize: 30, title: [585, 625], note: [635, 672], footer: 723 }

/** Draws the poster without the product picture. Resolves with an object URL. */
export async function drawProductInfo(info: ProductInfo): Promise<string> {
  const { product, posteType, posteShareText = '', scale = 2 } = info
  const drawSharer = await loadSharer(info)
  const isCart = posteType === 'cart-order-share'
  const layout = isCart ? cartLayout : productLayout

  return drawPicture({ ...poster, scale }, (context) => {
    context.fillStyle = colorOf('surface')
    context.fillRect(0, 0, poster.width, layout.end)
    if (!isCart) drawPriceLine(context, product)

    const titleStyle = { size: layout.titleSize, bold: true }
    const lines = titleLines(context, product.title, titleStyle)
    lines.forEach((line, index) => writeText(context, line, left, layout.title[index]!, titleStyle))

    setTextStyle(context, note)
    const text = isCart ? ellipsisText(posteShareText, context, noteWidth) : salePeriod(product)
    writeText(context, text, left, layout.note[lines.length - 1]!, note)
    drawSharer(context, layout.footer)
  })
}

function titleLines(context: CanvasRenderingContext2D, title: string, style: TextStyle): string[] {
  setTextStyle(context, style)
  const [line, rest] = breakText(title, context, titleWidth)
  return rest ? [line, ellipsisText(rest, context, titleWidth)] : [line]
}

/** Loads the avatar, logo and QR code, and returns the function that draws them. */
async function loadSharer({ user, avaratImg, qrcodeImgUrl }: ProductInfo) {
  const [avatar, brand, code] = await Promise.all([
    loadPicture(avaratImg),
    loadPicture(logo),
    loadPicture(qrcodeImgUrl),
  ])
  return (context: CanvasRenderingContext2D, top: number) => {
    context.drawImage(avatar, left, top + 14, 66, 66)
    writeText(context, `${sharerName(user)} 为您推荐`, 105, top + 54, { size: 22 })
    context.drawImage(brand, 43, top + 79, 33, 10.5)
    writeText(context, '优选好物！', 80, top + 89, { size: 16, color: 'ink-soft' })
    context.drawImage(code, 397, top, 108, 108)
  }
}

/** Draws the product picture, over `infoImg` if given. Resolves with an object URL. */
export async function drawProductImg({
  productImg,
  infoImg,
  scale = 2,
}: ProductPicture): Promise<string> {
  const [picture, info] = await Promise.all([
    loadPicture(productImg),
    infoImg ? loadPicture(infoImg) : undefined,
  ])
  return drawPicture({ ...poster, scale }, (context) => {
    if (info) context.drawImage(info, 0, 0, poster.width, poster.height)
    drawCover(context, picture, 17, 16, 513, 513)
  })
}
