import { common } from '@/framework'
import type { PageQuery } from '@/kit/pages/address'
import type { WithdrawRecord, WithdrawResult } from '@/service/wallet'

/** The tabs of the wallet, and the `type` of the bill list. */
export const WALLET_TAB = { BALANCE: 0, COMPENSATION: 1 } as const

/** A record after it has travelled in a query. */
export type AsTexts<Fields> = { [Field in keyof Fields]?: string }

/** Empty fields are left out, so that they don't arrive as the text "null". */
function writeFields(record: object) {
  const fields = Object.entries(record)
    .filter(([, value]) => value != null)
    .map(([name, value]) => [name, common.$encodeChineseChar(String(value))])
  return common.$formatQuery(Object.fromEntries(fields))
}

export const readFields = (query: PageQuery): PageQuery =>
  Object.fromEntries(
    Object.entries(query).map(([name, text = '']) => [name, common.$decodeChineseChar(text)]),
  )

export function billListUrl(type: number) {
  const title = type === WALLET_TAB.COMPENSATION ? '售后补偿金明细' : '余额明细'
  return `/sp-user/wallet/list${writeFields({ title, type })}`
}

export const recordDetailUrl = (record: WithdrawRecord) =>
  `/sp-user/wallet/recordDetail${writeFields(record)}`

export const submittedUrl = (result: WithdrawResult) =>
  `/sp-user/wallet/withdrawalDetail${writeFields(result)}`
