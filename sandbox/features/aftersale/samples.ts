/*
 * Builds the after-sale requests that a world starts with, covering the request types in many
 * states. Each short sample row is expanded into a full request whose times, trail, messages and
 * parcels fit its state. Completed ones are also settled, which writes to their orders and to the
 * wallet, so the orders must exist in the world beforehand.
 */
import {
  AFTERSALE_CANCEL,
  AFTERSALE_CHECK,
  AFTERSALE_CLOSED,
  AFTERSALE_COMPLETE,
  AFTERSALE_INIT,
  AFTERSALE_PAY_PLATFORM,
  AFTERSALE_PAY_SELLER,
  AFTERSALE_REJECT,
  AFTERSALE_REPLY,
} from '@/constants/order'
import { isReturningType, SALE_TYPE } from '@/service/aftersale/kinds'
import { day, hour } from '../../durations.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { findOrder } from '../orders/book.ts'
import { describeLine } from '../orders/describe.ts'
import type { Order } from '../orders/order.ts'
import { credit } from '../wallet/book.ts'
import { endsInNewParcel, endsInRefund, isOpen, isUnserved, TIME_TO_SEND_BACK } from './sale.ts'
import type { Sale } from './sale.ts'

/**
 * The last member is spread over the built request, so it can override the fields set before it.
 */
type Sample = [
  orderNo: string,
  skuId: number,
  type: number,
  state: number,
  reason: string,
  more?: Partial<Sale>,
]

const { RETURN, REISSUE, COMPENSATION, EXCHANGE, REFUND, REFUSAL } = SALE_TYPE
const faulty = (description: string) => ({ isQuality: true, description })

/** Each is for one piece. The numbers run from S70000001 by place, so add new ones at the end. */
const samples: Sample[] = [
  ['Q60209000', 110701, RETURN, AFTERSALE_PAY_PLATFORM, '做工问题', faulty('接缝处有开线。')],
  ['Q60209000', 140301, RETURN, AFTERSALE_PAY_PLATFORM, '不喜欢/不想要'],
  ['Q60209000', 141301, EXCHANGE, AFTERSALE_PAY_PLATFORM, '商品破损', faulty('边角有磕痕。')],
  ['Q60208999', 100101, RETURN, AFTERSALE_INIT, '不喜欢/不想要'],
  ['Q60208999', 100101, EXCHANGE, AFTERSALE_PAY_SELLER, '商品破损', faulty('到手时外盒已压坏。')],
  ['Q60208998', 101801, REISSUE, AFTERSALE_INIT, '少件/漏发', faulty('买了两件，只收到一件。')],
  ['Q60208998', 140701, REFUND, AFTERSALE_CHECK, '与商家协商一致'],
  ['Q60208998', 140701, COMPENSATION, AFTERSALE_CHECK, '商品破损', faulty('包装有破口。')],
  ['Q60208997', 111901, REFUSAL, AFTERSALE_PAY_PLATFORM, '不喜欢/不想要'],
  ['Q60208997', 111901, REFUSAL, AFTERSALE_CHECK, '快递一直未送到', { rejectExtendType: 1 }],
  ['Q60208996', 111201, RETURN, AFTERSALE_COMPLETE, '做工问题', faulty('有一处明显的瑕疵。')],
  ['Q60208995', 112501, EXCHANGE, AFTERSALE_COMPLETE, '商品破损', faulty('表面有划痕。')],
  ['Q60208995', 131701, REISSUE, AFTERSALE_COMPLETE, '少件/漏发', faulty('少发了一件。')],
  ['Q60208995', 131701, COMPENSATION, AFTERSALE_COMPLETE, '商品破损', faulty('外包装受潮。')],
  ['Q60208995', 112501, REFUND, AFTERSALE_COMPLETE, '与商家协商一致'],
  ['Q60208994', 120102, REFUSAL, AFTERSALE_COMPLETE, '包裹破损', { refuseType: 1 }],
  ['Q60208994', 130101, REFUND, AFTERSALE_REJECT, '与商家协商一致'],
  ['Q60208994', 130101, COMPENSATION, AFTERSALE_REPLY, '与描述不符', faulty('颜色比图片深。')],
  ['Q60208994', 130101, RETURN, AFTERSALE_CANCEL, '不喜欢/不想要'],
  ['Q60208994', 120102, RETURN, AFTERSALE_CLOSED, '不喜欢/不想要'],
  ['Q60228994', 111201, REFUND, AFTERSALE_INIT, '与商家协商一致'],
  ['Q60208991', 110701, RETURN, AFTERSALE_COMPLETE, '不喜欢/不想要'],
  ['Q60208990', 112801, REISSUE, AFTERSALE_COMPLETE, '做工问题', faulty('刻字少了一笔。')],
  // A courier is still to fetch its parcel.
  ['Q60208998', 101801, RETURN, AFTERSALE_PAY_SELLER, '不喜欢/不想要', { returnParcel: undefined }],
]

/**
 * A request that still waits for the merchant has no entry here, so its trail holds only the
 * submission.
 */
const lastSteps: Record<number, string> = {
  [AFTERSALE_PAY_PLATFORM]: '商家已同意申请，请在 7 天内寄回商品',
  [AFTERSALE_PAY_SELLER]: '您已寄回商品，等待商家收货',
  [AFTERSALE_CHECK]: '商家已同意申请，正在为您处理',
  [AFTERSALE_COMPLETE]: '售后已完成，感谢您的耐心等待',
  [AFTERSALE_CANCEL]: '您已取消售后申请',
  [AFTERSALE_REJECT]: '商家已拒绝申请',
  [AFTERSALE_REPLY]: '商家已回复',
  [AFTERSALE_CLOSED]: '超时未寄回商品，售后已自动关闭',
}

/**
 * Also read when a merchant turns a request down, so the entries for rejected and replied must
 * stay.
 */
export const merchantMessages: Record<number, string> = {
  [AFTERSALE_PAY_PLATFORM]: '很抱歉给您添麻烦了。仓库收到后会在 24 小时内为您处理。',
  [AFTERSALE_REJECT]: '经核实，本次申请不符合售后条件。如有疑问请联系客服。',
  [AFTERSALE_REPLY]: '已为您核实，这属于正常现象，不影响使用，请放心。',
}

/**
 * Leaves the traces of a finished service: a new parcel, a refund or a compensation. It needs
 * endTime to be set, since that becomes the time of the new parcel.
 */
function settle(world: World, sale: Sale, order: Order) {
  const { uid, saleNo, orderNo, endTime: time } = sale
  const bill = { uid, saleNo, orderNo }
  if (endsInNewParcel(sale)) {
    const trackingNo = `YS7731${saleNo.slice(1)}`
    sale.newParcel = { carrierCode: 'YS', carrierName: '远山快递', trackingNo, time: time! }
  } else if (endsInRefund(sale)) {
    // A sample covers one piece, so its refund is the line's unit price. The order's refunded
    // amount is set and not added to, which fits one refunded sample per order.
    const amount = order.lines.find(({ skuId }) => skuId === sale.lines[0]!.skuId)!.price
    order.refunded = sale.refunded = amount
    sale.refundBillIds = [credit(world, { ...bill, kind: 'refund', amount, payWay: '余额支付' }).id]
  } else {
    // What is left is the compensation type, at 1000 cents, the same amount that settling pays.
    sale.compensation = credit(world, { ...bill, kind: 'compensation', amount: 1000 }).amount
  }
}

function sampleSale(world: World, sample: Sample, index: number): Sale {
  const [orderNo, skuId, type, state, reason, more] = sample
  const order = findOrder(world, orderNo)!
  // The index spreads the requests an hour apart. The first sample, already answered, was created
  // 48 + 3 = 51 hours ago; the fourth, still waiting, only 6 hours ago. The three extra hours keep
  // the answer, two hours after creation, in the past.
  const createTime = now(world) - (state === AFTERSALE_INIT ? 0 : 2 * day) - (index + 3) * hour
  const time = createTime + 2 * hour
  const line = order.lines.find((one) => one.skuId === skuId)!
  const proof = more?.isQuality ? [describeLine(world, line).productImg] : []
  const sale: Sale = {
    ...{ orderNo, type, state, reason, createTime, proof },
    saleNo: `S${70_000_001 + index}`,
    uid: order.uid,
    lines: [{ skuId, qty: 1 }],
    trail: [{ time: createTime, text: '您的售后申请已提交，等待商家处理', media: proof }],
    messages: merchantMessages[state] ? [{ time, text: merchantMessages[state] }] : [],
    additions: [],
    ...more,
  }
  // Goes to the front because the trail runs from the newest step to the oldest.
  if (lastSteps[state]) sale.trail.unshift({ time, text: lastSteps[state] })
  // For the first sample the answer came 49 hours ago, so 168 - 49 = 119 hours are left to send
  // the goods back.
  if (state === AFTERSALE_PAY_PLATFORM) sale.sendBackBy = time + TIME_TO_SEND_BACK
  if (!isOpen(sale)) sale.endTime = time
  const hasReturned = state === AFTERSALE_PAY_SELLER || state === AFTERSALE_COMPLETE
  // Tests for the key and not its value: a sample that gives returnParcel as undefined has the
  // key, and so stays without a parcel.
  if (hasReturned && isReturningType(type) && !('returnParcel' in sale)) {
    const trackingNo = `QN1402${sale.saleNo.slice(1)}`
    sale.returnParcel = { carrierCode: 'QN', carrierName: '青鸟速运', trackingNo, time }
  }
  // Has to come after endTime is set. Requests that ended without a service are skipped, as they
  // moved no money or goods.
  if (!isOpen(sale) && !isUnserved(sale)) settle(world, sale, order)
  return sale
}

/**
 * Numbers are given by place before sorting, so the newest-first order does not affect them.
 */
export const sampleSales = (world: World): Sale[] =>
  samples
    .map((sample, index) => sampleSale(world, sample, index))
    .sort((one, other) => other.createTime - one.createTime)
