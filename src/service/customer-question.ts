/*
 * Fetches the types of questions, the questions themselves and the answer to one of them. Both
 * lists have an empty array as fallback; the detail has none and shows no toast, so its caller has
 * to report a failure.
 */
import { service } from '@/framework'

export interface FaqType {
  /**
   * Can be absent, so code that filters by `typeId` must cope with undefined.
   */
  id?: number
  typeName: string
}

export interface FaqQuestion {
  id: number
  questionTitle: string
  /** HTML; only in the detail. */
  answer?: string
}

export const getTypeList = (data: object = {}) =>
  service.postJson<FaqType[]>({
    url: '/pym-common/api/customer/question/type/list',
    data,
    fallback: [],
  })

export const getQueList = (data: { typeId?: number; questionTitle?: string }) =>
  service.postJson<FaqQuestion[]>({
    url: '/pym-common/api/customer/question/list',
    data,
    fallback: [],
  })

export const getQueDetail = (data: { id: number | string }) =>
  service.get<FaqQuestion>({
    url: '/pym-common/api/customer/question/getById',
    data,
    isToastError: false,
    needsData: true,
  })
