import { chosenColor } from '@/components/home/home-style'
import type { CardStyle as SentStyle, ProductDetail } from '@/service/product'

type FillColor = 'seckillBackColor' | 'seckillCartColor' | 'shopCartBackColor' | 'shopCartColor'

/** The colours of a product's page; parts that find none of theirs here keep their own. */
export type CardStyle = SentStyle &
  Required<Pick<SentStyle, FillColor>> & {
    /** The ground of the row that holds the count-down. */
    saleRowColor?: string
    /** For texts and marks that are plain where a product has no colour of its own. */
    accentColor?: string
  }

/** A product with what its page learns of it later. */
export interface ShownProduct extends ProductDetail {
  cardStyleVo?: SentStyle | null
  goodsLabelResponses?: { labelName: string }[]
}

type StyledProduct = Pick<ShownProduct, 'shopType' | 'pointsGoods' | 'cardStyleVo'>

const defaultStyle: CardStyle = {
  seckillBackColor: 'var(--color-brand-deep)',
  seckillCartColor: 'var(--color-on-ink)',
  shopCartBackColor: 'var(--color-brand-soft)',
  shopCartColor: 'var(--color-brand-deep)',
}

const pointsStyle: CardStyle = {
  ...defaultStyle,
  saleRowColor: 'var(--color-notice)',
  seckillBackColor: 'var(--color-ink)',
  seckillCartColor: 'var(--color-gold)',
}

const limitedTimePointsStyle: CardStyle = {
  ...pointsStyle,
  saleRowColor: 'var(--color-ink)',
  normalColor: 'var(--color-gold)',
  dateBackColor: 'var(--color-gold)',
  dateColor: 'var(--color-ink)',
}

/** Only the price block and the footer of black-diamond goods look like this, not their page. */
export const blackDiamondStyle: CardStyle = {
  saleRowColor: 'var(--color-gold-soft)',
  seckillBackColor: 'var(--color-ink)',
  seckillCartColor: 'var(--color-gold)',
  shopCartBackColor: 'var(--color-gold-soft)',
  shopCartColor: 'var(--color-ink)',
}

export function cardStyleOf(product: StyledProduct, { isAnniversary = false } = {}): CardStyle {
  const { shopType, pointsGoods, cardStyleVo } = product
  if (shopType === 4) {
    return pointsGoods?.limitedTimeStatus === 1 ? limitedTimePointsStyle : pointsStyle
  }
  const style = cardStyleVo ? complete(cardStyleVo) : defaultStyle
  return isAnniversary ? celebrate(style) : style
}

function complete(style: SentStyle): CardStyle {
  const entries = Object.entries(style).filter(([, value]) => chosenColor(value ?? ''))
  const sent: SentStyle = Object.fromEntries(entries)
  return { ...defaultStyle, ...sent, accentColor: sent.seckillBackColor }
}

/** The count-down stands on the colour of the product, with a picture of ours below it. */
const celebrate = (style: CardStyle): CardStyle => ({
  ...style,
  backImage: undefined,
  saleRowColor: style.seckillBackColor,
  normalColor: style.seckillCartColor,
  dateBackColor: style.seckillCartColor,
  dateColor: style.seckillBackColor,
})
