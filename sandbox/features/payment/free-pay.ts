/*
 * Lets an account pay without its pay password for some days, up to a limit per payment. Setting
 * it stores a deadline and a limit under the uid; the query turns these into a state, using the
 * same check that tells whether a sum is covered. Terms that have run out stay stored until they
 * are replaced or closed.
 */
import type { FreePayChange, payConfig, setFreePay } from '@/service/pay'
import { day } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { shopTime } from '../../shop-time.ts'
import { table } from '../../world.ts'
import { requirePayPassword } from './pay-password.ts'

const STATE = { OFF: 0, ON: 1, EXPIRED: 2, OVER_LIMIT: 3 } as const

/**
 * The limit is in yuan, while the sums compared with it are in cents; an empty string means no
 * limit.
 */
interface Terms {
  until: number
  limit: number | ''
}

/** The terms of password-free payment, by uid. */
const freePayTerms = table('freePay', (): Record<number, Terms> => ({}))

export function skipsPassword({ world, now, account }: Call<unknown>, cents: number) {
  const terms = freePayTerms(world)[account.uid]
  // Both bounds are inclusive: a limit of 100 covers 10000 cents but not 10001.
  return Boolean(terms && now <= terms.until && (!terms.limit || cents <= terms.limit * 100))
}

export const endpoints: Endpoints = {
  'GET /pym-pay-trade/api/auth/trade/order/free_pay_config_query'(
    call: Call<{ totalAmt?: string }>,
  ): Answer<typeof payConfig> {
    const { world, now, account, fields } = call
    const terms = freePayTerms(world)[account.uid]
    if (!terms) return { state: STATE.OFF }
    const { until, limit } = terms
    // Must come before skipsPassword, which is false for expired terms too; after this line, false
    // can only mean over the limit.
    if (now > until) return { state: STATE.EXPIRED }
    // Without a total the sum is 0, so running terms report ON. Rounding is needed because 19.99 *
    // 100 comes out just below 1999.
    const isCovered = skipsPassword(call, Math.round(Number(fields.totalAmt ?? 0) * 100))
    return {
      state: isCovered ? STATE.ON : STATE.OVER_LIMIT,
      freePayDate: shopTime(until).slice(0, 10),
      freePayAmt: limit,
    }
  },

  'POST /pym-pay-trade/api/auth/trade/order/set_free_pay'(
    call: Call<FreePayChange>,
  ): Answer<typeof setFreePay> {
    const { world, now, account, fields } = call
    if (fields.closed) {
      delete freePayTerms(world)[account.uid]
      return
    }
    const { freePayDays, freePayAmt, pwd } = fields
    if (![7, 30, 180].includes(freePayDays) || !['', 100, 500].includes(freePayAmt)) {
      throw new Refusal('免密支付条款有误')
    }
    // Throws before anything is stored, so a wrong password leaves earlier terms as they were.
    requirePayPassword(account, pwd)
    freePayTerms(world)[account.uid] = { until: now + freePayDays * day, limit: freePayAmt }
  },
}
