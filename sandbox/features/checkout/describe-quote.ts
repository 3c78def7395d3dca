/*
 * Completes the confirmation answer by adding the buyer's choices to what `describeGoods` says of
 * each product. `describeQuote` has the coupons chosen for all goods together, then
 * `describeChoices` works out the savings and the amount to pay product by product. Exchange goods
 * are listed apart, under the id of the product they come with, and items that can't be bought
 * keep their reason.
 */
import type { ConfirmAnswer, ConfirmGoodsAnswer, PricingChoices } from '@/service/cart'
import type { Call } from '../../gateway/call.ts'
import { sum, yuan } from '../../money.ts'
import { orderDiscountFor } from '../exchanges/order-discounts.ts'
import { chooseCoupons, describeCoupons } from './coupon-choice.ts'
import { customsChannelOf } from './cross-border.ts'
import { describeGoods, describeSku, listedTotal } from './describe-goods.ts'
import { goesByTransfer } from './freight.ts'
import { couponValue } from './goods-coupons.ts'
import type { GoodsCoupons } from './goods-coupons.ts'
import { piecesOf } from './items.ts'
import { pointsTerms } from './points-deduction.ts'
import { groupOf, orderDiscountOf } from './purchase.ts'
import { freeShippingFor, pointsPriceOf } from './quote.ts'
import type { Goods, Quote } from './quote.ts'

type PricingCall = Call<PricingChoices>

function describeChoices(
  call: PricingCall,
  goods: Goods,
  coupons: GoodsCoupons,
): ConfirmGoodsAnswer {
  const transfers = call.fields.selectFreightTransfers ?? []
  // The request may carry the id as a string, hence the conversion before comparing.
  const isChosen = transfers.some(({ goodsId }) => Number(goodsId) === goods.product.id)
  const isTransfer = goesByTransfer(goods.freight, isChosen)
  // The free-shipping offer is worked out last, since it takes the value of the coupons and the
  // way of sending into account.
  const freeShipping = freeShippingFor(goods, couponValue(coupons), isTransfer)
  // Leaves out the subsidy and the instant discount, which `listedTotal` no longer contains. They
  // count towards the total discount shown, but subtracting them here would take them off twice.
  // The amount to pay never falls below one cent: a total of 5000 with savings of 5200 gives 1,
  // not -200.
  const saving = couponValue(coupons) + goods.reductionSaving + (freeShipping?.saving ?? 0)
  return {
    ...describeGoods(goods),
    ...describeCoupons(call, goods, coupons),
    freeShippingId: freeShipping?.id,
    freeShippingAmt: freeShipping && yuan(freeShipping.saving),
    totalDiscountAmt: yuan(saving + goods.subsidy + goods.instantDiscount),
    payAmt: yuan(Math.max(listedTotal(goods) - saving, 1)),
    pointsAvailable: goods.isDiscountable,
    pointsVO: goods.isDiscountable ? pointsTerms(call.account) : undefined,
  }
}

function describeExchanges(goods: Goods[]) {
  const describe = (exchange: Goods) => ({
    ...describeGoods(exchange),
    totalPromotionActivityPrice: yuan(exchange.amount),
  })
  // Products without exchange goods get no key in the map, rather than an empty list.
  const mains = goods.filter(({ exchanges }) => exchanges.length)
  return Object.fromEntries(mains.map((main) => [main.product.id, main.exchanges.map(describe)]))
}

function describeReductionOffer({ purchase, goods }: Quote) {
  // Only a direct purchase gets this offer, and its first product is the one that counts.
  const applied = purchase.kind === 'direct' ? goods[0]?.reduction : undefined
  if (!applied) return
  return {
    fullDiscountId: applied.reduction.id,
    discountAmtContentStr: applied.progress,
    reducePriceActivityJoinGoodsDetails: [{ price: yuan(goods[0]!.items[0]!.price) }],
  }
}

export function describeQuote(call: PricingCall, quote: Quote): Omit<ConfirmAnswer, 'token'> {
  const { purchase, goods, unavailable } = quote
  const coupons = chooseCoupons(call, goods)
  // Coupons are matched to goods by position, so both lists must keep the same order.
  const described = goods.map((one, index) => describeChoices(call, one, coupons[index]!))
  const totalPoints = sum(goods, pointsPriceOf)
  // Both customs channels are non-zero numbers, so a plain truth test finds cross-border goods.
  // One such product, or any price in points, rules out the invoice and the overseas parcel for
  // the whole order.
  const isOrdinary = !totalPoints && !goods.some(({ product }) => customsChannelOf(product))
  return {
    goodsList: described.filter(({ multGoodsList }) => !multGoodsList),
    mergeGoodList: described.filter(({ multGoodsList }) => multGoodsList),
    promotionVoMap: describeExchanges(goods),
    goodsDisabledList: unavailable.map(({ item, reason }) => ({
      title: item.product.title,
      disabledResaon: reason,
      skus: [describeSku(item)],
    })),
    actualTotalPrice: yuan(sum(goods, (one) => sum([one, ...one.exchanges], listedTotal))),
    totalPoints,
    nums: sum(goods, ({ parts }) => piecesOf(parts)),
    activityVo: {
      fullAmountDiscount: orderDiscountOf(purchase) ?? 0,
      joinFullAmountDiscount: goods.some(({ product }) => orderDiscountFor(product.id)),
    },
    reducePriceActivity: describeReductionOffer(quote),
    showInvoiceSwitch: isOrdinary && goods.length > 0,
    overseaPackageSupport: Number(
      isOrdinary && !groupOf(purchase) && purchase.kind !== 'replenishment',
    ),
  }
}
