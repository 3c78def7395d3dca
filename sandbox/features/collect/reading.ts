/*
 * Answers the requests that only read topics and records; none of them changes the world. Each one
 * limits its result to the logged-in user: topics by visibility, records by owner. Sharing only
 * checks that the user may see the topic and returns no data.
 */
import type {
  doShare,
  queryList,
  queryMyList,
  requestRecord,
  requestTopic,
} from '@/service/collect'
import { TOPIC_STATUS } from '@/service/collect/codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { isVisibleTo, liveEntries, requireEntry, requireTopic } from './book.ts'
import { describeEntry, describeTopic } from './describe.ts'
import { TOPICS } from './topics.ts'

export const endpoints: Endpoints = {
  /** Topics in warm-up are listed with the open ones. */
  'POST /pym-activity/api/auth/information_collection/list'({
    world,
    account: { uid },
    fields,
  }: Call<Paging & { status: number }>): Answer<typeof queryList> {
    // Hidden topics go first, then the status is worked out, as the filter needs it. Asking for
    // ended topics gives just those; any other status gives both warm-up and open ones.
    const topics = TOPICS.filter((topic) => isVisibleTo(topic, uid))
      .map((topic) => describeTopic(world, topic, uid))
      .filter(
        ({ status }) => (status === TOPIC_STATUS.ENDED) === (fields.status === TOPIC_STATUS.ENDED),
      )
    // Paging comes after the filters, so that pages and totals count only matching topics.
    return pageOf(topics, fields)
  },

  'POST /pym-activity/api/auth/information_collection/detail': ({
    world,
    account: { uid },
    fields,
  }: Call): Answer<typeof requestTopic> => describeTopic(world, requireTopic(fields.id, uid), uid),

  'POST /pym-activity/api/auth/information_collection/share': ({
    account,
    fields,
  }: Call): Answer<typeof doShare> => void requireTopic(fields.id, account.uid),

  'POST /pym-activity/api/auth/information_collection/user_record/list'({
    world,
    account,
    fields,
  }: Call<Paging>): Answer<typeof queryMyList> {
    // Newest first. The filters return new arrays, so sorting leaves the stored order alone.
    const records = liveEntries(world)
      .filter(({ uid }) => uid === account.uid)
      .sort((one, other) => other.time - one.time)
      .map((entry) => describeEntry(world, entry))
    return pageOf(records, fields)
  },

  'POST /pym-activity/api/auth/information_collection/user_record/detail': ({
    world,
    account,
    fields,
  }: Call): Answer<typeof requestRecord> =>
    describeEntry(world, requireEntry(world, fields.recordId, account.uid)),
}
