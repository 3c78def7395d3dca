/*
 * Lists the extra texts of a company title once, so that the bus event, the link to their page and
 * the form's count of filled texts all follow the same names.
 */
import { $formatQuery } from '@/framework/utils/common'
import type { TitleFields } from '@/service/invoice'

/** The optional fields of a company title, which have a page of their own. */
export const moreFields = [
  { name: 'remark', label: '备注说明', placeholder: '请输入备注说明' },
  { name: 'openingBank', label: '银行账户及开户行', placeholder: '请输入银行账户及开户行' },
  { name: 'companyAddress', label: '公司电话及地址', placeholder: '请输入公司电话及地址' },
] as const

export type MoreContent = Record<(typeof moreFields)[number]['name'], string>

declare module '@/kit/bus' {
  interface BusEvents {
    moreContent: [content: MoreContent]
  }
}

export function moreContentUrl(form: TitleFields) {
  // Encodes free input: "A&B" becomes "A%26B", so a typed "&" can't begin another parameter.
  const pairs = moreFields.map(({ name }) => [name, encodeURIComponent(form[name] ?? '')])
  return `/sp-order/invoice/more${$formatQuery(Object.fromEntries(pairs))}`
}
