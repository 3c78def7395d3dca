/*
 * Picks the return-freight insurance for a product by its category; categories without an entry
 * get none.
 */
import type { Insurance } from '@/service/cart'
import { INSURANCE_TYPE } from '@/service/cart/codes'
import type { Product } from '../catalogue/products.ts'

const optional = { insuranceId: 2, insuranceType: INSURANCE_TYPE.OPTIONAL, premiumAmount: 1.5 }

/** Return-freight insurance by category. Cosmetics can't be returned once opened. */
const offers: Record<string, Insurance> = {
  鞋履: { insuranceId: 1, insuranceType: INSURANCE_TYPE.FROM_MERCHANT, premiumAmount: 0 },
  配饰: optional,
  居家: optional,
  包袋: {
    insuranceId: 3,
    insuranceType: INSURANCE_TYPE.OPTIONAL,
    premiumAmount: 2.8,
    orgPremiumAmount: 4,
    orgPremiumRemark: '限时7折，退换货上门取件',
    companyCode: 'SF',
  },
}

export function insuranceOf({ category, traits, skuList }: Product): Insurance | undefined {
  // Cross-border goods and goods priced in points are excluded before the category is looked at.
  // The first SKU speaks for the whole product here.
  const isExcluded = traits.includes('crossBorder') || skuList[0]!.skuPointsInfo
  return isExcluded ? undefined : offers[category]
}
