import { service } from '@/framework'
import type { PointsPrice, ProductId } from './records'

export interface SkuInfo {
  attrList: SkuAttribute[]
  skuList: ProductSku[]
}

export interface SkuAttribute {
  id: number
  name: string
  /** 1: its values have pictures. */
  mainAttr?: number
  values: { id: number; value: string; thumb?: string }[]
}

export interface ProductSku {
  skuId: number
  /** The ids of the chosen attribute values, separated by commas. */
  properties: string
  propertiesName: string
  attributes?: { id: number }[]
  price: number
  marketPrice?: number
  stock: number
  afterSaleStock?: number
  hot?: number | boolean
  thumb?: string
  imageAbbreviation?: string
  skuLabelName?: string
  skuDesc?: string
  skuPointsInfo?: PointsPrice & { skuId: number }
  /** The price in exchange for a purchase. */
  promotionActivityPrice?: number
}

export const getProductSkuInfo = (goodsId: ProductId, extra = {}) =>
  service.get<SkuInfo>({
    url: '/pym-marketing/api/transform/seckill_goods/sku_list',
    data: { goodsId, ...extra },
  })

/** Each SKU at its price in exchange for a purchase. */
export async function getPromotionProductSkuInfo(goodsId: ProductId): Promise<SkuInfo> {
  const answer = await service.get<SkuInfo>({
    url: '/pym-marketing/api/transform/promotion_goods/sku_list',
    data: { goodsId },
  })
  const skuList = answer.skuList.map((sku) => ({ ...sku, price: sku.promotionActivityPrice! }))
  return { ...answer, skuList }
}

/** The id is that of the order discount. */
export const getOrderPromotionProductSkuInfo = (goodsId: ProductId, id: ProductId) =>
  service.get<{ skuId: number; discountPrice?: number }[] | null>({
    url: '/pym-activity/api/auth/full_amount_discount/sale_goods/sku_list',
    data: { goodsId, id },
  })
