/*
 * Fetches the cards of lives, the summary of a finished live and a room's three rankings.
 * `queryLiveList` chooses between two endpoints by `liveStatus` and passes the request on
 * unchanged, so its answer is either a bare array or a page object, and the caller must tell them
 * apart. Requests with a `fallback` have answer types without null; the paged ones have none, and
 * their types keep null.
 */
import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { LIVE_STATUS } from './codes'
import type { LiveStatus } from './codes'
import type { LiveAnchor, LiveId, LiveInfo, LivePage } from './records'

export interface LiveCard {
  id: number
  liveName: string
  coverImagePath: string
  liveStatus: LiveStatus
  shareDescription?: string
  isReservation?: boolean | number
}

interface LiveListRequest {
  /**
   * `queryLiveList` looks at `liveStatus` alone: a request that names the ended status only in
   * this list still goes to `requestOpenLives`.
   */
  liveStatusList?: number[]
  liveStatus?: number
  pageNum?: number
  pageSize?: number
}

export const requestOpenLives = (data: LiveListRequest) =>
  service.postJson<LiveCard[]>({ url: '/pym-live/api/auth/live/find_page', data, fallback: [] })

export const requestReplays = (data: LiveListRequest) =>
  service.postJson<PageResult<LiveCard> | null>({
    url: '/pym-live/api/auth/live/find_new_page',
    data,
  })

/** Replays come in pages; the other lives all at once. */
export const queryLiveList = (
  data: LiveListRequest,
): Promise<LiveCard[] | PageResult<LiveCard> | null> =>
  data.liveStatus === LIVE_STATUS.ENDED ? requestReplays(data) : requestOpenLives(data)

export interface UpcomingLive extends Pick<
  LiveInfo,
  'id' | 'liveName' | 'startTime' | 'warmupType' | 'warmupContent'
> {
  /**
   * Partial, so even when the anchor is present its id, name or avatar may be missing.
   */
  anchorQueryVo?: Partial<LiveAnchor>
  isFollowAnchor?: number
  isReservation?: number
  reservationCount?: number
  reservationAvatar?: string[]
}

export interface LiveEndDetail {
  viewCount?: number
  viewStr?: string
  commentCount?: number
  commentStr?: string
  likeCount?: number
  likeStr?: string
  reservationCount?: number
  /** The anchor's next lives. */
  liveInfoVo?: UpcomingLive[]
}

/**
 * The fallback is an empty object, which is valid because each field of `LiveEndDetail` is
 * optional. Readers must allow for a missing count or list.
 */
export const getLineEndDetail = (liveId: LiveId) =>
  service.postForm<LiveEndDetail>({
    url: '/pym-live/api/auth/live/live_room_information',
    data: { liveId },
    fallback: {},
  })

export interface LiveRankRow {
  uid: number
  avatar: string
  nickName: string
  /** Shown in the invite ranking only. */
  count?: number
}

export interface RankRequest {
  liveId: LiveId
  pageNum: number
  pageSize: number
}

/**
 * Shared by the three rankings, which differ only in their URL. Check for null before reading the
 * rows.
 */
type RankPage = LivePage<LiveRankRow> | null

export const getShareList = (data: RankRequest) =>
  service.postJson<RankPage>({ url: '/pym-live/api/auth/live/find_share_page', data })

export const getActiveList = (data: RankRequest) =>
  service.postJson<RankPage>({ url: '/pym-live/api/auth/live/find_active_page', data })

export const getOnlineList = (data: RankRequest) =>
  service.postJson<RankPage>({ url: '/pym-live/api/auth/live/find_viewing_page', data })
