/*
 * Keeps the titles that invoices are made out to. Saving validates the fields, resolves the
 * address and puts the title at the front of the shared list, so the readers below get newest
 * first. The apply endpoint saves through the same function, which is why titles entered there
 * also turn up in the history.
 */
import type {
  company,
  getUserInvoiceList,
  queryConfirmOrderInvoice,
  queryInvoiceHistory,
  submitConfirmOrderInvoice,
} from '@/service/invoice'
import { RISE_TYPE } from '@/service/invoice/records'
import type { InvoiceInfo } from '@/service/invoice/records'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { consigneeOf, findAddress } from '../addresses/book.ts'
import { titles } from './book.ts'
import type { Title } from './book.ts'
import { companies } from './samples.ts'

/**
 * A missing address becomes an empty string and fails the pattern, so the email is required.
 */
export function checkEmail(email = '') {
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) throw new Refusal('邮箱格式不正确')
}

/**
 * The type decides which fields are required: a company needs a name and a tax number, and any
 * other type a real name and an 18-character card number that may end in X.
 */
function checkTitle({ riseType, riseName, taxNum = '', realName, cardId = '' }: InvoiceInfo) {
  if (riseType === RISE_TYPE.COMPANY) {
    if (!riseName?.trim()) throw new Refusal('请填写发票抬头')
    if (!/^(\w{15}|\w{18})$/.test(taxNum)) throw new Refusal('税号应为15或18位')
  } else {
    if (!realName?.trim()) throw new Refusal('请填写真实姓名')
    if (!/^\d{17}[\dX]$/i.test(cardId)) throw new Refusal('身份证号码不正确')
  }
}

export function saveTitle({ world, account: { uid } }: Call<unknown>, info: InvoiceInfo): Title {
  checkTitle(info)
  checkEmail(info.receiveEmail)
  const address = findAddress(world, uid, info.addressId ?? '')
  if (!address) throw new Refusal('收票地址不存在，请重新选择')
  // The id follows from the length, so with five titles the next is 6. This stays unique only as
  // long as titles are never removed.
  const title = { id: titles(world).length + 1, uid, info, address: consigneeOf(address) }
  titles(world).unshift(title)
  return title
}

/**
 * The address is looked up again by its id, so addressDto reflects the address book now, while the
 * title keeps the consignee stored when it was saved.
 */
function ownTitles({ world, account }: Call<unknown>) {
  return titles(world)
    .filter(({ uid }) => uid === account.uid)
    .map(({ id, uid, info, address }) => ({
      id,
      ...info,
      addressDto: findAddress(world, uid, address.addressId),
    }))
}

/**
 * The history shows each taxNum once, keeping its newest title. Titles without a taxNum all
 * compare as undefined, so they too shrink to one. The company search matches any part of a name
 * but only the start of a tax number.
 */
export const endpoints: Endpoints = {
  'POST /pym-order-app/api/auth/invoice/info/save_update': (
    call: Call<InvoiceInfo>,
  ): Answer<typeof submitConfirmOrderInvoice> => saveTitle(call, call.fields).id,

  'GET /pym-order-app/api/auth/invoice/info/query'(
    call: Call<{ id: string }>,
  ): Answer<typeof queryConfirmOrderInvoice> {
    const title = ownTitles(call).find(({ id }) => id === Number(call.fields.id))
    if (!title) throw new Refusal('发票抬头不存在')
    return title
  },

  'GET /pym-order-app/api/auth/invoice/user/last_record': (
    call: Call,
  ): Answer<typeof queryInvoiceHistory> => ownTitles(call)[0] ?? null,

  'GET /pym-order-app/api/auth/order/invoice/history': (
    call: Call,
  ): Answer<typeof getUserInvoiceList> =>
    ownTitles(call).filter(
      (title, index, all) => all.findIndex(({ taxNum }) => taxNum === title.taxNum) === index,
    ),

  'GET /pym-order-app/api/auth/order/invoice/company': ({
    fields,
  }: Call<{ company: string }>): Answer<typeof company> =>
    companies.filter(
      ({ riseName, taxNum }) =>
        riseName.includes(fields.company) || taxNum.startsWith(fields.company),
    ),
}
