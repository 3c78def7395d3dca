/*
 * Reads collection topics and the user's own records, and submits, enrols or withdraws a record.
 * On the wire every answer is a text, while screens work with lists of pictures. `queryDetail` and
 * `getReviewDetail` therefore wrap the raw requests and convert the questions on the way in.
 */
import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { splitAddresses } from '@/utils/split-addresses'
import { COLLECT_QUESTION } from './codes'
import type {
  CollectQuestion,
  CollectRecord,
  CollectRecordRow,
  CollectSubmission,
  CollectTopic,
  CollectTopicRow,
} from './records'

type Id = number | string

interface Paging {
  pageNum: number
  pageSize: number
}

/**
 * Splits only the answers of `IMAGES` questions and passes the others on as the same objects. A
 * `FILE` answer must stay whole, because it is JSON text with commas of its own. A missing
 * question list becomes an empty one.
 */
const readQuestions = (questions?: CollectQuestion<string>[] | null): CollectQuestion[] =>
  (questions ?? []).map((question) =>
    question.questionType === COLLECT_QUESTION.IMAGES
      ? { ...question, submitContent: splitAddresses(question.submitContent) }
      : question,
  )

export const queryList = (data: Paging & { status: number }) =>
  service.postJson<PageResult<CollectTopicRow>>({
    url: '/pym-activity/api/auth/information_collection/list',
    data,
  })

/**
 * Gives the wire form, in which pictures are still one text. Error toasts are off, so the caller
 * has to show a failure itself.
 */
export const requestTopic = (id: Id) =>
  service.postForm<CollectTopic<string>>({
    url: '/pym-activity/api/auth/information_collection/detail',
    data: { id },
    isToastError: false,
    needsData: true,
  })

export async function queryDetail(id: Id): Promise<CollectTopic> {
  const topic = await requestTopic(id)
  return { ...topic, questionList: readQuestions(topic.questionList) }
}

export const queryMyList = (data: Paging) =>
  service.postJson<PageResult<CollectRecordRow>>({
    url: '/pym-activity/api/auth/information_collection/user_record/list',
    data,
  })

/**
 * Takes answers as text only: a list of pictures must be joined by commas first, the reverse of
 * what `readQuestions` does.
 */
export const submitAct = (data: CollectSubmission) =>
  service.postJson<unknown>({
    url: '/pym-activity/api/auth/information_collection/user_record/submit',
    data,
  })

export const requestRecord = (recordId: Id) =>
  service.postForm<CollectRecord<string>>({
    url: '/pym-activity/api/auth/information_collection/user_record/detail',
    data: { recordId },
    needsData: true,
  })

/**
 * Converts `userQuestionList`, the record's counterpart of a topic's `questionList`; a failed
 * request rejects before any conversion.
 */
export async function getReviewDetail(recordId: Id): Promise<CollectRecord> {
  const record = await requestRecord(recordId)
  return { ...record, userQuestionList: readQuestions(record.userQuestionList) }
}

/** Reports that the topic was shared. */
export const doShare = (id: Id) =>
  service.postForm<unknown>({
    url: '/pym-activity/api/auth/information_collection/share',
    data: { id },
  })

/** `seckillImage` is a picture that proves the place. */
export const enrollRecord = (recordId: Id) =>
  service.postForm<{ seckillImage?: string }>({
    url: '/pym-activity/api/auth/information_collection/user_record/enroll',
    data: { recordId },
    isToastError: false,
    fallback: {},
  })

export const revokeRecord = (recordId: Id) =>
  service.postForm<unknown>({
    url: '/pym-activity/api/auth/information_collection/user_record/withdraw',
    data: { recordId },
  })
