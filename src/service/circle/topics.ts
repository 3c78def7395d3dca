import { service } from '@/framework'
import type { CircleId, CircleTopic, TopicName, TopicRow } from './records'

export const topicDetail = (topicId: CircleId) =>
  service.postForm<CircleTopic>({
    url: '/pym-moments/api/auth/columns/new_list/topic',
    data: { topicId },
    needsData: true,
  })

/** The classes that topics are grouped in. */
export const GetCategory = (data: object = {}) =>
  service.postForm<TopicName[]>({ url: '/pym-moments/api/auth/topic/class', data, fallback: [] })

/** The topics of a class; `title` is a search text. */
export const SelectCategory = (data: { classId: CircleId; title: string }) =>
  service.postForm<{ list?: TopicRow[] }>({
    url: '/pym-moments/api/auth/topic/top',
    data,
    fallback: {},
  })

export const SelectHotTopic = (data: object = {}) =>
  service.postForm<TopicName[]>({ url: '/pym-moments/api/auth/topic/hot', data, fallback: [] })

/** Reads, clears or shortens the search history: `type` is a `HISTORY_ACTION`. */
export const DelHistoryData = (data: { type: number; title?: string }) =>
  service.postForm<string[] | null>({ url: '/pym-moments/api/auth/material/user/history', data })
