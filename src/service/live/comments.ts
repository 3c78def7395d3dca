import { service } from '@/framework'
import type { LiveId } from './records'

export interface StoredComment {
  /** The comment's number in the live. */
  seq: number
  avatar: string
  nick: string
  type: 'text' | 'img'
  text: string
}

interface CommentsRequest {
  liveId: LiveId
  limit: number
}

/** The comments after `seq` with `isDown`, else those before it. */
export const findLiveComments = (data: CommentsRequest & { seq?: number; isDown: boolean }) =>
  service.postJson<StoredComment[]>({
    url: '/pym-live/api/auth/live/find_live_comments',
    data,
    fallback: [],
  })

/** `time` is the play time in seconds; without it the first comments come. */
export const findLiveCommentsByTime = (data: CommentsRequest & { time?: number }) =>
  service.postJson<StoredComment[]>({
    url: '/pym-live/api/auth/live/find_live_slide_comments',
    data,
    fallback: [],
  })
