/*
 * Keeps the records that users submit to collection topics, and finds topics and records on behalf
 * of a user. Records are stored per world and start out as samples covering each review state.
 * Readers go through `liveEntries`, which hides withdrawn records, and the `require` functions
 * throw a `Refusal` instead of returning nothing.
 */
import { CHECK_STATE } from '@/service/collect/codes'
import { day, hour } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { requireCampaign } from '../campaigns/schedule.ts'
import { TOPICS } from './topics.ts'
import type { Topic } from './topics.ts'

export interface Entry {
  recordId: number
  topicId: number
  uid: number
  time: number
  /** In the order of the topic's questions. */
  answers: string[]
  /** A `CHECK_STATE`. */
  state: number
  /**
   * Unset while no review text applies, as for pending and enrolled records.
   */
  reply?: string
  /** It keeps its id, so that no later record takes it. */
  isWithdrawn?: boolean
}

/**
 * States without an entry give undefined, which leaves the record without a reply.
 */
export const REPLIES: Record<number, string> = {
  [CHECK_STATE.PASSED]: '恭喜入围，感谢你的用心填写。',
  [CHECK_STATE.REJECTED]: '信息不够完整，期待你下次参加。',
}

/** 林木 and 阿岚 have both passed in the first topic, which has one place left. */
export const entries = table('collectEntries', (world): Entry[] => {
  const { PENDING, REJECTED, PASSED, ENROLLED } = CHECK_STATE
  const photos = ['dressing-table', 'serum-stones'].map((name) => picture(`scenes/${name}.webp`))
  const work = { name: '精华液测评.pdf', url: picture('documents/review.pdf') }
  const skin = ['浙江省-杭州市', '混合偏干，早晚各用一次精华。', '1996-04-12', '600']
  // Topic 1 takes up to six answers; the photos are joined into one and the file is stored as
  // JSON.
  const full = [...skin, photos.join(','), JSON.stringify(work)]
  const visit = ['浙江省-杭州市', '2']
  const samples = [
    { topicId: 1, uid: 6022, answers: full, state: PASSED },
    { topicId: 1, uid: 6023, answers: skin, state: PASSED },
    { topicId: 1, uid: 6020, answers: skin, state: ENROLLED },
    { topicId: 2, uid: 6022, answers: visit, state: PASSED },
    { topicId: 3, uid: 6022, answers: ['用了三年的钱包，边角都磨亮了。'], state: PENDING },
    { topicId: 1, uid: 6022, answers: skin.slice(0, 3), state: REJECTED },
    { topicId: 5, uid: 6022, answers: visit, state: PASSED, daysAgo: 10 },
  ]
  // Ids follow the position, 1 to 7, and the panel's links and the tests name them, so new samples
  // belong at the end. Each further sample is 7.3 hours older: the second dates from 2 days and
  // 7.3 hours ago.
  return samples.map(({ daysAgo = 2, ...sample }, index) => ({
    ...sample,
    recordId: index + 1,
    time: now(world) - daysAgo * day - index * 7.3 * hour,
    reply: REPLIES[sample.state],
  }))
})

/**
 * Withdrawn records stay in the table but don't count as submissions or enrolments.
 */
export const liveEntries = (world: World) => entries(world).filter((entry) => !entry.isWithdrawn)

export const entriesOf = (world: World, { id }: Topic, uid: number) =>
  liveEntries(world).filter((entry) => entry.topicId === id && entry.uid === uid)

export const topicOf = ({ topicId }: Entry) => requireCampaign(TOPICS, topicId)

/**
 * A topic without `uids` is open to everybody.
 */
export const isVisibleTo = ({ uids }: Topic, uid: number) => !uids || uids.includes(uid)

/**
 * Use this for ids that come from a request, since `topicOf` doesn't check visibility.
 */
export function requireTopic(id: unknown, uid: number) {
  const topic = requireCampaign(TOPICS, id)
  if (!isVisibleTo(topic, uid)) throw new Refusal('暂无权限查看')
  return topic
}

export function requireEntry(world: World, recordId: unknown, uid: number) {
  const entry = liveEntries(world).find((one) => one.recordId === Number(recordId))
  // Another user's record gets the same message as one that doesn't exist, so the answer doesn't
  // reveal which ids are taken.
  if (entry?.uid !== uid) throw new Refusal('记录不存在')
  return entry
}
