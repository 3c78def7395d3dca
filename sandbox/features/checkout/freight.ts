import { FREIGHT_TYPE } from '@/service/cart/codes'
import { sum } from '../../money.ts'
import type { Product } from '../catalogue/products.ts'
import type { Destination } from './destination.ts'

/** In cents. A missing price means that the goods aren't sent that way. */
export interface Freight {
  direct?: number
  transfer?: number
}

export interface SkuFreight extends Freight {
  skuIds: number[]
}

const UNSERVED = '西藏'
/** The one region with a transfer warehouse. */
const REMOTE = '新疆'
/** Neighbourhood groups deliver from local stores. */
const GROUP_REGION = '浙江'

const FEES = { usual: 800, remote: 1800, transfer: 1000 }

export const hasFreightBySku = ({ traits }: Product) => traits.includes('freightBySku')

/** Most goods travel free. Those that take part in the free-shipping offer have a fee to save. */
const hasFee = ({ traits, labels }: Product) => traits.includes('heavy') || labels.includes('包邮')

/** Where freight is set per SKU, the first is too cheap to travel free and the last too bulky to fly. */
function skuFreight(product: Product, skuId: number, province: string): Freight {
  const position = product.skuList.findIndex((sku) => sku.skuId === skuId)
  const isBySku = hasFreightBySku(product)
  if (province.startsWith(UNSERVED)) return {}
  if (!province.startsWith(REMOTE)) {
    return { direct: (isBySku ? position === 0 : hasFee(product)) ? FEES.usual : 0 }
  }
  const isBulky = isBySku && position === product.skuList.length - 1
  const canFly = !isBulky && !product.traits.includes('noAirFreight')
  return { direct: canFly ? FEES.remote : undefined, transfer: FEES.transfer }
}

/** The SKUs grouped by what they cost to send. Each group is charged once. */
export function freightRules(
  product: Product,
  skuIds: number[],
  to?: Destination,
  isGroup = false,
) {
  const province = to?.consignee.provinceName ?? GROUP_REGION
  const isServed = !isGroup || province.startsWith(GROUP_REGION)
  const rules: SkuFreight[] = []
  for (const skuId of skuIds) {
    const { direct, transfer }: Freight = isServed ? skuFreight(product, skuId, province) : {}
    const rule = rules.find((one) => one.direct === direct && one.transfer === transfer)
    if (rule) rule.skuIds.push(skuId)
    else rules.push({ skuIds: [skuId], direct, transfer })
  }
  return rules
}

/** Undefined when any of the SKUs isn't sent that way. */
export const freightPrice = (rules: Freight[], way: keyof Freight) =>
  rules.some((rule) => rule[way] === undefined) ? undefined : sum(rules, (rule) => rule[way]!)

/** A choice of the transfer warehouse outlives a change of address, but counts only where offered. */
export const goesByTransfer = (rules: Freight[], isChosen: boolean) =>
  isChosen && freightPrice(rules, 'transfer') !== undefined

export function freightType(price?: number) {
  if (price === undefined) return FREIGHT_TYPE.NOT_DELIVERED
  return price ? FREIGHT_TYPE.CHARGED : FREIGHT_TYPE.FREE
}
