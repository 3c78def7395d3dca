import { AFTERSALE_COMPLETE } from '@/constants/order'
import type { FreightInsuranceDetail, getInsuranceDetail, reFreightSubsidy } from '@/service/order'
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
import { salesOfOrder } from './book.ts'

const [PAID, FAILED] = [3, -10]
const PAYOUT = 1

/** The payout accounts on record, by order number. A payout to a wrong one fails. */
const accounts = table(
  'coverAccounts',
  (): Record<string, { alipayAccount: string; isWrong?: boolean }> => ({
    Q60208996: { alipayAccount: '1000000602', isWrong: true },
  }),
)

const returnOf = (world: World, orderNo: string) =>
  salesOfOrder(world, orderNo).find(
    (sale) => sale.state === AFTERSALE_COMPLETE && sale.returnParcel,
  )

orderDetailed.on((world, { orderNo }, answer) => {
  if (answer.freightInsType && returnOf(world, orderNo))
    answer.freightInsState = accounts(world)[orderNo]?.isWrong ? FAILED : PAID
})

function describeCover(call: OrderCall): FreightInsuranceDetail {
  const order = requireOrder(call)
  const { orderNo, freightInsState, freightComCode, freightStaAmt } = describeDetail(
    call.world,
    order,
  )
  if (!freightInsState) throw new Refusal('该订单没有退换无忧服务')
  const sale = returnOf(call.world, orderNo)
  return {
    ...{ orderNo, freightInsState, freightComCode, freightStaAmt },
    saleNo: sale?.saleNo,
    reparationsWay: PAYOUT,
    showAliPay: Number(freightInsState === FAILED),
    alipayAccount: accounts(call.world)[orderNo]?.alipayAccount,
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
    if (!describeCover(call).showAliPay) throw new Refusal('该订单无需重新填写账号')
    if (!alipayName?.trim() || !alipayAccount?.trim()) throw new Refusal('请填写姓名和支付宝账号')
    accounts(call.world)[orderNo] = { alipayAccount }
  },
}
