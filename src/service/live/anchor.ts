/*
 * Loads an anchor's profile, upcoming lives, replays and goods. The `request` functions hand on
 * the service's result as it is, while their `query` counterparts wrap them and prepare text for
 * display. Previews and replays share `withStartText`; goods have no such step.
 */
import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import type { LiveGoodsItem } from './goods'
import type { LiveAnchor } from './records'

type AnchorId = number | string

export interface AnchorDetail extends LiveAnchor {
  fanCount?: number
  isFollowAnchor?: boolean | number
  anchorProfile?: string
  coverImagePath?: string
  isLive?: boolean | number
  /** The room that is on air, if `isLive`. */
  liveId?: number
}

export interface AnchorLive {
  id: number
  liveName: string
  coverImagePath: string
  startTime?: string
  reservationCount?: number
  isReservation?: boolean | number
  /**
   * Display text made by `withStartText`; absent when the live has no `startTime`.
   */
  _startTime?: string
}

export interface AnchorGoods extends LiveGoodsItem {
  /** The live in which the explanation was recorded. */
  liveId: number
}

export interface AnchorPageRequest {
  anchorId: AnchorId
  pageNum: number
  pageSize: number
}

export const requestAnchorDetail = (anchorId: AnchorId) =>
  service.postForm<AnchorDetail>({
    url: '/pym-live/api/auth/anchor/find_anchor_info',
    data: { anchorId },
    needsData: true,
  })

/** The profile is stored as rich text and shown as plain text. */
export async function queryAnchorDetail(anchorId: AnchorId): Promise<AnchorDetail> {
  const anchor = await requestAnchorDetail(anchorId)
  // Whitespace goes along with the tags, even between words, so a paragraph reading "Hi all"
  // becomes "Hiall".
  return { ...anchor, anchorProfile: anchor.anchorProfile?.replace(/<[^>]*>|\s/g, '') }
}

/** "2030-06-18 20:00:00" reads "06月18日  20:00". */
function withStartText(live: AnchorLive): AnchorLive {
  const time = live.startTime
  if (!time) return live
  // Cuts by position, so it relies on zero-padded text with the year first; another format would
  // give wrong pieces without an error.
  return {
    ...live,
    _startTime: `${time.slice(5, 7)}月${time.slice(8, 10)}日  ${time.slice(11, 16)}`,
  }
}

export const requestAnchorPreview = (anchorId: AnchorId) =>
  service.postForm<AnchorLive[]>({
    url: '/pym-live/api/auth/anchor/find_live_preview',
    data: { anchorId },
    fallback: [],
  })

export const queryAnchorPreview = async (anchorId: AnchorId) =>
  (await requestAnchorPreview(anchorId)).map(withStartText)

export const requestAnchorReplays = (data: AnchorPageRequest) =>
  service.postJson<PageResult<AnchorLive> | null>({
    url: '/pym-live/api/auth/anchor/find_live_replay',
    data,
  })

export async function queryAnchorReplayList(
  data: AnchorPageRequest,
): Promise<PageResult<AnchorLive>> {
  const page = await requestAnchorReplays(data)
  // A null page spreads to nothing and gets an empty list, so callers can read `list` without a
  // check.
  return { ...page, list: page?.list?.map(withStartText) ?? [] }
}

export const queryAnchorGoodsList = (data: AnchorPageRequest) =>
  service.postJson<PageResult<AnchorGoods>>({
    url: '/pym-live/api/auth/anchor/find_anchor_goods',
    data,
    fallback: { list: [] },
  })
