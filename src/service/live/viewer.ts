import { service } from '@/framework'
import { unlessDone } from '@/utils/unless-done'
import { requestAnchorDetail } from './anchor'
import type { LiveId } from './records'

/** `type` 1 follows, 0 unfollows. It fails only if the anchor doesn't end up like that. */
export const followAnchor = (anchorId: number | string, type = 1, liveId: LiveId = '') =>
  service
    .postForm<unknown>({
      url: '/pym-live/api/auth/live/follow_anchor',
      data: { anchorId, type, liveId },
    })
    .catch(
      unlessDone(async () => Number((await requestAnchorDetail(anchorId)).isFollowAnchor) === type),
    )

/** Reports the taps since the last report, and answers the room's total. */
export const addLikeCount = (liveId: LiveId, count: number) =>
  service.postForm<{ likeCount: number; likeStr: string } | null>({
    url: '/pym-live/api/auth/live/increase_like_count',
    data: { liveId, count },
  })

/** Credits the viewer's entry to the user who shared the room. */
export const clickShareLive = (liveId: LiveId, userId: number | string) =>
  service.postForm<unknown>({
    url: '/pym-live/api/auth/live/click_shares_live',
    data: { liveId, userId },
  })

/** Reports the room to the shop; `content` is the reason. */
export const saveLiveReport = (data: { liveId: LiveId; content: string }) =>
  service.postJson<unknown>({ url: '/pym-live/api/auth/report/save', data })
