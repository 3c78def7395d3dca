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
import { findProductOfSku } from '../catalogue/products.ts'
import { accounts } from '../account/accounts.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import type { Order } from './order.ts'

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
    // These two count towards purchase limits.
    { state: STATE_END, minutesAgo: 26 * days, lines: [line(132301, 4)] },
    { state: STATE_END, minutesAgo: 33 * days, lines: [line(101601)] },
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

function sampleOrder(world: World, uid: number, sample: Sample, index: number): Order {
  const { state, minutesAgo, minutesToPay } = sample
  const { userName, userPhone } = accounts(world).find((account) => account.uid === uid)!
  const createTime = now(world) - minutesAgo * minute
  const lines = sample.lines.map(({ skuId, qty }) => {
    const { id, skuList } = findProductOfSku(world, skuId)!
    const price = Math.round(skuList.find((sku) => sku.skuId === skuId)!.price * 100)
    return { goodsId: id, skuId, qty, price, paid: price * qty }
  })
  const total = lines.reduce((sum, { paid }) => sum + paid, 0)
  const orderNo = `Q${uid}${9000 - index}`
  const isPaid = state !== STATE_WAIT_PAYMENT && state !== STATE_CANCELED
  return {
    orderNo,
    mainOrderNo: `M${orderNo}`,
    uid,
    state,
    createTime,
    autoCancelTime: minutesToPay && now(world) + minutesToPay * minute,
    payTime: isPaid ? createTime + minute : undefined,
    consignee: {
      addressId: uid * 100 + 1,
      name: userName,
      cellphone: userPhone,
      provinceName: '浙江省',
      cityName: '杭州市',
      regionName: '西湖区',
      address: '文三路 138 号 2 幢 501 室',
    },
    lines,
    costs: [{ type: 'goods', name: '商品金额', amount: total }],
    total,
    options: {},
  }
}

export const sampleOrders = (world: World): Order[] =>
  Object.entries(samples).flatMap(([uid, own]) =>
    own.map((sample, index) => sampleOrder(world, Number(uid), sample, index)),
  )
