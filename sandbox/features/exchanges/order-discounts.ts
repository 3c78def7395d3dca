import { ORDER_DISCOUNT_TYPE } from '@/service/product/codes'
import { ended, requireCampaign, running, upcoming } from '../campaigns/schedule.ts'
import type { ExchangeOffer } from './exchange-offer.ts'

/** What can be bought alone after enough paid orders. */
export interface OrderDiscount extends ExchangeOffer {
  subName?: string
  /** The name of a sample picture. */
  cover?: string
  /** An `ORDER_DISCOUNT_TYPE`. */
  activityType: number
  payAmount?: number
  productQty?: number
  /** The goods that count towards the threshold; without a list, all do. */
  countedIds?: number[]
}

const { AMOUNT, EVERY_AMOUNT, QUANTITY } = ORDER_DISCOUNT_TYPE

export const orderDiscounts: OrderDiscount[] = [
  {
    id: 1,
    name: '美妆下单，半价换购',
    subName: '实付每满300元，可换购1件',
    cover: 'scenes/dressing-table.webp',
    ...running,
    activityType: EVERY_AMOUNT,
    payAmount: 300,
    countedIds: [1304, 1311, 1337, 1336, 1313, 1338, 1302],
    goodsIds: [1305, 1324, 1407, 1415, 1319, 1013],
    rate: 0.5,
  },
  {
    id: 2,
    name: '全场满20件，六折换购',
    ...running,
    activityType: QUANTITY,
    productQty: 20,
    goodsIds: [1025, 1129, 1403],
    rate: 0.6,
  },
  {
    id: 3,
    name: '鞋履下单换购',
    subName: '明天开始',
    ...upcoming,
    activityType: AMOUNT,
    payAmount: 500,
    countedIds: [1202, 1207, 1209],
    goodsIds: [1115, 1117],
    rate: 0.6,
  },
  {
    id: 4,
    name: '新年下单换购',
    ...ended,
    activityType: AMOUNT,
    payAmount: 800,
    countedIds: [1119, 1120, 1122],
    goodsIds: [1409, 1416],
    rate: 0.5,
  },
]

export const requireOrderDiscount = (id: unknown) => requireCampaign(orderDiscounts, id)

/** The discount that a product's page and its confirmation point to. */
export const orderDiscountFor = (goodsId: number) =>
  orderDiscounts.find(
    ({ days, countedIds }) => days === running.days && countedIds?.includes(goodsId),
  )
