/*
 * Decides the text, target and look of a topic's main button. The status is judged first; the
 * submission type and the counts matter only while the topic is open.
 */
import { SUBMIT_TYPE, TOPIC_STATUS } from '@/service/collect'
import type { CollectTopic } from '@/service/collect'
import { formUrl, RECORDS_URL } from '../components/urls'

interface MainAction {
  text: string
  url?: string
  /** The page that opens takes the topic's place. */
  replaces?: boolean
  isGrey?: boolean
}

export function mainAction(topic: CollectTopic): MainAction {
  const { id, status, submitType } = topic
  // The counts may be texts, hence `Number`. A missing one becomes NaN, fails the comparisons
  // below and so leads to the form.
  const [count, limit] = [Number(topic.userSubmitCount), Number(topic.submitLimitNum)]
  if (status === TOPIC_STATUS.WARM_UP) return { text: '预热中', isGrey: true }
  if (status !== TOPIC_STATUS.OPEN) {
    return { text: '已截止提交，前往查看', url: RECORDS_URL, isGrey: true }
  }
  const showRecords = { text: '查看已提交信息', url: RECORDS_URL }
  if (submitType === SUBMIT_TYPE.EDITABLE && count > 0) return showRecords
  // A limit of 0 is falsy and means no limit; with a limit of 2, the second record closes the
  // form.
  if (submitType === SUBMIT_TYPE.FINAL && limit && count >= limit) {
    return { ...showRecords, replaces: true }
  }
  return { text: '提交信息', url: formUrl({ id }) }
}
