/*
 * Turns stored topics and records into the shapes that the service returns. Nothing derived is
 * stored: status, remaining attempts and remaining places are worked out from the clock and the
 * live records on each call. A record's description joins its topic, its answers and the state of
 * the topic's grab.
 */
import type { CollectRecord, CollectTopic } from '@/service/collect'
import { CHECK_STATE, SECKILL_STATE, TOPIC_STATUS } from '@/service/collect/codes'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { phaseOf, timeTexts } from '../campaigns/schedule.ts'
import { entriesOf, liveEntries, topicOf } from './book.ts'
import type { Entry } from './book.ts'
import type { Topic } from './topics.ts'

/**
 * A topic and its grab each have a period of their own. Both are looked up here by phase, the
 * topic for `status` and the grab for `grab`.
 */
const phases = {
  UPCOMING: { status: TOPIC_STATUS.WARM_UP, statusName: '预热中', grab: SECKILL_STATE.UPCOMING },
  RUNNING: { status: TOPIC_STATUS.OPEN, statusName: '进行中', grab: SECKILL_STATE.OPEN },
  ENDED: { status: TOPIC_STATUS.ENDED, statusName: '已结束', grab: SECKILL_STATE.OVER },
}

const stateNames: Record<number, string> = {
  [CHECK_STATE.PENDING]: '待审核',
  [CHECK_STATE.REJECTED]: '审核未通过',
  [CHECK_STATE.PASSED]: '审核通过',
  [CHECK_STATE.ENROLLED]: '已报名',
}

/**
 * Answers are matched to questions by position, and a question without one gets undefined. Ids are
 * built from the topic: the second question of topic 2 is 201. They would collide if a topic had
 * more than 100 questions.
 */
const questionsOf = ({ id, questions }: Topic, answers: string[] = []) =>
  questions.map((question, index) => ({
    ...question,
    infoId: id,
    questionId: id * 100 + index,
    submitContent: answers[index],
  }))

export function describeTopic(world: World, topic: Topic, uid: number): CollectTopic<string> {
  const { id, title, cover, steps, submitType, limit } = topic
  const { status, statusName } = phases[phaseOf(world, topic)]
  // Rejected records use up an attempt, while withdrawing one gives it back. With a limit of 3 and
  // 2 records, 1 attempt remains; a limit of 0 or none is passed on as it is, not turned into a
  // negative number.
  const count = entriesOf(world, topic, uid).length
  return {
    id,
    title,
    status,
    statusName,
    ...timeTexts(world, topic),
    coverImage: picture(cover),
    shareImage: picture(cover),
    description: `<ol>${steps.map((step) => `<li>${step}</li>`).join('')}</ol>`,
    submitType,
    submitLimitNum: limit,
    userSubmitCount: count,
    userSubmitRemainNum: limit && limit - count,
    questionList: questionsOf(topic),
  }
}

function describeGrab(world: World, { id, grab }: Topic, uid: number) {
  // Without a grab the other fields are left out.
  if (!grab) return { seckillEnable: 0 }
  const { startTime, endTime } = timeTexts(world, grab)
  // Enrolled records of all users, since they share the places. With a quota of 10, 7 taken
  // beforehand and 2 enrolled here, 1 place remains.
  const enrolled = liveEntries(world).filter(
    ({ topicId, state }) => topicId === id && state === CHECK_STATE.ENROLLED,
  )
  return {
    seckillEnable: 1,
    seckillState: phases[phaseOf(world, grab)].grab,
    seckillQuota: grab.quota,
    seckillQuotaRemain: grab.quota - grab.taken - enrolled.length,
    userSeckillSuccess: Number(enrolled.some((entry) => entry.uid === uid)),
    seckillStartTime: startTime,
    seckillEndTime: endTime,
  }
}

/**
 * Success in the grab is judged for the record's owner, by any enrolled record of theirs in the
 * topic, not just this one.
 */
export function describeEntry(world: World, entry: Entry): CollectRecord<string> {
  const topic = topicOf(entry)
  return {
    recordId: entry.recordId,
    infoId: topic.id,
    title: topic.title,
    status: phases[phaseOf(world, topic)].status,
    submitType: topic.submitType,
    submitTime: shopTime(entry.time),
    firstQuestionTitle: topic.questions[0]!.title,
    checkState: entry.state,
    checkStateName: stateNames[entry.state],
    checkReply: entry.reply,
    userQuestionList: questionsOf(topic, entry.answers),
    ...describeGrab(world, topic, entry.uid),
  }
}
