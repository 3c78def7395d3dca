import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { unitPrice } from '@/utils/amount'

export interface BillRecord {
  id?: number
  trxType?: number
  trxTypeName?: string
  /** See `FUND_DIRECTION`. */
  fundIntoType?: number
  /** In yuan, without a sign. */
  tradeAmt?: number
  createTime?: string
  /** The state as a text; the back end spells it this way. */
  stauts?: string
  orderNo?: string
  saleNo?: string
  payWayLabel?: string
  remark?: string
  /** HTML that explains a deducted freight. */
  deductRemark?: string
}

export interface BillQuery {
  /** The first and the last day, as "YYYY-MM-DD". */
  dateRange: string[]
  amtType: number[]
  trxType: number[]
  pk?: string | number
}

/** The totals are those of the whole selection. */
export interface BillPage extends PageResult<BillRecord> {
  incomeAmt?: number
  expendAmt?: number
}

interface WalletOrderAnswer {
  orderNo: string
  fromType?: number
  itemDetailVoList?: {
    productImg?: string
    productName?: string
    /** Of the whole line. */
    productOrgAmt?: number
    skuName?: string
    qty: number
  }[]
}

export type WalletOrder = Awaited<ReturnType<typeof getWalletOrder>>[number]

export const accountT20 = () =>
  service.get<BillRecord[]>({ url: '/pym-pay-account/api/auth/account/query/top20', fallback: [] })

export const getDetail = (data: { id: string }) =>
  service.get<BillRecord>({
    url: '/pym-pay-account/api/auth/account/query/detail',
    data,
    isToastError: false,
    needsData: true,
  })

export const historyList = (data: BillQuery) =>
  service.postJson<BillPage>({
    url: '/pym-pay-account/api/auth/account/query/history',
    data,
    fallback: { list: [] },
  })

export const recordOldList = (data: object) =>
  service.postJson<unknown>({
    url: '/pym-pay-account/api/auth/account/ka_query/record_list_old',
    data,
  })

export const requestWalletOrder = (data: { orderNo: string }) =>
  service.get<WalletOrderAnswer[]>({
    url: '/pym-order-app/api/auth/order/detail_by_wallet',
    data,
    fallback: [],
  })

/** The orders behind a bill, with lines that fit `sku-basic`. */
export async function getWalletOrder(data: { orderNo: string }) {
  return (await requestWalletOrder(data)).map((order) => ({
    ...order,
    itemDetailVoList: (order.itemDetailVoList ?? []).map((line) => ({
      ...line,
      image: line.productImg,
      title: line.productName,
      price: unitPrice(line.productOrgAmt, line.qty),
    })),
  }))
}
