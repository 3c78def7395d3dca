import type { transferOrderInfo } from '@/service/order'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import { paidOrdersOf } from './bought.ts'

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

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/transport/unpay/transfer_order'({
    world,
    account,
  }: Call): Answer<typeof transferOrderInfo> {
    const fee = transferFees(world).find(({ uid, isPaid }) => uid === account.uid && !isPaid)
    return fee ? { stationDifferNo: fee.orderNo, stationDifferType: PAID_WITH_ORDER } : {}
  },
}
