/*
 * Maps each wallet tab to the filters of its bill list: one `amtType` for the whole tab, and
 * choices that each stand for a set of `trxType` values. The first choice of a tab is the union of
 * the others, and under compensation it also holds types that no other choice reaches.
 */
import { BILL_TYPE } from '@/service/wallet'
import { WALLET_TAB } from '../components/urls'

interface BillFilters {
  amtType: number[]
  choices: { label: string; trxType: number[] }[]
}

const { PAYMENT, REFUND, BALANCE, COMPENSATION } = BILL_TYPE

const withdrawalTypes = [10, 11, 12, 13, 14]
/** They have no filter of their own. */
const otherCompensationTypes = [101, 102, 201, 202]

/** By the type of the list. */
export const billFilters: Record<number, BillFilters | undefined> = {
  [WALLET_TAB.BALANCE]: {
    amtType: [1, 3],
    choices: [
      { label: '全部', trxType: [PAYMENT, REFUND, BALANCE] },
      { label: '消费', trxType: [PAYMENT] },
      { label: '退款', trxType: [REFUND] },
      { label: '余额', trxType: [BALANCE] },
    ],
  },
  [WALLET_TAB.COMPENSATION]: {
    amtType: [2],
    choices: [
      { label: '全部', trxType: [...withdrawalTypes, COMPENSATION, ...otherCompensationTypes] },
      { label: '提现', trxType: withdrawalTypes },
      { label: '补偿', trxType: [COMPENSATION] },
    ],
  },
}
