import { FREIGHT_TYPE } from './codes'
import type { ConfirmGoods, ConfirmSku, FreightRule } from './confirm-records'

const NO_RULE = -1

const priceText = (price?: number) => `运费 ¥${Number(price ?? 0)}`

function ruleText(rule?: FreightRule): string {
  if (rule?.freightType === FREIGHT_TYPE.NOT_DELIVERED) return '该规格该地区不发货'
  if (rule?.freightType === FREIGHT_TYPE.CHARGED) return priceText(rule.freightPrice)
  return rule?.freightType === FREIGHT_TYPE.FREE ? '该规格该地区包邮' : ''
}

/** The position and the texts of the first rule that covers the SKU. */
export function _handerSkuSort(freightDetail: FreightRule[] | null | undefined, skuId: number) {
  const rules = freightDetail ?? []
  const freightSort = rules.findIndex(({ skuIds }) => skuIds?.map(String).includes(String(skuId)))
  const rule = rules[freightSort]
  return {
    freightSort,
    freightText: ruleText(rule),
    freightTransfeText: rule?.freightTransferFlag ? priceText(rule.freightTransferPrice) : '',
  }
}

export const sortDescFn = (one: Pick<ConfirmSku, 'freightSort'>, other: typeof one) =>
  (one.freightSort ?? NO_RULE) - (other.freightSort ?? NO_RULE)

/** Sorts the SKUs by freight rule, in place, and gives a rule's texts to the first of its SKUs. */
export function _handerGoodsSku(goods: ConfirmGoods, previousSort = NO_RULE): ConfirmGoods {
  goods.skus = goods.skus
    .map((sku) => ({ sku, ..._handerSkuSort(goods.freightDetail, sku.skuId) }))
    .sort(sortDescFn)
    .map(({ sku, freightSort, ...texts }, index, sorted) => {
      const isFirst = freightSort !== (sorted[index - 1]?.freightSort ?? previousSort)
      return { ...sku, freightSort, ...(isFirst && texts) }
    })
  return goods
}

/** Puts the SKU with a rule's text last among that rule's SKUs, so the text shows below them. */
export function groupByFreight(skus: ConfirmSku[]): ConfirmSku[] {
  const groupOf = ({ freightSort = NO_RULE }: ConfirmSku) =>
    freightSort === NO_RULE ? Number.MAX_SAFE_INTEGER : freightSort
  const hasText = ({ freightText }: ConfirmSku) => Number(Boolean(freightText))
  return [...skus].sort(
    (one, other) => groupOf(one) - groupOf(other) || hasText(one) - hasText(other),
  )
}
