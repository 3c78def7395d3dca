import {
  STATE_AFTERSALING,
  STATE_CANCELED,
  STATE_CLOSED,
  STATE_DELETED,
  STATE_END,
  STATE_FINISH,
  STATE_GROUP_WAIT,
  STATE_REFUNDING,
  STATE_WAIT_PAYMENT,
  STATE_WAIT_PREPARE,
  STATE_WAIT_RECEIVE,
  STATE_WAIT_SEND,
} from '@/constants/order'
import { minute } from '../../durations.ts'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { findProductOfSku } from '../catalogue/products.ts'

export interface StoredOrder {
  orderNo: string
  state: number
  createTime: number
  autoCancelTime?: number
  lines: OrderedSku[]
}

interface OrderedSku {
  skuId: number
  qty: number
}

interface Sample {
  state: number
  /** The order's age when the samples are created. */
  minutesAgo: number
  /** The time left to pay when the samples are created. */
  minutesToPay?: number
  lines: OrderedSku[]
}

const hours = 60
const days = 24 * hours

const line = (skuId: number, qty = 1): OrderedSku => ({ skuId, qty })

/** Orders by uid, newest first. 林木 has one in every state; 小满's unpaid one expires soon. */
const samples: Record<number, Sample[]> = {
  6021: [
    { state: STATE_WAIT_PAYMENT, minutesAgo: 28, minutesToPay: 2, lines: [line(112501)] },
    { state: STATE_FINISH, minutesAgo: 9 * days, lines: [line(112501)] },
  ],
  6022: [
    { state: STATE_WAIT_PAYMENT, minutesAgo: 1, minutesToPay: 29, lines: [line(100104)] },
    { state: STATE_WAIT_SEND, minutesAgo: 5 * hours, lines: [line(100101)] },
    { state: STATE_WAIT_PREPARE, minutesAgo: 20 * hours, lines: [line(110101)] },
    { state: STATE_GROUP_WAIT, minutesAgo: 22 * hours, lines: [line(140401)] },
    { state: STATE_WAIT_RECEIVE, minutesAgo: 2 * days, lines: [line(140701, 3)] },
    { state: STATE_FINISH, minutesAgo: 5 * days, lines: [line(101301)] },
    { state: STATE_AFTERSALING, minutesAgo: 6 * days, lines: [line(111201)] },
    { state: STATE_REFUNDING, minutesAgo: 12 * days, lines: [line(120102), line(120104)] },
    { state: STATE_CANCELED, minutesAgo: 15 * days, lines: [line(130101)] },
    { state: STATE_CLOSED, minutesAgo: 17 * days, lines: [line(102401)] },
    { state: STATE_END, minutesAgo: 23 * days, lines: [line(112501, 2)] },
    { state: STATE_DELETED, minutesAgo: 60 * days, lines: [line(131701, 4)] },
  ],
  6023: [{ state: STATE_WAIT_RECEIVE, minutesAgo: 3 * days, lines: [line(130101, 2)] }],
}

export const sampleOrders = (uid: number, now: number): StoredOrder[] =>
  (samples[uid] ?? []).map(({ state, minutesAgo, minutesToPay, lines }, index) => ({
    orderNo: `Q${uid}${String(9000 - index)}`,
    state,
    createTime: now - minutesAgo * minute,
    autoCancelTime: minutesToPay && now + minutesToPay * minute,
    lines,
  }))

export function describeLine(world: World, { skuId, qty }: OrderedSku) {
  const { id, title, picture: name, skuList } = findProductOfSku(world, skuId)!
  const { propertiesName, price } = skuList.find((sku) => sku.skuId === skuId)!
  return {
    productId: id,
    skuId,
    skuName: propertiesName,
    productImg: picture(`goods/${name}.webp`),
    productName: title,
    productOrgAmt: price * qty,
    qty,
  }
}
