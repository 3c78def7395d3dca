/*
 * Provides the invoice data a fresh sandbox shows: companies to search, saved titles for two
 * accounts, and invoices in various states for one of them. Sample invoices are built from that
 * account's closed orders and one of its titles, with times counted back from the world's clock.
 */
import { STATE_END } from '@/constants/order'
import { INVOICE_STATE, RISE_TYPE } from '@/service/invoice/records'
import type { CompanyTitle, InvoiceInfo } from '@/service/invoice/records'
import { day, hour } from '../../durations.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { consigneeOf, sampleAddress } from '../addresses/book.ts'
import { ordersOf } from '../orders/book.ts'
import type { Invoice, Title } from './book.ts'

export const companies: CompanyTitle[] = [
  { riseName: '杭州晴溪设计有限公司', taxNum: '91330100MA0000QX18' },
  { riseName: '杭州云杉文化传播有限公司', taxNum: '91330100MA0000YS26' },
  { riseName: '苏州青石巷手作工作室', taxNum: '92320500MA0000QS07' },
  { riseName: '成都锦木家居有限公司', taxNum: '91510100MA0000JM33' },
]

const ofCompany = (index: number): InvoiceInfo => ({
  ...companies[index],
  riseType: RISE_TYPE.COMPANY,
  receiveEmail: 'finance@example.com',
})

const ofPerson: InvoiceInfo = {
  riseType: RISE_TYPE.PERSON,
  realName: '陈知夏',
  cardId: '110101199001010000',
  receiveEmail: 'zhixia@example.com',
}

/**
 * The address id is built from the account, so 6022 gets 602201. The assertion means that each
 * account used here needs such a sample address.
 */
function titleOf(world: World, id: number, uid: number, info: InvoiceInfo): Title {
  return { id, uid, info, address: consigneeOf(sampleAddress(world, uid * 100 + 1)!) }
}

/**
 * Newest first with falling ids, the same order saveTitle keeps by adding new titles at the front.
 * sampleInvoices picks the first two by place, so they must stay with SAMPLE_UID.
 */
export const sampleTitles = (world: World): Title[] => [
  titleOf(world, 5, 6023, ofCompany(3)),
  titleOf(world, 4, 6023, ofPerson),
  titleOf(world, 3, 6022, { ...ofCompany(0), openingBank: '晴溪银行西湖支行 1000 0000 0018' }),
  titleOf(world, 2, 6022, ofCompany(1)),
  titleOf(world, 1, 6022, ofCompany(2)),
]

export const SAMPLE_UID = 6023

/** `orders` are places in the list of the account's closed orders. */
const samples = [
  { orders: [0], state: INVOICE_STATE.WAITING, isPersonal: true },
  { orders: [1, 2], state: INVOICE_STATE.REJECTED, reason: '税号与发票抬头不一致，请核对' },
  { orders: [3, 4], state: INVOICE_STATE.ISSUED, isPaper: true },
  { orders: [5], state: INVOICE_STATE.ISSUED },
  { orders: [1], state: INVOICE_STATE.CANCELLED },
]

export function sampleInvoices(world: World): Invoice[] {
  const closed = ordersOf(world, SAMPLE_UID).filter(({ state }) => state === STATE_END)
  return samples.flatMap(({ orders, isPersonal, ...sample }, index) => {
    // Places beyond the end of the closed orders match nothing. A sample left without parts is
    // dropped by the empty array below.
    const parts = closed
      .filter((_order, place) => orders.includes(place))
      .map(({ orderNo, total }) => ({ orderNo, amount: total }))
    // Samples are two days apart, starting one day ago. The paper one, at index 2, was created 5
    // days ago and issued 5 hours later, so 115 hours have passed and its parcel has reached the
    // last step.
    const createTime = now(world) - (index * 2 + 1) * day
    const issueTime = sample.state === INVOICE_STATE.ISSUED ? createTime + 5 * hour : undefined
    const title = sampleTitles(world)[isPersonal ? 1 : 0]!
    // Ids fall as samples get older: with five samples they run from 880005 down to 880001.
    const id = 880_000 + samples.length - index
    return parts.length ? { id, title, parts, createTime, issueTime, ...sample } : []
  })
}
