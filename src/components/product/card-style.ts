import { chosenColor } from '@/components/home/home-style'
import { LIMITED_TIME_STATUS, SHOP_TYPE } from '@/service/product'
import type { CardStyle as SentStyle, ProductDetail } from '@/service/product'

type FillColor = 'seckillBackColor' | 'seckillCartColor' | 'shopCartBackColor' | 'shopCartColor'

/** The colours of a product page. Where one is missing, the component uses its default. */
export type CardStyle = SentStyle &
  Required<Pick<SentStyle, FillColor>> & {
    /** The background of the count-down row. */
    saleRowColor?: string
    /** Set only when the product has a colour of its own. */
    accentColor?: string
  }

/** A product with the fields that secondary requests add. */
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

/** Applies only to the price block and the footer, not to the rest of the page. */
export const blackDiamondStyle: CardStyle = {
  saleRowColor: 'var(--color-gold-soft)',
  seckillBackColor: 'var(--color-ink)',
  seckillCartColor: 'var(--color-gold)',
  shopCartBackColor: 'var(--color-gold-soft)',
  shopCartColor: 'var(--color-ink)',
}

export function cardStyleOf(product: StyledProduct, { isAnniversary = false } = {}): CardStyle {
  const { shopType, pointsGoods, cardStyleVo } = product
  if (shopType === SHOP_TYPE.POINTS) {
    return pointsGoods?.limitedTimeStatus === LIMITED_TIME_STATUS.RUNNING
      ? limitedTimePointsStyle
      : pointsStyle
  }
  const style = cardStyleVo ? withDefaults(cardStyleVo) : defaultStyle
  return isAnniversary ? anniversaryStyle(style) : style
}

function withDefaults(style: SentStyle): CardStyle {
  const entries = Object.entries(style).filter(([, value]) => chosenColor(value ?? ''))
  const sent: SentStyle = Object.fromEntries(entries)
  return { ...defaultStyle, ...sent, accentColor: sent.seckillBackColor }
}

/** The count-down row takes the product's colour; a built-in picture replaces the background. */
const anniversaryStyle = (style: CardStyle): CardStyle => ({
  ...style,
  backImage: undefined,
  saleRowColor: style.seckillBackColor,
  normalColor: style.seckillCartColor,
  dateBackColor: style.seckillCartColor,
  dateColor: style.seckillBackColor,
})
