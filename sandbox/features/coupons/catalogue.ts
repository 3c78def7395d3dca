/*
 * Defines the terms of the coupons that the shop issues, in three kinds: platform, gifted and
 * voucher. They are templates: `grantCoupon` copies one into a user's coupon and sets its end from
 * `days`, so the 7 days of `newcomer` count from the moment of granting.
 */
import type { CouponTerms } from './terms.ts'

/**
 * The shared part of a platform coupon for one category. Entries spread it before their own
 * fields, so they can override it, for example with other `days`.
 */
const forCategory = (category: string) => ({
  kind: 'platform' as const,
  name: `${category}专享券`,
  days: 15,
  category,
  description: `限${category}使用，每笔订单限用一张，不与其他平台券叠加。`,
})

/** Every coupon that the shop issues. */
export const COUPONS = {
  newcomer: { couponId: 1, kind: 'platform', name: '全场通用券', value: 2000, days: 7 },
  bags: { couponId: 2, ...forCategory('包袋'), value: 6000, minimumSpend: 59_900 },
  cleaningSet: {
    couponId: 3,
    kind: 'voucher',
    name: '皮具清洁套装',
    value: 5900,
    days: 30,
    category: '包袋',
    picture: 'goods/brush-set.webp',
    isForMembers: true,
  },
  beauty: { couponId: 4, ...forCategory('美妆'), value: 4000, minimumSpend: 30_000 },
  shoes: {
    couponId: 5,
    ...forCategory('鞋履'),
    value: 3000,
    minimumSpend: 19_900,
    givePeriods: [3],
  },
  members: {
    couponId: 6,
    kind: 'platform',
    name: '会员月度礼券',
    value: 1200,
    days: 30,
    description: '会员每月发放，可转赠好友。每件商品限用一张平台券，不抵运费险。',
    isForMembers: true,
    givePeriods: [1, 3, 7],
  },
  autumn: {
    couponId: 7,
    kind: 'platform',
    name: '秋日焕新券',
    value: 5000,
    minimumSpend: 49_900,
    days: 10,
  },
  handCream: {
    couponId: 8,
    kind: 'voucher',
    name: '护手霜旅行装',
    value: 2900,
    days: 30,
    category: '包袋',
    picture: 'goods/hand-body-cream.webp',
    description: '礼品随订单一起发出，退货时请一并寄回。',
  },
  thanks: {
    couponId: 9,
    kind: 'gifted',
    name: '店主心意券',
    value: 850,
    days: 14,
    givePeriods: [24, 72],
  },
  favourites: {
    couponId: 10,
    kind: 'gifted',
    name: '店主私藏好物券',
    value: 2500,
    minimumSpend: 19_900,
    days: 14,
    goodsIds: [1015, 1021, 1024, 1103, 1106, 1109, 1124, 1206, 1303, 1306, 1312, 1318],
    brands: ['新月', '云朵'],
    description: '可与平台券叠加，每件商品限用一张。',
    givePeriods: [24],
    givesLeft: 2,
  },
} satisfies Record<string, CouponTerms>

/**
 * Each `couponId` must be unique, because the first match is returned; an unknown id gives
 * undefined. The result is the shared entry itself and has to be copied before changing it.
 */
export const findTerms = (couponId: number): CouponTerms | undefined =>
  Object.values(COUPONS).find((terms) => terms.couponId === couponId)
