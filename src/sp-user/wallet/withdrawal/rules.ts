import { WITHDRAW_CHANNEL } from '@/service/wallet'

export interface WithdrawalForm {
  accountType: number
  /** The typed text, or a number after "全部提现". */
  amount: string | number
  accountName?: string
  accountNo?: string
}

const minimum = 0.1

/** Keeps the leading part of a text that is an amount with at most two decimals. */
export const keepAmount = (text: string) => /^\d*(\.\d{0,2})?/.exec(text)![0]

/** A lone point is no number, and so is not within the limit. */
export const isWithinLimit = ({ amount }: WithdrawalForm, limit: number) => limit >= Number(amount)

const lacksAccount = ({ accountType, accountName, accountNo }: WithdrawalForm) =>
  accountType === WITHDRAW_CHANNEL.ALIPAY && !(accountName?.trim() && accountNo?.trim())

export const isFilled = (form: WithdrawalForm) => Boolean(form.amount) && !lacksAccount(form)

/** The message of the first check that fails. */
export function problemOf(form: WithdrawalForm, limit: number): string | undefined {
  if (!isWithinLimit(form, limit)) return '余额不足，请重新输入'
  if (!form.amount) return '请输入提现金额'
  if (Number(form.amount) < minimum) return '提现金额须大于0.1元'
  if (lacksAccount(form)) return '请输入身份信息'
}
