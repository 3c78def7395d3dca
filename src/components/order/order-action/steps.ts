import { EVENT_ORDER_UPDATE } from '@/constants/order'
import type { Failure } from '@/framework/hooks'
import { $formatQuery, $push, $showModal, $toast } from '@/framework/utils/common'
import { bus } from '@/kit/bus'
import type { ModalOptions } from '@/kit/feedback'
import type { OrderDetail, OrderUpdateSubject, OrderUpdateTag } from '@/service/order'
import { isLost } from '@/utils/init-hooks'
import type { OpenDialog } from './use-dialogs'

/**
 * The steps of one action. A flow ends by returning, or by a step that rejects. After a request it
 * opens a page only while `isInFront`: the user may have left meanwhile.
 */
export type Flow = (order: OrderDetail, openDialog: OpenDialog, isInFront: () => boolean) => unknown

/** Rejects when the user declines. */
export const ask = (content: string, options?: ModalOptions) =>
  $showModal({ title: '提示', content, ...options })

export const openPage = (route: string, query?: object) => $push(route + $formatQuery(query))

export const toastSuccess = (text = '操作成功') => void $toast(text, 'success')

export const announce = (order: OrderUpdateSubject, tag: OrderUpdateTag) =>
  bus.emit(EVENT_ORDER_UPDATE, order, tag)

/**
 * After a failure the order's pages read it again: its state may no longer allow the action, or only
 * the answer was lost.
 */
export async function attempt(order: OrderUpdateSubject, task: () => unknown) {
  try {
    await task()
  } catch (failure) {
    // A question that was declined rejects with nothing.
    if (failure) announce(order, isLost(failure as Failure) ? 'unanswered' : 'outdated')
    throw failure
  }
}

export const openFreebieResult = ({
  freebieId,
  orderNo,
}: Pick<OrderDetail, 'freebieId' | 'orderNo'>) =>
  freebieId && openPage('/sp-marketing/courtesy/result-publicity', { freebieId, orderNo })

/** Makes every list and detail reload. */
export const announceAll = () => bus.emit(EVENT_ORDER_UPDATE)
