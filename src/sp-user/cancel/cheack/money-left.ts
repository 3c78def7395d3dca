import type { AccountAmounts } from '@/service/user/logoff'
import { readAmount } from '@/utils/amount'

export interface MoneyRow {
  label: string
  amount: number | string
}

const labels: [keyof AccountAmounts, string][] = [
  ['balanceAmt', '余额'],
  ['compensateAmt', '补偿余额'],
  ['promotionAmt', '服务费'],
  ['transProfitAmt', '待结算服务费'],
]

/** An amount that is missing may hide money, so only an explicit zero counts as empty. */
export const mayHoldMoney = (amounts: AccountAmounts) =>
  labels.some(([name]) => readAmount(amounts[name]) !== 0)

export const moneyRows = (amounts: AccountAmounts): MoneyRow[] =>
  labels.flatMap(([name, label]) => {
    const amount = amounts[name]
    return amount && readAmount(amount) !== 0 ? [{ label, amount }] : []
  })
