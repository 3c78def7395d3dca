/*
 * Takes viewers' reports about a room and keeps them in one table for all rooms, which the
 * director's viewers section filters by room.
 */
import type { saveLiveReport } from '@/service/live'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import { requireRoom } from './book.ts'

export const reports = table(
  'liveReports',
  (): { liveId: number; uid: number; content: string }[] => [],
)

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/report/save'({
    world,
    account: { uid },
    fields: { liveId, content },
  }: Call<{ liveId: number; content: string }>): Answer<typeof saveLiveReport> {
    // The room's own id is stored instead of the request's value, so the strict comparisons here
    // and in the director's list hold.
    const { id } = requireRoom(world, liveId)
    if (!content) throw new Refusal('请选择举报原因')
    // A repeat is the same account giving the same reason for the same room. Another reason from
    // that account is accepted as a new report.
    const isRepeated = reports(world).some(
      (report) => report.liveId === id && report.uid === uid && report.content === content,
    )
    if (isRepeated) throw new Refusal('已收到您的举报，请勿重复提交')
    reports(world).push({ liveId: id, uid, content })
  },
}
