import { service } from '@/framework'

/** Amounts are in yuan. */
export interface WalletAccount {
  balanceAmt?: number
  compensateAmt?: number
  /** The part of the compensation that can be withdrawn now. */
  enableCashingAmt?: number
  freezeAmt?: number
}

export const account = () =>
  service.get<WalletAccount>({ url: '/pym-pay-account/api/auth/account/query/get', fallback: {} })

export const accountInfo = () =>
  service.get<unknown>({ url: '/pym-pay-account/api/auth/account/ka_query/get' })
