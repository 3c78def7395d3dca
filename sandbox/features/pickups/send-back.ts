/*
 * Handles parcels that buyers send back on their own, through a carrier of their choice. A
 * submitted form is checked, passed to the after-sale life cycle as a return parcel and stored in
 * `reports` under each request it covers. From there the listener puts it back into the
 * description of the request, so the form can be filled in again, and the account query collects
 * the payout accounts used before.
 */
import { AFTERSALE_PAY_PLATFORM, AFTERSALE_PAY_SELLER } from '@/constants/order'
import type {
  getAlipayInfo,
  getTransportList,
  SendBackBody,
  submitBackTransport,
} from '@/service/aftersale'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { findAddress } from '../addresses/book.ts'
import { requireSale, salesOf } from '../aftersale/book.ts'
import { markSentBack, requireState } from '../aftersale/life-cycle.ts'
import { saleDescribed } from '../aftersale/sale-events.ts'
import type { Sale } from '../aftersale/sale.ts'
import { findOrder } from '../orders/book.ts'
import { describeDetail } from '../orders/detail-fields.ts'
import { pickupOfSale } from './book.ts'

const carriers = [
  'AH 安禾物流 A',
  'BL 白鹭物流 B',
  'CF 长风快运 C',
  'DL 东篱速递 D',
  'HT 海棠快递 H',
  'JL 锦鲤速递 J',
  'QN 青鸟速运 Q',
  'STO 松涛快递 S',
  'XH 星河快递 X',
  'YS 远山快递 Y',
  'YF 云帆物流 Y',
  'ZY 竹影快运 Z',
  'OTHER 其他',
].map((row) => {
  // A row without a third word, such as the last one, leaves `jp` undefined.
  const [code = '', name = '', jp] = row.split(' ')
  return { code, name, jp }
})

/** What the buyer has reported about each request's parcel, by its number. */
export const reports = table('sendBackReports', (): Record<string, SendBackBody> => ({}))

/** The subsidy of a freight cover is paid out to an account. */
const needsAccount = (world: World, { orderNo }: Sale) =>
  Boolean(describeDetail(world, findOrder(world, orderNo)!).freightInsType)

saleDescribed.on((world, sale, answer) => {
  // This is set before the early return, so it is present even when no parcel has been reported.
  answer.showAlipay = Number(Boolean(answer.freightInsType))
  const report = reports(world)[sale.saleNo]
  if (!report) return
  const { backImage, backPayImage, isBxFee, contact, phone } = report
  const contacts = { backReceiverName: contact, backReceiverMobile: phone }
  // The carrier data already in `transport` is kept, and only the fields from the report are laid
  // over it.
  answer.transport = { ...answer.transport, ...contacts, backImage, backPayImage, isBxFee }
  answer.userBackSenderAddress = { addressId: report.backSenderAddressId }
  answer.alipayName = report.alipayName
  answer.alipayAccount = report.alipayAccount
})

export const endpoints: Endpoints = {
  'GET /pym-common/api/transport/all_list': (): Answer<typeof getTransportList> => carriers,

  'GET /pym-order-app/api/auth/after_sale/alipay_account'({
    world,
    account,
  }: Call): Answer<typeof getAlipayInfo> {
    // Keyed by account, the map lists an account once however many requests used it. If the names
    // differ, the one from the request visited last wins.
    const names = new Map<string, string>()
    for (const { saleNo } of salesOf(world, account.uid)) {
      const { alipayAccount, alipayName } = reports(world)[saleNo] ?? {}
      if (alipayAccount && alipayName) names.set(alipayAccount, alipayName)
    }
    return Array.from(names, ([alipayAccount, alipayName]) => ({ alipayAccount, alipayName }))
  },

  'POST /pym-order-app/api/auth/after_sale/back_transport'(
    call: Call<SendBackBody>,
  ): Answer<typeof submitBackTransport> {
    const { world, account, fields } = call
    // The set keeps a request from being handled twice when the merge list repeats the main
    // number.
    const saleNos = new Set([fields.saleNo, ...(fields.mergeAfterSaleNoList ?? [])])
    const sales = Array.from(saleNos, (saleNo) => requireSale(call, saleNo))
    // All requests and fields are checked before the first one is marked, so a refusal leaves no
    // request of the parcel half reported.
    for (const sale of sales) {
      // Two states are accepted, as the same endpoint serves a first report and a later
      // correction.
      requireState(sale, AFTERSALE_PAY_PLATFORM, AFTERSALE_PAY_SELLER)
      // A request cannot have a booked pickup and a parcel of its own at once. Void pickups do not
      // stand in the way.
      if (pickupOfSale(world, sale.saleNo)) throw new Refusal('已预约上门取件，请先取消寄件')
    }
    const carrier = carriers.find(({ code }) => code === fields.transportCode)
    const trackingNo = fields.transportNo?.trim() ?? ''
    if (!carrier) throw new Refusal('请选择物流公司')
    // After trimming, 6 to 30 letters, digits or hyphens are accepted. A missing number has become
    // an empty string and fails here.
    if (!/^[a-z\d-]{6,30}$/i.test(trackingNo)) throw new Refusal('物流单号格式不正确')
    if (!fields.backImage) throw new Refusal('请上传物流面单')
    if (fields.isBxFee && !fields.backPayImage) throw new Refusal('请上传支付凭证')
    // This carrier alone also needs a contact person and a phone number.
    if (carrier.code === 'STO' && !(fields.contact && fields.phone))
      throw new Refusal('请填写联系人和手机号')
    if (!findAddress(world, account.uid, fields.backSenderAddressId))
      throw new Refusal('寄件地址不存在')
    if (needsAccount(world, sales[0]!) && !(fields.alipayName && fields.alipayAccount))
      throw new Refusal('请填写支付宝账号')

    const parcel = { carrierCode: carrier.code, carrierName: carrier.name, trackingNo }
    for (const sale of sales) {
      // The wording depends on whether a parcel was reported earlier, so it is chosen before
      // `markSentBack` receives the new one.
      const step = sale.returnParcel ? '您修改了寄回物流' : '您已寄回商品，等待商家收货'
      markSentBack(world, sale, step, parcel)
      // Every merged request stores the same report, so each of them shows it when described
      // alone.
      reports(world)[sale.saleNo] = fields
    }
  },
}
