/**
 * By question type: "2030-05-01", "浙江省-杭州市", a `CollectFile` as JSON text, a text, the
 * addresses of pictures, or a number as typed.
 */
export type CollectAnswer = string | string[]

/** On the wire, `Answer` is a text: the addresses of pictures are joined by commas. */
export interface CollectQuestion<Answer = CollectAnswer> {
  questionId: number
  /** The topic's id. */
  infoId: number
  title: string
  subtitle?: string
  /** 1 when an answer is required. */
  isAnswer: number
  /** A `COLLECT_QUESTION`. */
  questionType: number
  /** With `endTime`, the bounds of a date. */
  startTime?: string | null
  endTime?: string | null
  minimum?: number | null
  maximum?: number | null
  submitContent?: Answer | null
}

export interface CollectFile {
  name: string
  url: string
}

export interface CollectTopicRow {
  id: number
  title: string
  coverImage?: string
  /** A `TOPIC_STATUS`. */
  status: number
  statusName?: string
}

export interface CollectTopic<Answer = CollectAnswer> extends CollectTopicRow {
  startTime: string
  endTime: string
  /** Rich text. */
  description?: string
  shareContent?: string
  shareImage?: string
  /** A `SUBMIT_TYPE`. */
  submitType: number
  /** The most final submissions of one user; 0 or missing for no limit. */
  submitLimitNum?: number
  userSubmitCount: number
  userSubmitRemainNum?: number
  questionList: CollectQuestion<Answer>[]
}

export interface CollectRecordRow {
  recordId: number
  /** The topic's title. */
  title: string
  submitTime: string
  firstQuestionTitle?: string
  /** A `CHECK_STATE`. */
  checkState: number
  checkStateName?: string
  /** A `SECKILL_STATE`. */
  seckillState?: number
}

export interface CollectRecord<Answer = CollectAnswer> extends CollectRecordRow {
  /** With `status` and `submitType`, the topic's. */
  infoId: number
  status: number
  submitType: number
  checkReply?: string
  userQuestionList: CollectQuestion<Answer>[]
  /** 1 when the topic has an enrolment grab. */
  seckillEnable: number
  seckillQuota?: number
  seckillQuotaRemain?: number
  /** 1 when the user has a place. */
  userSeckillSuccess?: number
  seckillStartTime?: string
  seckillEndTime?: string
}

export interface CollectSubmission {
  infoId: number
  /** Empty for a new record. */
  recordId: number | ''
  userQuestionList: CollectQuestion<string>[]
}
