import { COUPONS } from '../coupons/catalogue.ts'
import type { Prize } from '../prizes/prize.ts'

export const storeGroups = [
  { id: 1, title: '精选', isShow: 1 },
  { id: 2, title: '美妆个护', isShow: 1 },
  { id: 3, title: '居家好物', isShow: 1 },
  { id: 4, title: '优惠券', isShow: 1 },
  { id: 5, title: '头像装扮', isShow: 1 },
  { id: 6, title: '周年庆', isShow: 0 },
]

/** The first group holds all goods. */
export const ALL_GOODS = 1

interface Terms {
  id: number
  groupId?: number
  labels?: string[]
}

interface ExchangeTerms extends Terms {
  points: number
  /** The price in points while a limited-time offer runs. */
  reducedPoints?: number
  /** The most that one user may exchange. */
  quota?: number
  /** The sale's first and last day, counted from the creation of the world. */
  days?: [start: number, end: number]
}

/** Goods that are sent from the shop's stock. */
export interface SentGoods extends ExchangeTerms {
  skuId: number
  /** The yuan to pay besides the points. */
  exchangePrice?: number
}

export interface VirtualGoods extends ExchangeTerms {
  prize: (Prize & { type: 'coupon' | 'avatarFrame' }) | { type: 'title'; id: number; name: string }
  /** The pieces on offer, and the worth of one in yuan. */
  supply: number
  worth: number
}

/** A points product of the catalogue. It is bought on its own page. */
export interface ListedProduct extends Terms {
  goodsId: number
}

export type StoreGoods = SentGoods | VirtualGoods | ListedProduct

export const storeGoods: StoreGoods[] = [
  {
    id: 3,
    groupId: 2,
    skuId: 130501,
    points: 2190,
    reducedPoints: 1500,
    quota: 1,
    labels: ['包邮'],
  },
  {
    id: 4,
    groupId: 4,
    prize: { type: 'coupon', coupon: COUPONS.forPoints },
    points: 300,
    supply: 500,
    worth: 30,
    labels: ['热兑'],
  },
  { id: 1, groupId: 3, skuId: 140801, points: 950, quota: 2, labels: ['新品', '包邮'] },
  { id: 2, skuId: 111301, points: 600, exchangePrice: 69.9 },
  { id: 5, groupId: 3, goodsId: 1504 },
  { id: 6, groupId: 2, skuId: 133601, points: 3280 },
  { id: 7, goodsId: 1501 },
  {
    id: 8,
    groupId: 4,
    prize: { type: 'coupon', coupon: COUPONS.bags },
    points: 599.5,
    supply: 80,
    worth: 60,
    quota: 1,
  },
  {
    id: 9,
    groupId: 5,
    prize: { type: 'avatarFrame', id: 3, name: '新春头像框' },
    points: 200,
    supply: 1000,
    worth: 6,
    quota: 1,
  },
  {
    id: 10,
    groupId: 5,
    prize: { type: 'title', id: 4, name: '护肤达人头衔' },
    points: 260,
    supply: 1000,
    worth: 8,
    quota: 1,
  },
  { id: 11, groupId: 2, goodsId: 1503 },
  { id: 12, groupId: 3, skuId: 140101, points: 1280, days: [2, 30], labels: ['即将上架'] },
  { id: 13, groupId: 3, skuId: 140401, points: 900, exchangePrice: 19, days: [-30, -2] },
]
