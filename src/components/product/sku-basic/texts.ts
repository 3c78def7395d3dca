import { ORDER_FROM_TYPE } from '@/service/order'
import { LIMIT_NUM_TYPE, ORDER_DISCOUNT_TYPE, REMOVED_SKU_ID, SHOP_TYPE } from '@/service/product'
import type { OrderDiscount } from '@/service/product'
import { readAmount } from '@/utils/amount'

/** A line of a cart, an order or an after-sale request; each fills only some fields. */
export interface GoodsLine {
  title?: string
  image?: string
  /** 1: cross-border. */
  isHaitao?: number
  isLowStock?: boolean
  /** 1 or 2 for take-along goods. */
  takeAlongBuy?: number
  /** 1 partly refunded, 2 refunded. */
  isRefundAll?: number | string
  /** `REMOVED_SKU_ID` when the SKU no longer exists. */
  skuId?: number
  skuName?: string
  price?: number
  /** The amount paid. */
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
  /** Display text, not a code. */
  afterSaleStatus?: string
  afterSaleType?: number
  afterSaleRefundAmount?: number
  afterSaleOrderNo?: string
  freightText?: string
  /** The freight through the transfer warehouse. */
  freightTransfeText?: string
}

/** The order or the after-sale request that a line belongs to. */
export interface LineOrder {
  orderNo?: string
  saleNo?: string
  fromType?: number
  fromTypeName?: string
}

interface TagSource {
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

/** The tags before the title. A title above the picture has space for fewer. */
export function titleTags({ sku, order, fromType, shopType, titleTop }: TagSource): TitleTag[] {
  const isFrom = (type: number) => Number(fromType) === type
  const tags: TitleTag[] = [
    { kind: 'solid', text: '跨境', shown: sku.isHaitao === 1 },
    { kind: 'gift', text: '礼品', shown: !titleTop && isFrom(ORDER_FROM_TYPE.GIFT) },
    { kind: 'fact', text: '全家健康', shown: shopType === SHOP_TYPE.HEALTH },
    {
      kind: 'fact',
      text: '积分',
      shown: !titleTop && (shopType === SHOP_TYPE.POINTS || isFrom(ORDER_FROM_TYPE.POINTS)),
    },
    {
      kind: 'fact',
      text: '团购接龙',
      shown: !titleTop && order?.fromType === ORDER_FROM_TYPE.GROUP_RELAY,
    },
    {
      kind: 'fact',
      text: order?.fromTypeName,
      shown: order?.fromType === ORDER_FROM_TYPE.ACTIVITY,
    },
  ]
  return tags.filter(({ shown, text }) => shown && text)
}

/** The text across the bottom of the picture. */
export function pictureBand({ isLowStock, takeAlongBuy }: GoodsLine): string {
  if (isLowStock) return '库存不足'
  return takeAlongBuy === 1 || takeAlongBuy === 2 ? '顺手带一件' : ''
}

export function limitTip(sku: GoodsLine, limit = 0, limitNum = 1): string {
  if (sku.skuId === REMOVED_SKU_ID) return '该商品已下架'
  if (sku.limitNumType === LIMIT_NUM_TYPE.ALL_SKUS && limitNum > 1)
    return `任意规格${limitNum}件起购`
  return limit ? `${limitNum}件起购，单次最多限购${sku.singleLimit}件` : ''
}

const unlimited = 99999

export const quantityLimits = (sku: GoodsLine, limitNum: number, isFromCart: boolean) => ({
  min: sku.limitNumType === LIMIT_NUM_TYPE.ALL_SKUS ? 1 : limitNum,
  max: Number(sku.singleLimit) || unlimited,
  step: (!isFromCart && sku.multipleNum) || 1,
})

export function exchangeText({ activityType, payAmount, productQty }: OrderDiscount): string {
  const amount = readAmount(payAmount) ?? ''
  if (activityType === ORDER_DISCOUNT_TYPE.AMOUNT) return `下单满${amount}元可换购商品`
  if (activityType === ORDER_DISCOUNT_TYPE.EVERY_AMOUNT) return `下单每满${amount}元可换购商品`
  return activityType === ORDER_DISCOUNT_TYPE.QUANTITY
    ? `下单满${productQty ?? ''}件可换购商品`
    : ''
}

export const freightTextOf = (
  sku: { freightText?: string; freightTransfeText?: string },
  buyTransfer?: boolean,
) => (buyTransfer && sku.freightTransfeText) || sku.freightText
