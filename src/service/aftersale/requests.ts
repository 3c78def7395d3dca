/*
 * Fetches after-sale requests, and the orders that can get one, and completes their lines before
 * handing them on. The plain request functions return the answer as it came; the getters built on
 * them add the derived fields. Nothing is caught here, so a rejected request reaches the caller.
 */
import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { completeOrderPage } from '@/service/order'
import type { OrderAnswer } from '@/service/order'
import { completeRequest, completeRow } from './lines'
import type { AftersaleAnswer, AftersaleRequest } from './records'

export const requestAftersaleList = (pk: string | number, kw: string) =>
  service.get<PageResult<AftersaleAnswer>>({
    url: '/pym-order-app/api/auth/after_sale/list',
    data: { pk, kw },
    needsData: true,
  })

export async function getAftersaleList(
  pk: string | number = '',
  kw = '',
): Promise<PageResult<AftersaleRequest>> {
  const page = await requestAftersaleList(pk, kw)
  // `map` also passes the index and the array, which `completeRow` ignores. These rows carry no
  // freight texts; those come with the detail.
  return { ...page, list: page.list.map(completeRow) }
}

export const requestApplyAftersaleList = (pk: string | number, kw: string) =>
  service.get<PageResult<OrderAnswer>>({
    url: '/pym-order-app/api/auth/order/query/after_sale',
    data: { pk, kw },
    needsData: true,
  })

/** The orders that can still get an after-sale request. */
export const getApplyAftersaleList = async (pk: string | number = '', kw = '') =>
  completeOrderPage(await requestApplyAftersaleList(pk, kw))

/** The request exactly as the back end sends it. */
export const getAftersaleDetail2 = (saleNo: string) =>
  service.get<AftersaleAnswer>({
    url: '/pym-order-app/api/auth/after_sale/detail',
    data: { saleNo },
    needsData: true,
  })

/**
 * Use this one for display, since `getAftersaleDetail2` leaves `details` possibly undefined and
 * without the renamed fields.
 */
export const getAftersaleDetail = async (saleNo: string) =>
  completeRequest(await getAftersaleDetail2(saleNo))

/**
 * Sends the cancellation straight away; a caller that wants the prompt has to call
 * `checkCancelTakeAlongbuy` first.
 */
export const cancel = (saleNo: string) =>
  service.get({ url: '/pym-order-app/api/auth/after_sale/cancel', data: { saleNo } })

/** With `promptType` 1, the content is shown before the cancel question. */
export const checkCancelTakeAlongbuy = (data: { orderNo: string; saleNo: string }) =>
  service.get<{ promptType?: number; promptContent?: string }>({
    url: '/pym-order-app/api/auth/after_sale/cancel_check',
    data,
    fallback: {},
  })
