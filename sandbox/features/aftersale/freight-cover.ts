/*
 * Tells how an order's freight cover stands and lets the buyer enter a new payout account after a
 * failed payout. Paid or failed is not stored: the `orderDetailed` listener derives it from a
 * completed return and the account on record. `describeCover` takes the state from
 * `describeDetail` and adds the return parcel and payee, and the subsidy call uses that
 * description to decide whether a new account is wanted.
 */
import { AFTERSALE_COMPLETE } from '@/constants/order'
import type { FreightInsuranceDetail, getInsuranceDetail, reFreightSubsidy } from '@/service/order'
import { PICK_CHANNEL } from '@/service/pickup/records'
import { day } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { shopTime } from '../../shop-time.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { describeDetail } from '../orders/detail-fields.ts'
import { orderDetailed } from '../orders/order-events.ts'
import { requireOrder } from '../orders/own-order.ts'
import type { OrderCall } from '../orders/own-order.ts'
import { pickupOfSale } from '../pickups/book.ts'
import { reports } from '../pickups/send-back.ts'
import { salesOfOrder } from './book.ts'

const [PAID, FAILED] = [3, -10]
const [PAYOUT, CAPPED_DEDUCTION, FIRST_WEIGHT_DEDUCTION] = [1, 2, 3]

/** The payout accounts on record, by order number. A payout to a wrong one fails. */
const accounts = table(
  'coverAccounts',
  (): Record<string, { alipayAccount: string; isWrong?: boolean }> => ({
    Q60208996: { alipayAccount: '1000000602', isWrong: true },
  }),
)

/**
 * A completed request without a return parcel does not count, since no freight was spent on
 * sending goods back. If several qualify, the newest is taken.
 */
const returnOf = (world: World, orderNo: string) =>
  salesOfOrder(world, orderNo).find(
    (sale) => sale.state === AFTERSALE_COMPLETE && sale.returnParcel,
  )

orderDetailed.on((world, { orderNo }, answer) => {
  // An order with no account on record counts as paid. Without cover or a completed return, the
  // state in the answer is left as it was.
  if (answer.freightInsType && returnOf(world, orderNo))
    answer.freightInsState = accounts(world)[orderNo]?.isWrong ? FAILED : PAID
})

/** With a courier, the cover is taken off the freight instead of being paid out. */
function reparationsWay(world: World, orderNo: string) {
  // Requests without a pickup drop out as empty lists, so this is the pickup of the newest request
  // that has one.
  const [pickup] = salesOfOrder(world, orderNo).flatMap(
    ({ saleNo }) => pickupOfSale(world, saleNo) ?? [],
  )
  if (!pickup) return PAYOUT
  return pickup.channel === PICK_CHANNEL.SF ? FIRST_WEIGHT_DEDUCTION : CAPPED_DEDUCTION
}

function describeCover(call: OrderCall): FreightInsuranceDetail {
  const order = requireOrder(call)
  const { orderNo, freightInsState, freightComCode, freightStaAmt } = describeDetail(
    call.world,
    order,
  )
  if (!freightInsState) throw new Refusal('该订单没有退换无忧服务')
  const sale = returnOf(call.world, orderNo)
  // An account entered for the order goes before the one reported with the return.
  const payee = accounts(call.world)[orderNo] ?? (sale && reports(call.world)[sale.saleNo])
  // The end is the time of cancellation if there is one, otherwise 15 days after completion, or
  // after creation while the order is not complete. Completed on day 10, it ends on day 25.
  return {
    ...{ orderNo, freightInsState, freightComCode, freightStaAmt },
    saleNo: sale?.saleNo,
    reparationsWay: reparationsWay(call.world, orderNo),
    showAliPay: Number(freightInsState === FAILED),
    alipayAccount: payee?.alipayAccount,
    transportName: sale?.returnParcel?.carrierName,
    transportNo: sale?.returnParcel?.trackingNo,
    freightInsEndTime: shopTime(
      order.cancelTime ?? (order.completeTime ?? order.createTime) + 15 * day,
    ),
  }
}

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/order/freight_insurance/detail': (
    call: OrderCall,
  ): Answer<typeof getInsuranceDetail> => describeCover(call),

  'POST /pym-order-app/api/auth/order/freight_insurance/subsidy'(
    call: OrderCall<{ alipayName?: string; alipayAccount?: string }>,
  ): Answer<typeof reFreightSubsidy> {
    const { orderNo, alipayName, alipayAccount } = call.fields
    // `describeCover` also refuses an order without cover, so both refusals come before anything
    // is written.
    if (!describeCover(call).showAliPay) throw new Refusal('该订单无需重新填写账号')
    if (!alipayName?.trim() || !alipayAccount?.trim()) throw new Refusal('请填写姓名和支付宝账号')
    // Replaces the whole record, so `isWrong` disappears: the next reading gives `PAID`, and a
    // second attempt is refused. The name is required but not kept.
    accounts(call.world)[orderNo] = { alipayAccount }
  },
}
