/*
 * Turns the back end's priced order into the shape that the app works with. An ordinary purchase
 * first unfolds merged goods, then moves ordinary take-along goods to the end, and only then
 * completes the SKUs and, where needed, their freight labels. A replenishment takes a shorter path
 * that only completes SKUs. Both copy what they change and leave the answer as it was.
 */
import { TAKE_ALONG_TYPE } from './codes'
import type {
  ConfirmAnswer,
  ConfirmGoods,
  ConfirmGoodsAnswer,
  ConfirmInfo,
  ConfirmSku,
  ConfirmSkuAnswer,
} from './confirm-records'
import { _handerGoodsSku, groupByFreight } from './freight-labels'

const completeSku = (sku: ConfirmSkuAnswer, title: string): ConfirmSku => ({
  ...sku,
  qty: sku.nums ?? sku.num ?? 0,
  image: sku.thumb,
  skuName: sku.propertiesName,
  title,
})

function withSkus(goods: ConfirmGoodsAnswer): ConfirmGoods {
  // An empty SKU title also falls back to the title of the goods.
  const skus = (goods.skus ?? []).map((sku) => completeSku(sku, sku.title || goods.title))
  return { ...goods, skus }
}

function withFreightLabels(goods: ConfirmGoods): ConfirmGoods {
  return { ...goods, skus: groupByFreight(_handerGoodsSku(goods).skus) }
}

/** Gives merged goods the shape of any other goods. */
function unfoldMerged(merged: ConfirmGoodsAnswer) {
  // The insurance's `goodsId` is renamed because the spread below would otherwise replace the
  // product's own id. With goods 99, a first SKU of goods 3 and insurance under 7, `goodsId` is 3
  // and `insuranceVoGoodsId` is 7.
  const { goodsId: insuranceVoGoodsId, ...insurance } = merged.insuranceVoList?.[0] ?? {}
  const skus = merged.multGoodsList ?? []
  const goodsId = skus[0]?.goodsId ?? merged.goodsId
  return { ...merged, ...insurance, insuranceVoGoodsId, goodsId, skus }
}

function markTakeAlong(goods: ConfirmGoodsAnswer): ConfirmGoodsAnswer {
  // `||` lets a SKU marked 0 inherit the mark of its goods.
  const skus = goods.skus?.map((sku) => ({
    ...sku,
    takeAlongBuy: sku.takeAlongBuy || goods.takeAlongBuy || TAKE_ALONG_TYPE.NONE,
  }))
  return { ...goods, skus }
}

const isTakeAlong = (goods: ConfirmGoodsAnswer) => goods.takeAlongBuy === TAKE_ALONG_TYPE.ORDINARY

const mapExchangeGoods = (
  { promotionVoMap }: ConfirmAnswer,
  complete: (goods: ConfirmGoodsAnswer) => ConfirmGoods,
) =>
  Object.fromEntries(
    Object.entries(promotionVoMap ?? {}).map(([id, list]) => [id, (list ?? []).map(complete)]),
  )

/** `isPromotion`: the purchase uses an order discount, which rules out paying with points. */
export function completeConfirmation(answer: ConfirmAnswer, isPromotion: boolean): ConfirmInfo {
  function complete(sent: ConfirmGoodsAnswer, isExchange = false): ConfirmGoods {
    const goods = withSkus(isPromotion ? { ...sent, pointsAvailable: false } : sent)
    // For merged goods this looks up the id of their first SKU's product, so unfolding has to come
    // first.
    const hasExchange = answer.promotionVoMap?.[goods.goodsId]
    const isLabelled = isExchange || isPromotion || hasExchange || goods.multiFreightSwitch
    return isLabelled ? withFreightLabels(goods) : goods
  }

  const all = [...(answer.goodsList ?? []), ...(answer.mergeGoodList ?? []).map(unfoldMerged)]
  // Both filters keep the relative order. Brand take-along goods stay among the main goods.
  const ordered = [...all.filter((goods) => !isTakeAlong(goods)), ...all.filter(isTakeAlong)]
  return {
    ...answer,
    goodsList: ordered.map((goods) => complete(markTakeAlong(goods))),
    promotionVoMap: mapExchangeGoods(answer, (goods) => complete(goods, true)),
    disabledGoods: (answer.goodsDisabledList ?? []).flatMap(({ title, disabledResaon, skus }) =>
      (skus ?? []).map((sku) => ({ ...sku, goodTitle: title, disabledResaon })),
    ),
  }
}

/**
 * Here the goods' title replaces a SKU's own.
 */
export function completeReplenishment(answer: ConfirmAnswer): ConfirmInfo {
  const complete = (goods: ConfirmGoodsAnswer) => ({
    ...goods,
    skus: (goods.skus ?? []).map((sku) => completeSku(sku, goods.title)),
  })
  return {
    ...answer,
    goodsList: (answer.goodsList ?? []).map(complete),
    promotionVoMap: mapExchangeGoods(answer, complete),
  }
}
