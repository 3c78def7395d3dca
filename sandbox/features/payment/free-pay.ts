import type { FreePayChange, payConfig, setFreePay } from '@/service/pay'
import { shopTime } from '../../shop-time.ts'
import { table } from '../../world.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { demandPayPassword } from './pay-password.ts'

interface Terms {
  until: number
  limit: number | ''
}

const day = 86_400_000

/** By the id of the account. */
const openTerms = table('freePay', (): Record<number, Terms> => ({}))

export const endpoints: Endpoints = {
  'GET /pym-pay-trade/api/auth/trade/order/free_pay_config_query'(
    call: Call<{ totalAmt?: string }>,
  ): Answer<typeof payConfig> {
    const { world, now, account, fields } = call
    const terms = openTerms(world)[account.uid]
    if (!terms) return { state: 0 }
    const { until, limit } = terms
    if (now > until) return { state: 2 }
    const isCovered = !limit || Number(fields.totalAmt ?? 0) <= limit
    return {
      state: isCovered ? 1 : 3,
      freePayDate: shopTime(until).slice(0, 10),
      freePayAmt: limit,
    }
  },

  'POST /pym-pay-trade/api/auth/trade/order/set_free_pay'(
    call: Call<FreePayChange>,
  ): Answer<typeof setFreePay> {
    const { world, now, account, fields } = call
    if (fields.closed) {
      delete openTerms(world)[account.uid]
      return
    }
    const { freePayDays, freePayAmt, pwd } = fields
    if (![7, 30, 180].includes(freePayDays) || !['', 100, 500].includes(freePayAmt)) {
      throw new Refusal('免密支付条款有误')
    }
    demandPayPassword(account, pwd)
    openTerms(world)[account.uid] = { until: now + freePayDays * day, limit: freePayAmt }
  },
}
