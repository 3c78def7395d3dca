/*
 * Supplies the fixed campaign topics that shoppers can fill in, with the questions each one asks.
 * A topic spreads in a schedule for its own run, and an optional `grab` adds a second window with
 * a limited number of places. Answers are matched to `questions` by position, so the order of a
 * topic's questions is part of the data: reordering them shifts the meaning of answers already
 * stored.
 */
import type { CollectQuestion } from '@/service/collect'
import { COLLECT_QUESTION, SUBMIT_TYPE } from '@/service/collect/codes'
import { ended, running, upcoming } from '../campaigns/schedule.ts'
import type { Scheduled } from '../campaigns/schedule.ts'

/**
 * The omitted fields are the ids and the user's answer; a question here is identified by its place
 * in the topic's list.
 */
export type Question = Omit<CollectQuestion<string>, 'questionId' | 'infoId' | 'submitContent'>

export interface Topic extends Scheduled {
  id: number
  title: string
  cover: string
  steps: string[]
  submitType: number
  /**
   * Read only for topics that aren't EDITABLE, where leaving it out means no limit. An EDITABLE
   * topic takes one entry per user whatever stands here.
   */
  limit?: number
  /** Only these users see the topic. */
  uids?: number[]
  questions: Question[]
  /** `taken` places belong to shoppers without an account here. */
  grab?: Scheduled & { quota: number; taken: number }
}

const { AREA, DATE, FILE, IMAGES, NUMBER, TEXT } = COLLECT_QUESTION

/**
 * These question objects are shared between topics, so changing one changes each topic that lists
 * it.
 */
const city = { questionType: AREA, isAnswer: 1, title: '所在城市' }
const story = { questionType: TEXT, isAnswer: 1, title: '说说你和它的故事' }
const photos = { questionType: IMAGES, isAnswer: 0, title: '上传近照' }
/**
 * Both bounds are inclusive: "4" is accepted and "5" is refused as out of range.
 */
const guests = { questionType: NUMBER, isAnswer: 1, title: '参加人数', minimum: 1, maximum: 4 }

const enrolment = ['填写报名信息。', '审核通过后可参与限量名额报名，先到先得。']

/**
 * The entries differ so that different rules can be tried: topic 1 has 100 - 98 = 2 places left
 * for accounts here, topic 2 can be edited until its grab opens, and topic 5 has ended with 20 of
 * 20 places taken.
 */
export const TOPICS: Topic[] = [
  {
    id: 1,
    title: '新品体验官招募',
    cover: 'campaign/cover-collect.webp',
    steps: [
      '填写肤质与日常护肤习惯，并上传一张近照。',
      enrolment[1]!,
      '入选者将收到修护精华液正装一瓶。',
    ],
    ...running,
    submitType: SUBMIT_TYPE.FINAL,
    limit: 2,
    questions: [
      city,
      { questionType: TEXT, isAnswer: 1, title: '你的肤质与护肤习惯' },
      {
        questionType: DATE,
        isAnswer: 1,
        title: '你的生日',
        startTime: '1950-01-01',
        endTime: '2008-12-31',
      },
      { questionType: NUMBER, isAnswer: 0, title: '每月护肤预算（元）', maximum: 5000 },
      photos,
      { questionType: FILE, isAnswer: 0, title: '过往测评作品', subtitle: '有作品的优先入选' },
    ],
    grab: { days: [-1, 20], quota: 100, taken: 98 },
  },
  {
    id: 2,
    title: '线下花艺课报名',
    cover: 'scenes/rose-tulips.webp',
    steps: [...enrolment, '报名开启前可以修改信息。'],
    ...running,
    submitType: SUBMIT_TYPE.EDITABLE,
    questions: [city, guests],
    grab: { days: [1, 3], quota: 12, taken: 0 },
  },
  {
    id: 3,
    title: '我的包里有什么',
    cover: 'scenes/bag-contents.webp',
    steps: ['晒出你的随身好物，投稿次数不限。', '入选的故事将登上首页。'],
    ...running,
    submitType: SUBMIT_TYPE.FINAL,
    questions: [story, photos],
  },
  {
    id: 4,
    title: '野餐会招募',
    cover: 'scenes/picnic.webp',
    steps: ['活动开始后填写报名信息。'],
    ...upcoming,
    submitType: SUBMIT_TYPE.EDITABLE,
    questions: [city, guests],
  },
  {
    id: 5,
    title: '调香沙龙报名',
    cover: 'scenes/perfume-sun.webp',
    steps: enrolment,
    ...ended,
    submitType: SUBMIT_TYPE.FINAL,
    questions: [city, guests],
    grab: { days: [-7, -6], quota: 20, taken: 20 },
  },
  {
    id: 6,
    title: '店主故事征集',
    cover: 'scenes/unboxing.webp',
    steps: ['仅限受邀店主参加。'],
    ...running,
    submitType: SUBMIT_TYPE.EDITABLE,
    uids: [6023],
    questions: [story],
  },
]
