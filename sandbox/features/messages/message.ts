import { MESSAGE_EVENT } from '@/service/message/codes'
import type { MessageType, UserMessage } from '@/service/message'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import type { Sale } from '../aftersale/sale.ts'
import { findProductOfSku } from '../catalogue/products.ts'
import type { Order } from '../orders/order.ts'

/** Without a `type` it is a system notice. `content` is also its line in the message centre. */
export interface Draft extends Omit<UserMessage, 'createdAt' | 'isRead'> {
  type?: MessageType
  content: string
}

export interface Message extends Draft {
  uid: number
  time: number
  isRead?: boolean
}

/** Messages show their time to the minute. */
export const messageTime = (time: number) => shopTime(time).slice(0, -':00'.length)

export function aboutOrder(world: World, subject: Order | Sale, title: string, msg: string): Draft {
  const line = subject.lines[0]!
  const isHidden = 'isMysterious' in line && line.isMysterious
  const productName = isHidden ? '神秘礼包' : (findProductOfSku(world, line.skuId)?.title ?? '')
  const saleNo = 'saleNo' in subject ? subject.saleNo : undefined
  return {
    type: saleNo ? 'aftersales' : 'system',
    eventType: MESSAGE_EVENT.ORDER,
    title,
    content: msg,
    orderMsg: { orderNo: subject.orderNo, productName, msg, saleNo },
  }
}

export const shippingNotice = (world: World, order: Order) =>
  aboutOrder(world, order, '订单已发货', '您的订单已发货，点击查看物流进度。')

/** Tells of the request's latest step. */
export const saleNotice = (world: World, sale: Sale) =>
  aboutOrder(world, sale, '售后进度更新', sale.trail[0]!.text.replace(/<[^>]+>/g, ''))
