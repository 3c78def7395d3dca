/*
 * Submits an order and announces the outcome. `createOrder` fills in the live room, and
 * `requestOrderCreation` posts only what `bodyFields` lists. Success emits `EVENT_ORDER_UPDATE`; a
 * failure is shown to the user and still reaches the caller.
 */
import { EVENT_ORDER_UPDATE } from '@/constants/order'
import { service } from '@/framework'
import { globalData } from '@/framework/app'
import type { Failure } from '@/framework/hooks'
import { bus } from '@/kit/bus'
import { showModal, showToast } from '@/kit/feedback'
import { PRICE_CHANGED } from './codes'
import type { CreateOrderBody, CreateOrderRequest, CreateOrderResult } from './order-request'

const TIMEOUT = 30_000

/** The fields that the back end takes, in its order. */
const bodyFields = [
  'invoiceSwitch',
  'invoiceId',
  'liveRoomId',
  'liveSource',
  'token',
  'engine',
  'products',
  'addressId',
  'supplementOrderNo',
  'pointsDeduct',
  'shipToAddressVoList',
  'coupons',
  'totalAmt',
  'totalPoints',
  'idNo',
  'realName',
  'materialId',
  'from',
  'groupBuyActId',
  'subGroupIndex',
  'fullDiscountId',
  'luckyRedEnvelopes',
  'reducePrices',
  'freeShippings',
  'overseaPackageChannel',
  'groupRelayId',
  'couponGifts',
] as const

/**
 * A new request field must also be added to `bodyFields`, or it is dropped here without an error.
 */
export const requestOrderCreation = (body: CreateOrderBody) =>
  service.postJson<CreateOrderResult>({
    url: '/pym-order-engine/api/auth/order/trade/create',
    data: Object.fromEntries(bodyFields.map((name) => [name, body[name]])),
    timeout: TIMEOUT,
    isToastError: false,
  })

function showFailure({ code, msg }: Failure) {
  // `Number` lets a code that arrives as a numeric string pass the strict comparison.
  if (Number(code) === PRICE_CHANGED) {
    void showModal({ title: '提示', content: msg, showCancel: false, confirmText: '我知道了' })
  } else if (msg) {
    void showToast({ title: msg })
  }
}

/** Shows the reason of a failure before it rejects. */
export async function createOrder({ roomId, ...order }: CreateOrderRequest) {
  // An empty or 0 `roomId` also falls back to the global room.
  const body = { ...order, liveRoomId: roomId || globalData.liveRoomId }
  // Without the rethrow, the `await` would yield undefined and the update event would go out for a
  // failed order.
  const result = await requestOrderCreation(body).catch((failure: Failure) => {
    showFailure(failure)
    throw failure
  })
  bus.emit(EVENT_ORDER_UPDATE)
  return result
}
