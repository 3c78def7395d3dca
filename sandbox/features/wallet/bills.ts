import type { accountT20, BillQuery, BillRecord, getDetail } from '@/service/wallet'
import type { historyList, requestWalletOrder } from '@/service/wallet'
import { BILL_TYPE, FUND_DIRECTION } from '@/service/wallet/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { sum, yuan } from '../../money.ts'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import { findItem } from '../checkout/items.ts'
import { findOrder, ordersOf } from '../orders/book.ts'
import { isCompensation, isExpense } from './bill.ts'
import type { Bill, BillKind } from './bill.ts'
import { bills } from './book.ts'

const PAGE_SIZE = 15

const kinds: Record<BillKind, BillRecord> = {
  payment: { trxType: BILL_TYPE.PAYMENT, trxTypeName: '购物消费', stauts: '支付成功' },
  refund: { trxType: BILL_TYPE.REFUND, trxTypeName: '订单退款', stauts: '退款成功' },
  topUp: { trxType: BILL_TYPE.BALANCE, trxTypeName: '余额转入', stauts: '已到账' },
  compensation: { trxType: BILL_TYPE.COMPENSATION, trxTypeName: '售后补偿', stauts: '已到账' },
  withdrawal: { trxType: BILL_TYPE.WITHDRAWAL, trxTypeName: '补偿金提现', stauts: '提现成功' },
}

function describeBill(bill: Bill): BillRecord {
  const { id, orderNo, saleNo, remark, deductRemark } = bill
  return {
    ...kinds[bill.kind],
    ...{ id, orderNo, saleNo, remark, deductRemark },
    fundIntoType: isExpense(bill) ? FUND_DIRECTION.OUT : FUND_DIRECTION.IN,
    tradeAmt: yuan(bill.amount),
    createTime: shopTime(bill.time),
    payWayLabel: bill.payWay,
  }
}

const billsOf = ({ world, account }: Call<unknown>) =>
  bills(world).filter(({ uid }) => uid === account.uid)

function matches(bill: Bill, { dateRange: [first, last], amtType, trxType }: BillQuery) {
  const day = shopTime(bill.time).slice(0, 10)
  const isInRange = day >= first! && day <= last!
  return (
    isInRange &&
    amtType.includes(isCompensation(bill) ? 2 : 1) &&
    trxType.includes(kinds[bill.kind].trxType!)
  )
}

const total = (list: Bill[]) => yuan(sum(list, ({ amount }) => amount))

export const endpoints: Endpoints = {
  'GET /pym-pay-account/api/auth/account/query/top20': (call: Call): Answer<typeof accountT20> =>
    billsOf(call)
      .filter((bill) => !isCompensation(bill))
      .slice(0, 20)
      .map(describeBill),

  'GET /pym-pay-account/api/auth/account/query/detail'(call: Call): Answer<typeof getDetail> {
    const bill = billsOf(call).find(({ id }) => id === Number(call.fields.id))
    if (!bill) throw new Refusal('账单不存在')
    return describeBill(bill)
  },

  /** The cursor is the id of the last bill sent, so that a new bill doesn't shift the pages. */
  'POST /pym-pay-account/api/auth/account/query/history'(
    call: Call<BillQuery>,
  ): Answer<typeof historyList> {
    const selection = billsOf(call).filter((bill) => matches(bill, call.fields))
    const rest = selection.filter(({ id }) => id < Number(call.fields.pk ?? Infinity))
    const list = rest.slice(0, PAGE_SIZE).map(describeBill)
    return {
      list,
      pk: list.at(-1)?.id,
      have: rest.length > PAGE_SIZE,
      incomeAmt: total(selection.filter((bill) => !isExpense(bill))),
      expendAmt: total(selection.filter(isExpense)),
    }
  },

  /** A bill names the first order of those that were paid together. */
  'GET /pym-order-app/api/auth/order/detail_by_wallet'(
    call: Call,
  ): Answer<typeof requestWalletOrder> {
    const { world, account, fields } = call
    const mainOrderNo = findOrder(world, fields.orderNo!)?.mainOrderNo ?? fields.orderNo
    return ordersOf(world, account.uid)
      .filter((order) => order.mainOrderNo === mainOrderNo)
      .map(({ orderNo, fromType, lines }) => ({
        orderNo,
        fromType,
        itemDetailVoList: lines.map(({ skuId, qty, price }) => {
          const { product, sku } = findItem(world, skuId, qty)
          return {
            productImg: picture(`goods/${product.picture}.webp`),
            productName: product.title,
            productOrgAmt: yuan(price * qty),
            skuName: sku.propertiesName,
            qty,
          }
        }),
      }))
  },
}
