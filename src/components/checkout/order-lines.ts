/*
 * Turns one consignee's priced goods into the product, points and shipping entries of an order
 * request. Two builders share the small helpers: a direct purchase describes its SKUs in full,
 * while a cart purchase refers to cart lines and nests the exchange goods under them. They also
 * differ in how often points and shipping are listed, once for each SKU or once for each product.
 * The points and shipping helpers are exported so that a second consignee's entries can be built
 * the same way.
 */
import { INSURANCE_TYPE } from '@/service/cart'
import type {
  ConfirmGoods,
  ConfirmInfo,
  ConfirmSku,
  FullOrderLine,
  NewOrderLine,
  PointsEntry,
  ShippingEntry,
} from '@/service/cart'
import { POINTS_CHOICE } from './point-choice'
import { exchangeGoodsOf } from './totals'

/** One consignee's share of an order. */
export interface Shipment {
  addressId: number
  info: ConfirmInfo
}

export interface OrderEntries {
  products: NewOrderLine[]
  pointsDeduct: PointsEntry[]
  shipToAddressVoList: ShippingEntry[]
}

export const isMerged = (goods: ConfirmGoods) => Boolean(goods.multGoodsList?.length)

/**
 * Insurance from the merchant counts as insured even if the user hasn't chosen any.
 */
const insuranceFlag = ({ insuranceType, buyInsurance }: ConfirmGoods) =>
  insuranceType === INSURANCE_TYPE.FROM_MERCHANT || buyInsurance ? 1 : 0

const lineBase = (goods: ConfirmGoods, sku: ConfirmSku) => ({
  remark: goods.remark,
  takeAlongBuy: goods.takeAlongBuy || sku.takeAlongBuy,
  takeAlongBuyMainGoodsId: goods.takeAlongBuyMainGoodsId || sku.takeAlongBuyMainGoodsId,
})

const fullLine = (goods: ConfirmGoods, sku: ConfirmSku, groupBuyActId?: number): FullOrderLine => ({
  ...lineBase(goods, sku),
  productId: goods.goodsId,
  skuId: sku.skuId,
  qty: sku.qty,
  price: sku.price,
  activityId: '',
  cartId: '',
  couponId: goods.coupon ? goods.coupon.couponReceiveId : '',
  groupBuyActId,
})

/**
 * No deduction yet gives a null amount, whereas a `disCount` of 0 stays 0. Zero points become
 * null.
 */
export const pointsEntry = (addressId: number, goods: ConfirmGoods): PointsEntry => ({
  addressId,
  productId: goods.goodsId,
  pointsSwitch: goods.pointValue === POINTS_CHOICE.USED,
  pointsDeductAmt: goods.disCount === undefined ? null : Number(goods.disCount),
  usePoints: goods.usershopPoints || null,
})

/**
 * A product id that the insurance brings along takes precedence over the goods' own. The insurance
 * id is sent for merged goods alone.
 */
export const shippingEntry = (addressId: number, goods: ConfirmGoods): ShippingEntry => ({
  addressId,
  goodsId: goods.insuranceVoGoodsId || goods.goodsId,
  freightInsType: insuranceFlag(goods),
  insuranceId: isMerged(goods) ? goods.insuranceId : undefined,
  freightTransferFlag: goods.buyTransfer ? 1 : 0,
})

/** A direct purchase repeats the points and shipping entries of its goods for every SKU. */
export function directEntries({ addressId, info }: Shipment, groupBuyActId?: number): OrderEntries {
  // Pairs each SKU with its goods, so that the three lists below have equal length and the same
  // order.
  const lines = info.goodsList.flatMap((goods) => goods.skus.map((sku) => ({ goods, sku })))
  return {
    products: lines.map(({ goods, sku }) => ({
      ...fullLine(goods, sku, groupBuyActId),
      freightAmt: goods.buyTransfer ? goods.freightTransferPrice : goods.freightPrice,
      saleNo: sku.saleNo ?? null,
    })),
    pointsDeduct: lines.map(({ goods }) => pointsEntry(addressId, goods)),
    shipToAddressVoList: lines.map(({ goods }) => shippingEntry(addressId, goods)),
  }
}

export function cartEntries({ addressId, info }: Shipment, groupBuyActId?: number): OrderEntries {
  function line(goods: ConfirmGoods, sku: ConfirmSku): NewOrderLine {
    // Take-along goods are added at checkout, and so have no cart line.
    if (!sku.shopCardId) return fullLine(goods, sku, groupBuyActId)
    const proSkuList = exchangeGoodsOf(info, goods)
      .flatMap(({ skus }) => skus)
      .filter(({ promotionActivitySkuId }) => promotionActivitySkuId === sku.skuId)
      .map(({ qty, skuId }) => ({ nums: qty, proSkuId: skuId }))
    // A SKU with a product id of its own is ordered under that id, and the goods' id is the
    // fallback.
    const productId = sku.goodsId || goods.goodsId
    return { ...lineBase(goods, sku), productId, cartId: sku.shopCardId, proSkuList }
  }

  // Points are listed once for each product, under the id of its first SKU where there is one.
  // Unlike in a direct purchase, a deduction of 0 is sent as null here. Exchange goods get
  // shipping entries of their own, which name the main product in `proGoodsId`.
  return {
    products: info.goodsList.flatMap((goods) => goods.skus.map((sku) => line(goods, sku))),
    pointsDeduct: info.goodsList.map((goods) => ({
      ...pointsEntry(addressId, goods),
      productId: goods.skus[0]?.goodsId || goods.goodsId,
      pointsDeductAmt: Number(goods.disCount) || null,
    })),
    shipToAddressVoList: info.goodsList.flatMap((goods) => [
      shippingEntry(addressId, goods),
      ...exchangeGoodsOf(info, goods).map((exchange) => ({
        addressId,
        goodsId: exchange.goodsId,
        freightInsType: insuranceFlag(exchange),
        proGoodsId: goods.goodsId,
      })),
    ]),
  }
}
