/*
 * Turns an entry of the points store into the goods object that the client gets. `describeGoods`
 * picks the describer by the field that an entry has: `goodsId`, `prize` or neither. Sent and
 * virtual goods share `saleFields`, which takes the period and the sales from the exchanges, while
 * a listed product draws on the catalogue alone. Nothing is stored here, so an answer follows the
 * clock and the exchanges made so far.
 */
import type { PointsGoods } from '@/service/integral'
import { POINTS_GOODS_STATUS, POINTS_GOODS_TYPE, VIRTUAL_PRIZE } from '@/service/integral/codes'
import { POINTS_DEDUCTION_TYPE } from '@/service/product/codes'
import { sum } from '../../money.ts'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { findProduct } from '../catalogue/products.ts'
import { widePicture } from '../catalogue/rows.ts'
import { findItem } from '../checkout/items.ts'
import { isForSomeGoods } from '../coupons/terms.ts'
import { describePrize } from '../prizes/prize.ts'
import { exchangesOf, saleOf } from './exchanges.ts'
import type { ListedProduct, SentGoods, StoreGoods, VirtualGoods } from './store-goods.ts'

const { POINTS_ONLY, POINTS_AND_MONEY } = POINTS_DEDUCTION_TYPE

const prizeTypes = {
  coupon: VIRTUAL_PRIZE.COUPON,
  title: VIRTUAL_PRIZE.TITLE,
  avatarFrame: VIRTUAL_PRIZE.AVATAR_FRAME,
}

/**
 * `points` stays the full price even during an offer, and the reduced one goes beside it. Goods 3
 * shows 2190 and 1500, with `limitedTimeStatus` 1 until the offer ends and 0 after that. Without
 * `reducedPoints` the spread adds no fields.
 */
function saleFields(world: World, goods: SentGoods | VirtualGoods) {
  const { start, end, offerEnd, isReduced, status } = saleOf(world, goods)
  return {
    points: goods.points,
    quota: goods.quota,
    sales: exchangesOf(world, goods).length,
    status,
    startTime: shopTime(start),
    endTime: shopTime(end),
    ...(goods.reducedPoints && {
      limitedTimeDiscount: 1,
      limitedTimeStatus: Number(isReduced),
      limitedTimePoints: goods.reducedPoints,
      discountStartTime: shopTime(start),
      discountEndTime: shopTime(offerEnd),
    }),
  }
}

function describeSent(world: World, goods: SentGoods) {
  const { product, sku } = findItem(world, goods.skuId, 1)
  return {
    ...saleFields(world, goods),
    goodsType: POINTS_GOODS_TYPE.SENT,
    title: product.title,
    images: `${sku.thumb},${widePicture(product)}`,
    content: `<p>${product.sell}。</p><p><img src="${widePicture(product)}" alt=""></p>`,
    deductionType: goods.exchangePrice ? POINTS_AND_MONEY : POINTS_ONLY,
    exchangePrice: goods.exchangePrice,
    price: sku.price,
    marketPrice: sku.marketPrice,
    stock: sku.stock,
  }
}

function describeVirtual(world: World, goods: VirtualGoods) {
  const { prize } = goods
  // A title carries its own id and name, and the other prizes are described by the prizes feature.
  const { id, desc } =
    prize.type === 'title' ? { id: prize.id, desc: prize.name } : describePrize(world, prize)
  // Taken before the answer is built because the stock needs its sales: a supply of 80 with 3
  // exchanges leaves 77.
  const sale = saleFields(world, goods)
  const validity = prize.type === 'coupon' ? `${prize.coupon.days} 天内有效` : '长期有效'
  return {
    ...sale,
    goodsType: POINTS_GOODS_TYPE.VIRTUAL,
    title: desc,
    images: picture(`points-goods/${prize.type}.webp`),
    content: `<p>兑换后立即到账，${validity}。虚拟商品兑换后不可退回。</p>`,
    deductionType: POINTS_ONLY,
    price: goods.worth,
    stock: goods.supply - sale.sales,
    couponGoodsShow: prize.type === 'coupon' && isForSomeGoods(prize.coupon),
    virtualGoodsList: [{ prizeId: id, prizeName: desc, prizeType: prizeTypes[prize.type] }],
  }
}

function describeProduct(world: World, { goodsId }: ListedProduct) {
  const { title, skuList, traits } = findProduct(world, goodsId)!
  // The first SKU speaks for the whole product in picture and prices, and only the stock is summed
  // over all SKUs. A product without SKUs, or whose first SKU has no points info, throws here.
  const { thumb, price, marketPrice, skuPointsInfo } = skuList[0]!
  const { points, discountPoints, price: exchangePrice } = skuPointsInfo!
  const isReduced = Number(discountPoints !== points)
  return {
    goodsType: POINTS_GOODS_TYPE.PRODUCT,
    goodsId,
    title,
    images: thumb!,
    points: points!,
    limitedTimeDiscount: isReduced,
    limitedTimeStatus: isReduced,
    limitedTimePoints: discountPoints,
    deductionType: traits.includes('pointsAndMoney') ? POINTS_AND_MONEY : POINTS_ONLY,
    exchangePrice,
    startingPrice: skuList.length > 1,
    price,
    marketPrice,
    stock: sum(skuList, ({ stock }) => stock),
    status: POINTS_GOODS_STATUS.ON_SALE,
  }
}

export function describeGoods(world: World, goods: StoreGoods): PointsGoods {
  // The store's own id, which the describers don't return and so can't overwrite. Entry 5 keeps id
  // 5 beside its `goodsId` 1504.
  const shared = { id: goods.id, goodsSaleLabel: goods.labels?.map((labelName) => ({ labelName })) }
  if ('goodsId' in goods) return { ...shared, ...describeProduct(world, goods) }
  if ('prize' in goods) return { ...shared, ...describeVirtual(world, goods) }
  return { ...shared, ...describeSent(world, goods) }
}
