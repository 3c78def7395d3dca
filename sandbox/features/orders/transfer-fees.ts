import type { transferOrderInfo } from '@/service/order'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { yuan } from '../../money.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { payables } from '../payment/payables.ts'
import { paidOrdersOf } from './bought.ts'
import { orderDetailed } from './order-events.ts'

/** What the transfer warehouse charged for an order beyond the freight paid at checkout. */
export interface TransferFee {
  uid: number
  orderNo: string
  /** In cents. */
  amount: number
  isPaid?: boolean
}

/** The `stationDifferType` of a fee that is paid on its order's page. */
const PAID_WITH_ORDER = 1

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

orderDetailed.on((world, { orderNo }, answer) => {
  const fee = feeOf(world, orderNo)
  if (!fee) return
  answer.stationDifferNo = orderNo
  answer.stationDifferFee = yuan(fee.amount)
  answer.stationDifferState = fee.isPaid ? FEE_STATE.PAID : FEE_STATE.UNPAID
})

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/transport/unpay/transfer_order'({
    world,
    account,
  }: Call): Answer<typeof transferOrderInfo> {
    const fee = transferFees(world).find(({ uid, isPaid }) => uid === account.uid && !isPaid)
    return fee ? { stationDifferNo: fee.orderNo, stationDifferType: PAID_WITH_ORDER } : {}
  },
}
