/*
 * Turns goods that are already priced into the product's entry in the confirmation answer, leaving
 * out whatever the buyer can still choose. `describeGoods` merges the partial objects made by the
 * other functions, so a part that doesn't apply adds no keys at all. Sums are worked out in cents
 * and pass through `yuan` only when they are put into the answer. `listedTotal` stays in cents, so
 * that callers can go on calculating with it.
 */
import type { ConfirmGoodsAnswer, ConfirmSkuAnswer, ReduceActivityDetail } from '@/service/cart'
import { POINTS_DEDUCTION_TYPE } from '@/service/product/codes'
import { sum, yuan } from '../../money.ts'
import { reductionsOf } from '../campaigns/campaigns.ts'
import { traitFields } from '../catalogue/rows.ts'
import { customsChannelOf } from './cross-border.ts'
import { freightPrice, freightType, hasFreightBySku } from './freight.ts'
import type { Freight } from './freight.ts'
import { amountOf, isSet, piecesOf } from './items.ts'
import type { Item } from './items.ts'
import { pointsPriceOf } from './quote.ts'
import type { Goods } from './quote.ts'

/** The count-down shows in the last hours of a sale. */
const COUNT_DOWN_TRAITS = ['running', 'ending', 'rounds']

/**
 * Describes one item by itself, so it also serves items that can't be bought and have no `Goods`.
 * `price` is that of a single piece, not multiplied by `qty`, and 0 points become undefined.
 */
export function describeSku(item: Item): ConfirmSkuAnswer {
  const { product, sku, takeAlong } = item
  return {
    skuId: sku.skuId,
    goodsId: product.id,
    title: product.title,
    thumb: sku.thumb,
    propertiesName: sku.propertiesName,
    nums: item.qty,
    price: yuan(item.price),
    marketPrice: sku.marketPrice,
    points: item.points || undefined,
    isHaitao: traitFields(product).isHaitao,
    saleNo: item.saleNo,
    shopCardId: item.cartId,
    promotionActivitySkuId: item.mainSkuId,
    takeAlongBuy: takeAlong?.type,
    takeAlongBuyMainGoodsId: takeAlong?.mainGoodsId,
  }
}

/**
 * An undefined `direct` is priced as 0, so only `freightType` tells goods that can't be sent from
 * goods that travel free. With 1800 direct and 1000 by transfer, the difference is 800 cents in
 * the buyer's favour.
 */
function describeFreight(rules: Freight[]) {
  const direct = freightPrice(rules, 'direct')
  const transfer = freightPrice(rules, 'transfer')
  return {
    freightType: freightType(direct),
    freightPrice: yuan(direct ?? 0),
    ...(transfer !== undefined && {
      freightTransferFlag: true,
      freightTransferPrice: yuan(transfer),
      // Negative when the transfer warehouse is the only way, since no freight is counted till then.
      freightTransferDifferPrice: yuan((direct ?? 0) - transfer),
    }),
  }
}

function describeReductions({ product, reduction: applied }: Goods): ReduceActivityDetail[] {
  return reductionsOf(product).map(({ id, activityTypeName, discountContent }) => {
    // At most one reduction is applied, so the product's other reductions get no shares and a
    // saving of 0.
    const shares = applied?.reduction.id === id ? applied.shares : []
    const saving = sum(shares, (share) => share.saving)
    // Shares without a saving mean that the reduction was tried but its threshold wasn't met. No
    // shares mean that another reduction took its place.
    const reason = shares.length ? '未达到活动门槛' : '不与其他满减活动同享'
    return {
      activityTypeName,
      discountContent,
      discountAmt: yuan(saving),
      discountAmtContent: saving ? undefined : reason,
      reducePriceActivityJoinGoodsDetails: shares.map((share) => ({
        thumbs: share.items.map(({ sku }) => sku.thumb!),
        payAmt: yuan(amountOf(share.items)),
        discountAmt: yuan(share.saving),
      })),
    }
  })
}

/** The parts of a set are sold under the set's id, which its coupons and insurance go by. */
function describeItems({ product, items, parts, insurance }: Goods) {
  // `goodsId` has to follow the spread, because `describeSku` fills in the id of the part's own
  // product.
  const skus = parts.map((part) => ({ ...describeSku(part), goodsId: product.id }))
  // `describeQuote` tells merged goods from others by the presence of `multGoodsList`, so it must
  // stay absent here.
  if (!items.some(isSet)) return { skus, ...insurance }
  return {
    multGoodsList: skus,
    insuranceVoList: insurance && [{ ...insurance, goodsId: product.id }],
  }
}

/** The goods and their freight, less the discounts that the buyer doesn't choose. */
export const listedTotal = (goods: Goods) =>
  goods.amount + (freightPrice(goods.freight, 'direct') ?? 0)

/** What doesn't depend on the buyer's choices. */
export function describeGoods(goods: Goods): ConfirmGoodsAnswer {
  const { product, items, parts, reduction } = goods
  const { id, title, startTime, endTime, traits } = product
  // The first item stands for the whole product, so `items` must not be empty. Where points are
  // asked, a price of 0 means that points alone pay for it.
  const { price, takeAlong, points } = items[0]!
  const { shopType, isHaitao } = traitFields(product)
  return {
    goodsId: id,
    title,
    shopType,
    isHaitao,
    haitaoSource: customsChannelOf(product),
    ...(traits.some((name) => COUNT_DOWN_TRAITS.includes(name)) && { startTime, endTime }),
    ...describeItems(goods),
    nums: piecesOf(parts),
    takeAlongBuy: takeAlong?.type ?? 0,
    takeAlongBuyMainGoodsId: takeAlong?.mainGoodsId,
    ...describeFreight(goods.freight),
    multiFreightSwitch: hasFreightBySku(product),
    freightDetail: goods.freight.map((rule) => ({
      skuIds: rule.skuIds,
      ...describeFreight([rule]),
    })),
    totalPrice: yuan(amountOf(items)),
    actualTotalPrice: yuan(listedTotal(goods)),
    platformPrice: yuan(goods.subsidy),
    economizePrice: yuan(goods.instantDiscount),
    ...(points > 0 && {
      totalPoints: pointsPriceOf(goods),
      pointsDeductionType: price
        ? POINTS_DEDUCTION_TYPE.POINTS_AND_MONEY
        : POINTS_DEDUCTION_TYPE.POINTS_ONLY,
    }),
    ...(reduction && {
      reducePriceId: reduction.reduction.id,
      reducePriceAmt: yuan(goods.reductionSaving),
      allReducePriceActivityDetails: describeReductions(goods),
    }),
  }
}
