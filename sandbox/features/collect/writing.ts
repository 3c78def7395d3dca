/*
 * Handles what a shopper does with a topic's form: sending or editing answers, withdrawing an
 * entry, and claiming a place once the entry has passed. Each handler first finds the entry or
 * topic for the calling uid, then runs its checks, and changes the world only at the end, so a
 * refused call leaves the entries as they were. An entry starts as PENDING, and `enroll` moves it
 * from PASSED to ENROLLED.
 */
import type { CollectSubmission, enrollRecord, revokeRecord, submitAct } from '@/service/collect'
import { CHECK_STATE, COLLECT_QUESTION, SECKILL_STATE, SUBMIT_TYPE } from '@/service/collect/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { phaseOf, requireRunning } from '../campaigns/schedule.ts'
import { entries, entriesOf, requireEntry, requireTopic, topicOf } from './book.ts'
import { describeEntry } from './describe.ts'
import type { Question } from './topics.ts'

function fitsBounds(
  { questionType, minimum, maximum, startTime, endTime }: Question,
  answer: string,
) {
  // Numbers are compared as numbers, from 0 to 9999 unless the question says otherwise. Text such
  // as "abc" becomes NaN, fails both comparisons and is refused.
  if (questionType === COLLECT_QUESTION.NUMBER) {
    return Number(answer) >= (minimum ?? 0) && Number(answer) <= (maximum ?? 9999)
  }
  // Other answers are compared as strings, which orders dates correctly while they are written as
  // zero-padded year-month-day: "1949-12-31" sorts before "1950-01-01". A missing bound falls back
  // to the answer itself and so passes.
  return answer >= (startTime ?? answer) && answer <= (endTime ?? answer)
}

function readAnswers(questions: Question[], { userQuestionList }: CollectSubmission) {
  // Walks the topic's questions, not the sent list, so the result has one string per question:
  // surplus answers are ignored and a missing one becomes blank. A blank optional answer skips the
  // bounds check.
  return questions.map((question, index) => {
    const answer = userQuestionList[index]?.submitContent?.trim() ?? ''
    if (question.isAnswer && !answer) throw new Refusal(`请回答「${question.title}」`)
    if (answer && !fitsBounds(question, answer)) throw new Refusal(`「${question.title}」超出范围`)
    return answer
  })
}

export const endpoints: Endpoints = {
  'POST /pym-activity/api/auth/information_collection/user_record/submit'({
    world,
    account: { uid },
    fields,
    now,
  }: Call<CollectSubmission>): Answer<typeof submitAct> {
    const edited = fields.recordId ? requireEntry(world, fields.recordId, uid) : undefined
    // For an edit the topic comes from the stored entry, so a differing `infoId` can't move the
    // entry to another topic.
    const topic = requireTopic(edited?.topicId ?? fields.infoId, uid)
    const isEditable = topic.submitType === SUBMIT_TYPE.EDITABLE
    requireRunning(world, topic, '')
    const answers = readAnswers(topic.questions, fields)
    // An edit writes this too, so it sends the entry back to PENDING and clears the earlier reply.
    const content = { answers, time: now, state: CHECK_STATE.PENDING, reply: undefined }

    if (edited) {
      // Any phase but UPCOMING locks the entry, including after the window closes. A topic without
      // a grab has no such lock.
      const hasGrabBegun = topic.grab && phaseOf(world, topic.grab) !== 'UPCOMING'
      if (!isEditable || hasGrabBegun) throw new Refusal('该记录不能修改')
      return void Object.assign(edited, content)
    }
    // The limit is checked only for new entries, as an edit has already returned.
    const limit = isEditable ? 1 : (topic.limit ?? Infinity)
    if (entriesOf(world, topic, uid).length >= limit) throw new Refusal('提交次数已达上限')
    // Ids come from the list's length, so entries must never be removed from it, or a later id
    // would repeat.
    entries(world).push({ ...content, recordId: entries(world).length + 1, topicId: topic.id, uid })
  },

  'POST /pym-activity/api/auth/information_collection/user_record/withdraw'({
    world,
    account,
    fields,
  }: Call): Answer<typeof revokeRecord> {
    const entry = requireEntry(world, fields.recordId, account.uid)
    const topic = topicOf(entry)
    requireRunning(world, topic, '')
    // Only an undecided entry of a FINAL topic can be withdrawn; entries of EDITABLE topics are
    // changed through `submit`.
    if (topic.submitType !== SUBMIT_TYPE.FINAL || entry.state !== CHECK_STATE.PENDING) {
      throw new Refusal('该记录不能撤回')
    }
    entry.isWithdrawn = true
  },

  'POST /pym-activity/api/auth/information_collection/user_record/enroll'({
    world,
    account,
    fields,
  }: Call): Answer<typeof enrollRecord> {
    const entry = requireEntry(world, fields.recordId, account.uid)
    // The window and the remaining places are worked out by `describeEntry`; this handler doesn't
    // check the topic's own schedule.
    const { seckillState, seckillQuotaRemain, userSeckillSuccess } = describeEntry(world, entry)
    if (entry.state !== CHECK_STATE.PASSED || userSeckillSuccess) throw new Refusal('没有报名资格')
    if (seckillState !== SECKILL_STATE.OPEN) throw new Refusal('不在报名时间内')
    if (!seckillQuotaRemain) throw new Refusal('名额已抢光')
    // Leaving PASSED also makes a second claim fail the first check.
    entry.state = CHECK_STATE.ENROLLED
    return { seckillImage: picture(topicOf(entry).cover) }
  },
}
