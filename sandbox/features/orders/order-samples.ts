import { findProductOfSku } from '../catalogue/products.ts'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'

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
  /** Before the user has first looked at the orders. */
  minutesAgo: number
  /** From then on. */
  minutesToPay?: number
  lines: OrderedSku[]
}

const minute = 60_000
const hours = 60
const days = 24 * hours

const line = (skuId: number, qty = 1): OrderedSku => ({ skuId, qty })

/** The newest first. 林木 has one order in every state; the one of 小满 soon can't be paid any more. */
const samples: Record<number, Sample[]> = {
  6021: [
    { state: 0, minutesAgo: 28, minutesToPay: 2, lines: [line(112501)] },
    { state: 30, minutesAgo: 9 * days, lines: [line(112501)] },
  ],
  6022: [
    { state: 0, minutesAgo: 1, minutesToPay: 29, lines: [line(100104)] },
    { state: 10, minutesAgo: 5 * hours, lines: [line(100101)] },
    { state: 11, minutesAgo: 20 * hours, lines: [line(110101)] },
    { state: 5, minutesAgo: 22 * hours, lines: [line(140401)] },
    { state: 20, minutesAgo: 2 * days, lines: [line(140701, 3)] },
    { state: 30, minutesAgo: 5 * days, lines: [line(101301)] },
    { state: 80, minutesAgo: 6 * days, lines: [line(111201)] },
    { state: 100, minutesAgo: 12 * days, lines: [line(120102), line(120104)] },
    { state: 500, minutesAgo: 15 * days, lines: [line(130101)] },
    { state: 110, minutesAgo: 17 * days, lines: [line(102401)] },
    { state: 200, minutesAgo: 23 * days, lines: [line(112501, 2)] },
    { state: -1, minutesAgo: 60 * days, lines: [line(131701, 4)] },
  ],
  6023: [{ state: 20, minutesAgo: 3 * days, lines: [line(130101, 2)] }],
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
