import { $formatQuery } from '@/framework/utils/common'

export interface CollectQuery {
  /** A topic. */
  id?: string
  /** One of the user's records. */
  recordId?: string
}

export const TOPICS_URL = '/sp-marketing/collect/list'
export const RECORDS_URL = '/sp-marketing/collect/my'

export const topicUrl = (id: number) => `/sp-marketing/collect/detail${$formatQuery({ id })}`

export const reviewUrl = (recordId: number) =>
  `/sp-marketing/collect/review${$formatQuery({ recordId })}`

/** With a topic's id the form is blank; with a record's id it edits that record. */
export const formUrl = (query: { id: number } | { recordId: number }) =>
  `/sp-marketing/collect/submit${$formatQuery(query)}`
