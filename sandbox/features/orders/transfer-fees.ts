import type { transferOrderInfo } from '@/service/order'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { yuan } from '../../money.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { payables } from '../payment/payables.ts'
import { findOrder } from './book.ts'
import { paidOrdersOf } from './bought.ts'
import { orderDetailed } from './order-events.ts'

/** What the transfer warehouse charged for an order beyond the freight paid at checkout. */
export interface TransferFee {
  uid: number
  /** The order's number, or that of the after-sale request whose new parcel was transferred. */
  orderNo: string
  /** In cents. */
  amount: number
  isPaid?: boolean
}

/** The `stationDifferType` tells on which page a fee is paid. */
const PAID_WITH = { ORDER: 1, AFTER_SALE: 2 }

export const transferFees = table('transferFees', (world): TransferFee[] =>
  paidOrdersOf(world, 6023)
    .slice(-1)
    .map(({ uid, orderNo }) => ({ uid, orderNo, amount: 600 })),
)

const FEE_STATE = { UNPAID: 2, PAID: 10 }

const feeOf = (world: World, orderNo: string) =>
  transferFees(world).find((fee) => fee.orderNo === orderNo)

// The fee is paid under its order's own number, which no main order has.
payables.register((world, { number }) => {
  const fee = feeOf(world, number)
  if (!fee) return
  return {
    uid: fee.uid,
    title: '转运费补差价',
    items: [`${number}Z`],
    total: fee.amount,
    state: fee.isPaid ? 'paid' : 'unpaid',
    markPaid: () => void (fee.isPaid = true),
  }
})

export function transferFeeFields(world: World, number: string) {
  const fee = feeOf(world, number)
  if (!fee) return
  return {
    stationDifferNo: number,
    stationDifferFee: yuan(fee.amount),
    stationDifferState: fee.isPaid ? FEE_STATE.PAID : FEE_STATE.UNPAID,
  }
}

orderDetailed.on((world, { orderNo }, answer) =>
  Object.assign(answer, transferFeeFields(world, orderNo)),
)

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/transport/unpay/transfer_order'({
    world,
    account,
  }: Call): Answer<typeof transferOrderInfo> {
    const fee = transferFees(world).find(({ uid, isPaid }) => uid === account.uid && !isPaid)
    if (!fee) return {}
    const stationDifferType = findOrder(world, fee.orderNo) ? PAID_WITH.ORDER : PAID_WITH.AFTER_SALE
    return { stationDifferNo: fee.orderNo, stationDifferType }
  },
}
