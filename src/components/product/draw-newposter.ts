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
  /** Addresses of the pictures of the code and of the sharer. */
  qrcodeImgUrl: string
  avaratImg: string
  /** "cart-order-share": the product stands for several. */
  posteType?: string
  posteShareText?: string
  scale?: number
}

interface ProductPicture {
  productImg: string
  /** The address of what `drawProductInfo` has drawn. */
  infoImg?: string
  scale?: number
}

const poster = { width: 545, height: 926 }
const left = 32
const titleWidth = 473
const noteWidth = 481

const note: TextStyle = { size: 22, color: 'brand-deep' }

/** The note stands below a title of one line or of two. */
const productPlaces = { end: 926, titleSize: 24, title: [655, 685], note: [695, 722], foot: 773 }
const cartPlaces = { end: 866, titleSize: 30, title: [585, 625], note: [635, 672], foot: 723 }

/** All of a poster but the picture of the product. Resolves with the address of the file. */
export async function drawProductInfo(info: ProductInfo): Promise<string> {
  const { product, posteType, posteShareText = '', scale = 2 } = info
  const drawSharer = await loadSharer(info)
  const isCart = posteType === 'cart-order-share'
  const places = isCart ? cartPlaces : productPlaces

  return drawPicture({ ...poster, scale }, (context) => {
    context.fillStyle = colorOf('surface')
    context.fillRect(0, 0, poster.width, places.end)
    if (!isCart) drawPriceLine(context, product)

    const titleLook = { size: places.titleSize, bold: true }
    const lines = titleLines(context, product.title, titleLook)
    lines.forEach((line, index) => writeText(context, line, left, places.title[index]!, titleLook))

    setTextStyle(context, note)
    const text = isCart ? ellipsisText(posteShareText, context, noteWidth) : salePeriod(product)
    writeText(context, text, left, places.note[lines.length - 1]!, note)
    drawSharer(context, places.foot)
  })
}

function titleLines(context: CanvasRenderingContext2D, title: string, look: TextStyle): string[] {
  setTextStyle(context, look)
  const [line, rest] = breakText(title, context, titleWidth)
  return rest ? [line, ellipsisText(rest, context, titleWidth)] : [line]
}

/** Who recommends it, and the code that leads there. */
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

/** Without the rest of the poster it is the picture alone. Resolves with the address of the file. */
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
