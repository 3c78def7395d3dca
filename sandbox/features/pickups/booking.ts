/*
 * Serves the buyer's side of door-to-door pickups: checks, price estimates, booking, editing,
 * merging and cancelling. `parcelOf` works out which requests share a parcel, for the estimate as
 * well as for `book`, which creates a pickup or rewrites an existing one. Booking moves the
 * after-sale requests on as sent back, and cancelling hands them to `release`, which makes them
 * await return again. The two records therefore have to change together.
 */
import type { queryPickupCount, restrictCheck } from '@/service/aftersale'
import type {
  BookingBody,
  cancel,
  createOrder,
  edit,
  estimate,
  EstimateBody,
  getTimeRange,
  mergeableSaleList,
  mergeCheck,
  queryAddress,
  requestMergeOrder,
  requestPickup,
} from '@/service/pickup'
import { KDN_MAX_VALUE, PICK_CHANNEL, PICKUP_STATE } from '@/service/pickup/records'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cents } from '../../money.ts'
import { now } from '../../world.ts'
import { requireSale, salesOfOrder } from '../aftersale/book.ts'
import type { SaleCall } from '../aftersale/book.ts'
import { describeSale } from '../aftersale/describe.ts'
import { awaitsReturn, markSentBack } from '../aftersale/life-cycle.ts'
import { defaultSender, isSamePlace, receiver } from './addresses.ts'
import { awaitsCourier, isChangeable, pickups, requirePickup } from './book.ts'
import type { Pickup } from './book.ts'
import { release } from './courier.ts'
import { describePickup, goodsIn } from './describe.ts'
import { freightOf, proposedValue, unpaidPickups } from './freight.ts'
import { openWindows, parseShopTime } from './windows.ts'

type ParcelCall = Call<Pick<BookingBody, 'saleNo' | 'pickNo' | 'mergeAfterSaleNoList'>>

/** Goods from this value on are proposed to be insured. */
const WORTH_INSURING = cents(100)

/** The requests that the call puts into the parcel, and those that are in it already. */
function parcelOf(call: ParcelCall) {
  // With A already booked, a call for A that merges B gives `saleNos` [A, B] and `added` [B]. The
  // set drops repeated numbers, and the booked ones keep their place at the front.
  const { saleNo, pickNo, mergeAfterSaleNoList = [] } = call.fields
  const booked = pickNo ? requirePickup(call) : undefined
  const saleNos = [...new Set([...(booked?.saleNos ?? []), saleNo, ...mergeAfterSaleNoList])]
  const added = saleNos.filter((one) => !booked?.saleNos.includes(one))
  return { booked, saleNos, added: added.map((one) => requireSale(call, one)) }
}

function book(call: Call<BookingBody>) {
  const { world, account, fields } = call
  const { sender, startDate, pickChannel: channel, insureAmount, premiumFee } = fields
  const { booked, saleNos, added } = parcelOf(call)
  // The windows are computed afresh for each call, so a slot that was open when the page loaded
  // may be refused now.
  const isOffered = openWindows(world)
    .flat()
    .some(({ startTime }) => startTime === startDate)
  if (booked && !isChangeable(booked) && booked.state !== PICKUP_STATE.FAILED)
    throw new Refusal('寄件单状态已变更，无法修改')
  // A failed booking has already released its goods, so on a retry all of its requests have to
  // leave again. In an ordinary edit only the added ones do, as the others are under way and would
  // not pass `awaitsReturn`.
  const isRetry = booked?.state === PICKUP_STATE.FAILED
  const leaving = isRetry ? saleNos.map((one) => requireSale(call, one)) : added
  if (!leaving.every(awaitsReturn)) throw new Refusal('售后单状态已变更，请刷新后重试')
  if (!sender?.personMobile || !sender.addressDetail) throw new Refusal('请选择寄件地址')
  if (!isOffered) throw new Refusal('该时间段已不可预约，请重新选择')
  if (!(channel in PICK_CHANNEL)) throw new Refusal('不支持该取件方式')
  // Leaving the value out means no insurance. A value that is given must be above zero and within
  // the limit, so an explicit 0 is refused.
  if (insureAmount != null && !(insureAmount > 0 && insureAmount <= KDN_MAX_VALUE))
    throw new Refusal('物品声明价值须在1至3000元之间')

  const shipment = { channel, saleNos, declared: cents(insureAmount ?? 0) }
  // The premium is worked out again and must equal what the buyer has confirmed, where a missing
  // one counts as 0. A declared value of 300 yuan costs 1.5 yuan, rounded up to 2, so the client
  // has to send 2.
  if ((premiumFee ?? 0) !== freightOf(world, shipment).premiumFee)
    throw new Refusal('保费已变更，请重新确认')

  // Everything that can refuse the booking has run by now, so a refused call changes neither the
  // pickup nor its requests.
  const terms = {
    ...shipment,
    sender,
    state: PICKUP_STATE.BOOKED,
    startTime: parseShopTime(startDate),
  }
  // New numbers continue from the length of the list, which relies on pickups staying in it after
  // they are cancelled.
  const pickNo = booked?.pickNo ?? `P${50_000_001 + pickups(world).length}`
  // Assigning into the existing object keeps its number, owner and creation time, and sets a
  // failed pickup back to booked.
  if (booked) Object.assign(booked, terms)
  else pickups(world).push({ ...terms, pickNo, uid: account.uid, createTime: now(world) })
  // Only requests that are leaving now get this step. Those already in the parcel keep their
  // history without a second entry.
  for (const sale of leaving) markSentBack(world, sale, '您已预约上门取件，请等待快递员上门')
  return { pickNo }
}

/** For a request that has left a shared parcel the booking is cancelled, though it goes on. */
const leftBy = (
  { uid, pickNo, channel, sender, startTime, createTime }: Pickup,
  saleNo: string,
): Pickup => ({
  ...{ uid, pickNo, channel, sender, startTime, createTime },
  saleNos: [saleNo],
  declared: 0,
  state: PICKUP_STATE.CANCELLED,
})

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/after_sale/order_pickup': ({
    world,
    account,
  }: Call): Answer<typeof queryPickupCount> =>
    unpaidPickups(world, account.uid).map(({ pickNo }) => pickNo),

  'POST /pym-order-app/api/auth/order/pickup/restrict_check': (
    call: SaleCall,
  ): Answer<typeof restrictCheck> => ({
    pass: defaultSender(call.world, requireSale(call).uid).riskArea !== 'high',
  }),

  'POST /pym-order-app/api/auth/order/pickup/address': (
    call: SaleCall,
  ): Answer<typeof queryAddress> => ({
    sender: defaultSender(call.world, requireSale(call).uid),
    receiver,
  }),

  'POST /pym-order-app/api/auth/order/pickup/range_check'({
    world,
    fields,
  }: Call): Answer<typeof getTimeRange> {
    const [today, tomorrow, afterTomorrow] = openWindows(world)
    const pickChannel = fields.pickChannel || PICK_CHANNEL.KDN
    // Only this channel asks the client to show the message, though the text goes out with every
    // answer.
    const pickPopFlag = pickChannel === PICK_CHANNEL.SF
    const pickPopMsg = '特快上门取件的运费需当面支付给快递员，是否继续？'
    return { today, tomorrow, afterTomorrow, pickChannel, pickPopFlag, pickPopMsg }
  },

  'POST /pym-order-app/api/auth/order/pickup/estimate'(
    call: Call<EstimateBody>,
  ): Answer<typeof estimate> {
    const { pickChannel: channel, insureAuto, insureAmount } = call.fields
    const { saleNos } = parcelOf(call)
    // With `insureAuto` the value comes from what was paid for the goods. Otherwise a missing or
    // unreadable amount falls back to 0, which means no insurance.
    const value = insureAuto ? proposedValue(call.world, { saleNos }) : cents(insureAmount) || 0
    // The freight of this channel is settled with the courier, so no insured value enters its
    // estimate.
    const declared = channel === PICK_CHANNEL.SF ? 0 : value
    const fee = freightOf(call.world, { channel, saleNos, declared })
    // An automatic estimate replaces the flag set by `freightOf`, which is on for any declared
    // value. Goods worth 80 yuan thus come back with a flag of 0, and those worth 150 with 1.
    return [insureAuto ? { ...fee, insureFlag: Number(declared >= WORTH_INSURING) } : fee]
  },

  'POST /pym-order-app/api/auth/order/pickup/reserve': (
    call: Call<BookingBody>,
  ): Answer<typeof createOrder> => book(call),

  'POST /pym-order-app/api/auth/order/pickup/edit'(call: Call<BookingBody>): Answer<typeof edit> {
    // `book` would create a new pickup if the number were missing, so an edit first insists on an
    // existing one.
    requirePickup(call)
    book(call)
  },

  'POST /pym-order-app/api/auth/order/pickup/query'(
    call: SaleCall<{ pickNo: string }>,
  ): Answer<typeof requestPickup> {
    const pickup = requirePickup(call)
    const { saleNo } = call.fields
    // Without a request number the pickup is described as a whole. A request that is no longer in
    // the parcel gets the cancelled view below.
    if (!saleNo || pickup.saleNos.includes(saleNo))
      return describePickup(call.world, pickup, saleNo)
    return describePickup(call.world, leftBy(pickup, requireSale(call).saleNo))
  },

  'POST /pym-order-app/api/auth/order/pickup/cancel'(
    call: Call<Parameters<typeof cancel>[0]>,
  ): Answer<typeof cancel> {
    const { cancelAll, saleNo = '' } = call.fields
    const pickup = requirePickup(call)
    // The goods were released when the booking failed, so only the state is left to change.
    if (pickup.state === PICKUP_STATE.FAILED) return void (pickup.state = PICKUP_STATE.CANCELLED)
    if (!isChangeable(pickup)) throw new Refusal('寄件单状态已变更，无法取消')
    // From a parcel with A and B, cancelling A without `cancelAll` releases A and leaves the
    // pickup going with B. When a single request is left, cancelling it ends the whole pickup.
    const isPartial = !cancelAll && pickup.saleNos.length > 1
    if (isPartial && !pickup.saleNos.includes(saleNo)) throw new Refusal('请选择要取消的商品')
    // The requests must be released while the pickup still lists them, as the next statement may
    // shorten that list.
    release(call.world, isPartial ? [saleNo] : pickup.saleNos, '您已取消上门取件，请重新寄回商品')
    if (isPartial) pickup.saleNos = pickup.saleNos.filter((one) => one !== saleNo)
    else pickup.state = PICKUP_STATE.CANCELLED
  },

  'POST /pym-order-app/api/auth/order/pickup/merge_check'(
    call: SaleCall,
  ): Answer<typeof mergeCheck> {
    const { uid } = requireSale(call)
    const home = defaultSender(call.world, uid)
    // Merging is offered only into a pickup of the same account that still waits for its courier
    // and starts from the user's default address.
    const pickup = pickups(call.world).find(
      (one) => one.uid === uid && awaitsCourier(one) && isSamePlace(one.sender, home),
    )
    if (!pickup) return null
    const { pickNo, sender, saleNos } = pickup
    return { pickNo, sender, receiver, relatedNum: saleNos.length }
  },

  'POST /pym-order-app/api/auth/order/pickup/merge_order': (
    call: Call<{ pickNo: string }>,
  ): Answer<typeof requestMergeOrder> => ({
    afterSaleDetail: goodsIn(call.world, requirePickup(call)),
  }),

  'POST /pym-order-app/api/auth/order/pickup/mergeable_sale_list'(
    call: SaleCall,
  ): Answer<typeof mergeableSaleList> {
    const own = requireSale(call)
    // Only other requests of the same order that still have to be sent back can join the parcel.
    return salesOfOrder(call.world, own.orderNo)
      .filter((sale) => sale !== own && awaitsReturn(sale))
      .map((sale) => ({ saleNo: sale.saleNo, saleDetails: describeSale(call.world, sale).details }))
  },
}
