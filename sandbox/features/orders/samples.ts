/*
 * Describes the orders that the sample accounts start with, in a shorter form than `Order`. The
 * helpers `sample`, `unpaid` and `prompting` build single entries, themed lists gather these, and
 * `samples` joins the lists by uid. Times are given as ages and remaining time rather than dates,
 * so the entries hold no fixed moment. Constants such as `insured` are shared between entries, and
 * the helpers copy only the top level of what they get.
 */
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
import { ORDER_FROM_TYPE } from '@/service/order/line-types'
import { day, hour, minute } from '../../durations.ts'
import type { Order } from './order.ts'

/** The price is in yuan; without it, the catalogue's applies. */
type Goods = [skuId: number, qty?: number, price?: number]

/** Any other field of an order may be given too. */
export interface Sample extends Partial<Omit<Order, 'lines'>> {
  /**
   * One of the STATE_ constants. The other fields have to suit it, since nothing here checks, for
   * example, that `timeToPay` goes with an unpaid order.
   */
  state: number
  /** The order's age when the samples are created. */
  age: number
  /** The time left to pay when the samples are created. */
  timeToPay?: number
  /**
   * Takes the place of the order's full lines, which the interface omits. `[140701, 3]` is three
   * pieces at the catalogue's price, while `[150101, 1, 0]` is one piece at a given price of zero,
   * which is not the same as leaving the price out.
   */
  lines: Goods[]
  /** In yuan. */
  freight?: number
  /** By default, the account's own address. */
  addressId?: number
  /** The orders of exchange goods. */
  children?: { lines: Goods[]; state?: number; freight?: number }[]
  /** The goods of a take-along order placed with this one. */
  takeAlong?: Goods[]
}

const { GIFT, POINTS, EXCHANGE_PURCHASE, NO_LOGISTICS, GROUP_RELAY } = ORDER_FROM_TYPE
const GROUP_BUY = 9

/**
 * Address ids for account 6022's samples. An entry without one of them uses that account's default
 * address.
 */
const [chengdu, suzhou, xinjiang, harbin] = [602202, 602203, 602204, 602206]
/**
 * Made for spreading into an entry. An `options` written after the spread would replace this whole
 * object and lose the channel, so further options must be merged by hand.
 */
const yuanfan = { addressId: 901, options: { overseaPackageChannel: 'YUANFAN' } }
const haiou = { addressId: 902, options: { overseaPackageChannel: 'HAIOU' } }

/**
 * `more` is spread last, so its fields win over the first three arguments. The spread is shallow:
 * a given `offers` or `options` is taken over as the same object, not merged or cloned.
 */
const sample = (state: number, age: number, lines: Goods[], more?: Partial<Sample>): Sample => ({
  state,
  age,
  lines,
  ...more,
})

/**
 * Age and remaining time are independent. The first entry of `everyState` is 1 minute old with 29
 * left, which adds up to the 30 minutes of `TIME_TO_PAY`, but those in `unpaidKinds` have 23 hours
 * left although they are under an hour old.
 */
const unpaid = (age: number, timeToPay: number, lines: Goods[], more?: Partial<Sample>) =>
  sample(STATE_WAIT_PAYMENT, age, lines, { timeToPay, ...more })

/**
 * The text goes into the markup unescaped, so it may hold tags, as the `<b>` in one of the cancel
 * cases does. The result fills the whole `offers` field, so an entry that needs further offers
 * can't simply add a second `offers` beside it.
 */
const prompting = (type: number, text: string, freeShippingId?: number): Partial<Sample> => ({
  offers: { cancelPrompt: { type, html: `<p>${text}</p>`, freeShippingId } },
})

/**
 * Both are marked as won, unlike those in `freebies`, which leave `isWon` unset.
 */
const wonFreebies = [
  { id: 1, title: '前 100 名送发圈', isWon: true },
  { id: 2, title: '前 500 名送积分', isWon: true },
]

/**
 * Used whole by two finished orders, while the group relay order takes `slice(1)` and so has only
 * the one with id 4.
 */
const freebies = [
  { id: 3, title: '前 10 单送好礼' },
  { id: 4, title: '前 30 件送优惠券' },
]

/**
 * Twelve orders in twelve different states, from a minute to 60 days old. Account 6022's list
 * starts with them, so one more entry here would shift the place, and with it the number, of every
 * later sample of that account.
 */
const everyState = [
  unpaid(minute, 29 * minute, [[100104]]),
  sample(STATE_WAIT_SEND, 5 * hour, [[100101]], {
    offers: { priorityDelivery: true, delayedDelivery: true },
  }),
  sample(STATE_WAIT_PREPARE, 20 * hour, [[110101]]),
  sample(STATE_GROUP_WAIT, 22 * hour, [[140401]], {
    fromType: GROUP_BUY,
    options: { groupBuyActId: 1, subGroupIndex: 1 },
  }),
  sample(STATE_WAIT_RECEIVE, 2 * day, [[140701, 3]]),
  sample(STATE_FINISH, 5 * day, [[101301]]),
  sample(STATE_AFTERSALING, 6 * day, [[111201]]),
  sample(STATE_REFUNDING, 12 * day, [[120102], [120104]]),
  sample(STATE_CANCELED, 15 * day, [[130101]]),
  sample(STATE_CLOSED, 17 * day, [[102401]]),
  sample(STATE_END, 23 * day, [[112501, 2]]),
  sample(STATE_DELETED, 60 * day, [[131701, 4]]),
]

/**
 * Unpaid orders that differ in what belongs to them: another address, two exchange orders (the
 * second with 6 yuan freight), a take-along order, and goods paid with 440 points plus 45 yuan.
 */
const unpaidKinds = [
  unpaid(10 * minute, 23 * hour, [[101701], [111301]], { addressId: chengdu }),
  unpaid(20 * minute, 23 * hour, [[110901]], {
    children: [{ lines: [[112701, 1, 39]] }, { lines: [[140801, 1, 59]], freight: 6 }],
  }),
  unpaid(30 * minute, 23 * hour, [[110301]], { takeAlong: [[132701, 1, 49]] }),
  unpaid(40 * minute, 23 * hour, [[150301, 1, 45]], { fromType: POINTS, points: 440 }),
]

/**
 * All of these wait to be sent and carry no priority wish, so `canCancel` holds for each as
 * described here. They differ in what cancelling has to mention: a prompt of type 3, 4 or 5, the
 * exchange purchase, a warning text or freebies already won. Only the type 4 prompt names a free
 * shipping offer.
 */
const cancelCases = [
  sample(
    STATE_WAIT_SEND,
    6 * hour,
    [[112801]],
    prompting(3, '定制商品已开始刻字，如需取消请联系客服。'),
  ),
  sample(
    STATE_WAIT_SEND,
    7 * hour,
    [[141801]],
    prompting(4, '取消后将<b>不再满足包邮条件</b>。', 5),
  ),
  sample(
    STATE_WAIT_SEND,
    8 * hour,
    [[131201]],
    prompting(5, '该订单使用的限时优惠取消后不再恢复。'),
  ),
  sample(STATE_WAIT_SEND, 9 * hour, [[131401, 1, 89]], { fromType: EXCHANGE_PURCHASE }),
  sample(STATE_WAIT_SEND, 10 * hour, [[133701]], {
    addressId: suzhou,
    offers: {
      orderDiscountId: 1,
      cancelWarning: '取消后，本单获得的抽奖机会将被收回，确认取消吗？',
    },
  }),
  sample(STATE_WAIT_SEND, 11 * hour, [[120201]], {
    addressId: harbin,
    offers: { freebies: wonFreebies },
  }),
]

/**
 * Kinds that the lists above don't cover, such as gifts, transfers and consolidations. The fields
 * also steer `parcelsFor`: the order with three lines gets three parcels, and the one with
 * `isTransfer` gets two, of which the second has a problem.
 */
const otherKinds = [
  sample(STATE_WAIT_SEND, 12 * hour, [[111601]], { takeAlong: [[131601, 1, 79]] }),
  sample(STATE_WAIT_SEND, 13 * hour, [[150101, 1, 0]], { fromType: POINTS, points: 590 }),
  sample(STATE_WAIT_SEND, 14 * hour, [[102501]], {
    ...yuanfan,
    consolidation: { state: 1, isUnbound: true },
  }),
  sample(STATE_WAIT_SEND, 15 * hour, [[102701]], {
    ...haiou,
    consolidation: { state: 1, isUnbound: true },
  }),
  sample(STATE_WAIT_RECEIVE, 50 * hour, [[101801], [140301, 2], [141301]], { addressId: chengdu }),
  sample(STATE_WAIT_RECEIVE, 3 * day, [[140601, 1, 0]], { fromType: GIFT }),
  sample(STATE_WAIT_RECEIVE, 4 * day, [[140901]], {
    addressId: xinjiang,
    freight: 12,
    options: { isTransfer: true },
  }),
  sample(STATE_WAIT_RECEIVE, 5 * day, [[111901]], {
    children: [{ lines: [[112701, 1, 39]], state: STATE_END }, { lines: [[131401, 1, 89]] }],
  }),
  sample(STATE_WAIT_RECEIVE, 6 * day, [[112901]], {
    ...yuanfan,
    consolidation: { state: 20, isVerifying: true },
  }),
  sample(STATE_WAIT_RECEIVE, 7 * day, [[102201]], {
    ...yuanfan,
    consolidation: { state: 30, owesFreight: true },
  }),
  sample(STATE_WAIT_RECEIVE, 8 * day, [[111501]], { ...haiou, consolidation: { state: 30 } }),
  sample(STATE_FINISH, 9 * day, [[132801]], { offers: { freeOrder: 'won', freebies } }),
  sample(STATE_FINISH, 10 * day, [[150101, 1, 0]], { fromType: POINTS, points: 590 }),
  sample(STATE_FINISH, 11 * day, [[132701, 1, 0]], { fromType: GIFT }),
  sample(STATE_END, 25 * day, [[141001]], {
    fromType: GROUP_RELAY,
    options: { groupRelayId: 1 },
    offers: { freebies: freebies.slice(1) },
  }),
  sample(STATE_END, 31 * day, [[100601]], { fromType: NO_LOGISTICS }),
  sample(STATE_CLOSED, 40 * day, [[131101]], { offers: { freeOrder: 'lost' } }),
]

/**
 * The goods' price is in yuan, but `total` and the amounts are in cents, so 269 appears again as
 * 26,900. The rows must add up to the total: 26,900 + 0 + 150 - 3000 - 1500 - 500 = 22,050. The
 * 500 points match the 500 cents taken off in the last row.
 */
const withEveryRow = sample(STATE_FINISH, 7 * day, [[110701, 1, 269]], {
  total: 22_050,
  points: 500,
  costs: [
    { type: 'goods', name: '商品金额', amount: 26_900 },
    { type: 'freight', name: '运费', amount: 0 },
    { type: 'freight_insurance', name: '退换无忧', amount: 150 },
    { type: 'plat_subsidy', name: '平台补贴', amount: -3000 },
    { type: 'lucky_red_envelope', name: '用户赠券-阿岚', amount: -1500 },
    { type: 'points', name: '积分抵扣', amount: -500 },
  ],
  options: { remark: '工作日送到前台即可', freightInsType: 2 },
  offers: {
    stepAwards: [
      {
        id: 1,
        type: 2,
        desc: '满 300 减 30 券',
        rewardQuantity: 2,
        awardInfo: '<p>已放入卡包</p>',
      },
    ],
  },
})

/**
 * Entries that receive this hold the very same `options` object, so changing it through one of
 * them would change the others too.
 */
const insured = { options: { freightInsType: 2 } }

/** The after-sale samples are requests on these, by their place. */
const afterSaleCases = [
  sample(STATE_AFTERSALING, 8 * day, [[110701], [140301, 2], [141301]], insured),
  sample(STATE_AFTERSALING, 9 * day, [[100101, 2]]),
  sample(STATE_AFTERSALING, 10 * day, [
    [101801, 2],
    [140701, 3],
  ]),
  sample(STATE_AFTERSALING, 11 * day, [[111901, 2]]),
  sample(STATE_CLOSED, 12 * day, [[111201]], { ...insured, cancelReason: undefined }),
  sample(
    STATE_FINISH,
    13 * day,
    [
      [112501, 3],
      [131701, 4],
    ],
    insured,
  ),
  sample(STATE_FINISH, 14 * day, [
    [120102, 2],
    [130101, 2],
  ]),
]

/**
 * Orders by uid. 林木 has every state and kind; 小满's unpaid one expires soon. A sample's number
 * follows from its place here, so add new ones at the end.
 */
export const samples: Record<number, Sample[]> = {
  6020: [
    ...afterSaleCases,
    sample(STATE_END, 40 * day, [[110701]], insured),
    // Its return raises the lottery, puzzle and cosmetics questions.
    sample(STATE_FINISH, 6 * day, [[133101]], { offers: { freebies } }),
    // Returned together with its voucher's gift.
    sample(STATE_CLOSED, 15 * day, [[110701]], { cancelReason: undefined }),
    // Engraved goods, one of which was reissued through the transfer warehouse.
    sample(STATE_FINISH, 16 * day, [[112801, 2]], { freight: 12, options: { isTransfer: true } }),
  ],
  6021: [
    unpaid(28 * minute, 2 * minute, [[112501]]),
    sample(STATE_FINISH, 9 * day, [[112501]]),
    // These two count towards purchase limits.
    sample(STATE_END, 26 * day, [[132301, 4]]),
    sample(STATE_END, 33 * day, [[101601]]),
  ],
  6022: [...everyState, ...unpaidKinds, ...cancelCases, ...otherKinds, withEveryRow],
  6023: [
    sample(STATE_WAIT_RECEIVE, 3 * day, [[130101, 2]], {
      addressId: 602304,
      freight: 12,
      options: { isTransfer: true },
    }),
    // The sample invoices cover these.
    sample(STATE_END, 24 * day, [[101301]]),
    sample(STATE_END, 27 * day, [[112501, 2]]),
    sample(STATE_END, 29 * day, [[132801]]),
    sample(STATE_END, 32 * day, [[100601]]),
    sample(STATE_END, 35 * day, [[112701]]),
    sample(STATE_END, 38 * day, [[101301], [112501], [132801], [100601]]),
  ],
}
