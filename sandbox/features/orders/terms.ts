import {
  STATE_AFTERSALING,
  STATE_FINISH,
  STATE_GROUP_WAIT,
  STATE_WAIT_PAYMENT,
  STATE_WAIT_PREPARE,
  STATE_WAIT_RECEIVE,
  STATE_WAIT_SEND,
} from '@/constants/order'
import { MAX_ADDRESS_CHANGES, ORDER_FROM_TYPE } from '@/service/order/line-types'
import { day, minute } from '../../durations.ts'
import type { Order } from './order.ts'

export const TIME_TO_PAY = 30 * minute
export const TIME_TO_RECEIVE = 10 * day
export const MAX_RECEIPT_DELAYS = 1

const isIn = ({ state }: Order, ...states: number[]) => states.includes(state)

export const isGift = (order: Order) => order.fromType === ORDER_FROM_TYPE.GIFT

export const isPoints = (order: Order) => order.fromType === ORDER_FROM_TYPE.POINTS

/** Packing has not begun, and the buyer hasn't given up changes for a faster delivery. */
export const isEditable = (order: Order) =>
  isIn(order, STATE_WAIT_PAYMENT, STATE_GROUP_WAIT, STATE_WAIT_SEND) && !order.wishes?.hasPriority

/** A gift can be called back while it travels. */
export const canCancel = (order: Order) =>
  isEditable(order) || (isGift(order) && isIn(order, STATE_WAIT_RECEIVE))

/** Nobody has cancelled it: the time to pay ran out. */
export const hasLapsed = ({ createTime, cancelTime = 0 }: Order) =>
  cancelTime >= createTime + TIME_TO_PAY

export const canChangeSku = (order: Order) =>
  isEditable(order) && !isGift(order) && !isPoints(order)

export const hasAddressChangesLeft = (order: Order) =>
  (order.wishes?.addressChanges ?? 0) < MAX_ADDRESS_CHANGES

/** The freight of a transfer or a consolidation depends on the address. */
export const canChangeAddress = (order: Order) =>
  isEditable(order) && !order.options.isTransfer && !order.options.overseaPackageChannel

export const awaitsShipment = (order: Order) => isIn(order, STATE_WAIT_SEND, STATE_WAIT_PREPARE)

export const allowsAfterSale = (order: Order) =>
  isIn(order, STATE_WAIT_RECEIVE, STATE_FINISH, STATE_AFTERSALING) && !isGift(order)

export const isOffered = (order: Order, offer: 'priorityDelivery' | 'delayedDelivery') =>
  Boolean(order.offers?.[offer]) && isIn(order, STATE_WAIT_SEND) && !order.wishes?.hasPriority
