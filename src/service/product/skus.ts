/*
 * Loads the attributes and SKUs from which a buyer picks a variant, for ordinary, add-on and
 * order-discount purchases. The first two share the `SkuInfo` shape, and add-on SKUs get their
 * special price moved into `price`. The order-discount request instead resolves with bare prices
 * by `skuId`, or null.
 */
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
  /** The price as add-on goods. */
  promotionActivityPrice?: number
}

export const getProductSkuInfo = (goodsId: ProductId, extra = {}, needsData = false) =>
  service.get<SkuInfo>({
    url: '/pym-marketing/api/transform/seckill_goods/sku_list',
    data: { goodsId, ...extra },
    needsData,
  })

/**
 * These SKUs still carry the usual `price`; `getPromotionProductSkuInfo` swaps in the add-on
 * price.
 */
export const requestPromotionSkus = (goodsId: ProductId) =>
  service.get<SkuInfo>({
    url: '/pym-marketing/api/transform/promotion_goods/sku_list',
    data: { goodsId },
    needsData: true,
  })

/** The SKUs at their add-on prices. */
export async function getPromotionProductSkuInfo(goodsId: ProductId): Promise<SkuInfo> {
  const answer = await requestPromotionSkus(goodsId)
  // Each SKU must have a `promotionActivityPrice`, since the assertion isn't checked at run time.
  // A SKU with price 99 and add-on price 9.9 comes out with price 9.9.
  const skuList = answer.skuList.map((sku) => ({ ...sku, price: sku.promotionActivityPrice! }))
  return { ...answer, skuList }
}

/** `id` is the order discount's id. */
export const getOrderPromotionProductSkuInfo = (goodsId: ProductId, id: ProductId) =>
  service.get<{ skuId: number; discountPrice?: number }[] | null>({
    url: '/pym-activity/api/auth/full_amount_discount/sale_goods/sku_list',
    data: { goodsId, id },
  })
