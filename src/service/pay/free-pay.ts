import { service } from '@/framework'
import { readAmount } from '@/utils/amount'
import type { PayChannel } from './channels'

/** With `ON_BUT_NEEDS_PASSWORD`, this particular payment still asks for the password. */
export const FREE_PAY_STATE = { ON: 1, ON_BUT_NEEDS_PASSWORD: 3 } as const

/** The settings for paying from the balance without the pay password. */
export interface FreePayConfig {
  state: 0 | 1 | 2 | 3
  /** The expiry date, for display. */
  freePayDate?: string
  /** The limit per payment; empty or 0 for no limit. */
  freePayAmt?: number | ''
}

export interface FreePayTerms {
  freePayDays: number
  /** Empty for no limit. */
  freePayAmt: number | ''
}

export type FreePayChange = { payKey?: PayChannel['timestamp'] } & (
  (FreePayTerms & { closed: 0; pwd: string }) | { closed: 1; freePayDays: 0; freePayAmt: 0 }
)

export function limitText({ freePayAmt }: Partial<Pick<FreePayTerms, 'freePayAmt'>>) {
  const limit = readAmount(freePayAmt)
  return limit ? `${limit}元内` : '不限'
}

/** The result code for a wrong pay password, in a payment or a change of these settings. */
export const wrongPayPassword = 988300

export const payConfig = (data?: { totalAmt: number | string }) =>
  service.get<FreePayConfig | null>({
    url: '/pym-pay-trade/api/auth/trade/order/free_pay_config_query',
    data,
    isToastError: false,
  })

export const setFreePay = (data: FreePayChange) =>
  service.postJson<null>({
    url: '/pym-pay-trade/api/auth/trade/order/set_free_pay',
    data,
    isToastError: false,
  })
