import type { OrderDiscount } from '@/service/product'

/** One line of goods, from wherever it comes: each place sends only what it knows. */
export interface GoodsLine {
  title?: string
  image?: string
  /** 1: cross-border. */
  isHaitao?: number
  isLowStock?: boolean
  /** 1 and 2: taken along with other goods. */
  takeAlongBuy?: number
  /** 1 partly refunded, 2 refunded. */
  isRefundAll?: number | string
  /** -1 when the choice no longer exists. */
  skuId?: number
  skuName?: string
  price?: number
  /** What was paid for it. */
  realPrice?: number
  points?: number
  pointsDeductionType?: number
  qty?: number
  /** The quantity while it can still be changed. */
  nums?: number
  limitNumType?: number
  singleLimit?: number
  multipleNum?: number
  fullAmountActivityVo?: OrderDiscount
  /** A text for the user. */
  afterSaleStatus?: string
  afterSaleType?: number
  afterSaleRefundAmount?: number
  afterSaleOrderNo?: string
  freightText?: string
  /** The same by way of the transfer warehouse. */
  freightTransfeText?: string
}

/** The order or the after-sale request that a line belongs to. */
export interface LineOrder {
  orderNo?: string
  saleNo?: string
  fromType?: number
  fromTypeName?: string
}

interface Origin {
  sku: GoodsLine
  order?: LineOrder
  fromType: number | string
  shopType?: number
  titleTop: boolean
}

export interface TitleTag {
  kind: 'solid' | 'gift' | 'fact'
  text?: string
  shown: boolean
}

/** What stands before the title. A title on a line of its own has room for little. */
export function titleTags({ sku, order, fromType, shopType, titleTop }: Origin): TitleTag[] {
  const isFrom = (type: number) => Number(fromType) === type
  const tags: TitleTag[] = [
    { kind: 'solid', text: '跨境', shown: sku.isHaitao === 1 },
    { kind: 'gift', text: '礼品', shown: !titleTop && isFrom(4) },
    { kind: 'fact', text: '全家健康', shown: shopType === 2 },
    { kind: 'fact', text: '积分', shown: !titleTop && (shopType === 4 || isFrom(7)) },
    { kind: 'fact', text: '团购接龙', shown: !titleTop && order?.fromType === 52 },
    { kind: 'fact', text: order?.fromTypeName, shown: order?.fromType === 50 },
  ]
  return tags.filter(({ shown, text }) => shown && text)
}

/** What lies over the foot of the picture. */
export function pictureBand({ isLowStock, takeAlongBuy }: GoodsLine): string {
  if (isLowStock) return '库存不足'
  return takeAlongBuy === 1 || takeAlongBuy === 2 ? '顺手带一件' : ''
}

export function limitTip(sku: GoodsLine, limit = 0, limitNum = 1): string {
  if (sku.skuId === -1) return '该商品已下架'
  if (sku.limitNumType === 2 && limitNum > 1) return `任意规格${limitNum}件起购`
  return limit ? `${limitNum}件起购，单次最多限购${sku.singleLimit}件` : ''
}

const unlimited = 99999

export const quantityLimits = (sku: GoodsLine, limitNum: number, isFromCart: boolean) => ({
  min: sku.limitNumType === 2 ? 1 : limitNum,
  max: sku.singleLimit || unlimited,
  step: (!isFromCart && sku.multipleNum) || 1,
})

export function exchangeText({ activityType, payAmount, productQty }: OrderDiscount): string {
  if (activityType === 1) return `下单满${payAmount}元可换购商品`
  if (activityType === 2) return `下单每满${payAmount}元可换购商品`
  return activityType === 3 ? `下单满${productQty}件可换购商品` : ''
}
