import { service } from '@/framework'
import type { PayChannel } from './channels'

/** How the balance pays without the pay password. */
export interface FreePayConfig {
  /** Open at 1 and 3; at 3 this payment needs the password all the same. */
  state: 0 | 1 | 2 | 3
  /** The last day, to show. */
  freePayDate?: string
  /** The most of one payment; empty or 0 for no limit. */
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

/** The code that a payment or a change of the terms then fails with. */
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
