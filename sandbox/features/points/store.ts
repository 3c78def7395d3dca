import type { createIntegralOrder } from '@/service/cart'
import type { checkInteralAddress, PointsGoods, selectIntegralDetail } from '@/service/integral'
import { POINTS_DEDUCTION_TYPE } from '@/service/product/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cents } from '../../money.ts'
import type { World } from '../../world.ts'
import { widePicture } from '../catalogue/rows.ts'
import { freeDeliveryType, orderWithFreeDelivery } from '../checkout/free-delivery.ts'
import { findItem } from '../checkout/items.ts'
import { describeNewOrder, FROM_TYPE } from '../checkout/order-kinds.ts'
import { orders } from '../orders/book.ts'
import { isStanding } from '../orders/bought.ts'
import { storeGoods } from './store-goods.ts'
import type { StoreGoods } from './store-goods.ts'

type StoreCall = Call<{ pointsGoodsId: number | string; addressId: number; remark?: string | null }>

const SENT_GOODS = 3
const ON_SALE = 110

const findGoods = ({ fields }: StoreCall) =>
  storeGoods.find(({ id }) => id === Number(fields.pointsGoodsId))

function requireGoods(call: StoreCall): StoreGoods {
  const goods = findGoods(call)
  if (!goods) throw new Refusal('该商品已下架')
  return goods
}

const exchangesOf = (world: World, { id }: StoreGoods) =>
  orders(world).filter((order) => order.options.pointsGoodsId === id && isStanding(order))

function describeGoods(world: World, goods: StoreGoods): PointsGoods {
  const { id, points, reducedPoints, exchangePrice, quota } = goods
  const { product, sku } = findItem(world, goods.skuId, 1)
  const { POINTS_ONLY, POINTS_AND_MONEY } = POINTS_DEDUCTION_TYPE
  return {
    id,
    goodsType: SENT_GOODS,
    title: product.title,
    images: `${sku.thumb},${widePicture(product)}`,
    content: `<p>${product.sell}</p>`,
    points,
    ...(reducedPoints && {
      limitedTimeDiscount: 1,
      limitedTimeStatus: 1,
      limitedTimePoints: reducedPoints,
    }),
    deductionType: exchangePrice ? POINTS_AND_MONEY : POINTS_ONLY,
    exchangePrice,
    price: sku.price,
    marketPrice: sku.marketPrice,
    stock: sku.stock,
    sales: exchangesOf(world, goods).length,
    quota,
    status: ON_SALE,
  }
}

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/transform/points_goods/detail'(
    call: StoreCall,
  ): Answer<typeof selectIntegralDetail> {
    const goods = findGoods(call)
    return goods ? describeGoods(call.world, goods) : null
  },

  'POST /pym-marketing/api/auth/points_goods/check_address': (
    call: StoreCall,
  ): Answer<typeof checkInteralAddress> => ({
    freightType: freeDeliveryType(call, requireGoods(call).skuId, call.fields.addressId),
  }),

  'POST /pym-marketing/api/auth/points_goods/exchange'(
    call: StoreCall,
  ): Answer<typeof createIntegralOrder> {
    const goods = requireGoods(call)
    const own = exchangesOf(call.world, goods).filter(({ uid }) => uid === call.account.uid)
    if (goods.quota && own.length >= goods.quota) throw new Refusal(`每人限兑${goods.quota}件`)
    const order = orderWithFreeDelivery(call, {
      addressId: call.fields.addressId,
      skuId: goods.skuId,
      qty: 1,
      fromType: FROM_TYPE.POINTS,
      total: cents(goods.exchangePrice ?? 0),
      points: goods.reducedPoints ?? goods.points,
      options: { pointsGoodsId: goods.id, remark: call.fields.remark ?? undefined },
    })
    return describeNewOrder(order)
  },
}
