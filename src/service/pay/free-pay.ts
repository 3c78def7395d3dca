import { service } from '@/framework'
import type { PayChannel } from './channels'

/** The settings for paying from the balance without the pay password. */
export interface FreePayConfig {
  /** 1 and 3: enabled; with 3, this payment still needs the password. */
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
