/*
 * Loads what a live room needs: its status, the viewer's login, the details, the extra info and
 * the counters. The `request…` functions return the raw answer, while `getLiveDetail`,
 * `getLiveExtraInfo` and `getTotalCount` call them and fill the gaps, so that their callers get
 * complete switches, a non-null object and a full set of counters. Fields whose names start with
 * an underscore are added here and don't come from the raw answer.
 */
import { service } from '@/framework'
import { ATMOSPHERE_FIELDS } from './codes'
import type { LiveStatus } from './codes'
import type {
  LiveAtmosphere,
  LiveDetail,
  LiveDetailAnswer,
  LiveEngagementStats,
  LiveExtraInfo,
  LiveId,
  LiveUserInfo,
} from './records'

export const getNewstStatus = (liveId: LiveId) =>
  service.postForm<LiveStatus | null>({
    url: '/pym-live/api/auth/live/find_live_status',
    data: { liveId },
  })

export const getLiveUserInfo = (liveId: LiveId) =>
  service.postForm<LiveUserInfo>({
    url: '/pym-live/api/auth/live_user/info',
    data: { liveId },
    needsData: true,
  })

export const requestLiveDetail = (liveId: LiveId) =>
  service.postForm<LiveDetailAnswer>({
    url: '/pym-live/api/auth/live/find_info',
    data: { liveId },
    needsData: true,
  })

/**
 * `needsData` is set on the request, but `liveInfoVo` inside the answer is still optional, hence
 * the `?.` below.
 */
export async function getLiveDetail(liveId: LiveId): Promise<LiveDetail> {
  const detail = await requestLiveDetail(liveId)
  // Builds one pair per name in `ATMOSPHERE_FIELDS`. A missing or null switch becomes 0, which is
  // off; without `liveInfoVo` they are all 0.
  const switches = ATMOSPHERE_FIELDS.map((name) => [name, detail.liveInfoVo?.[name] ?? 0])
  // `Object.fromEntries` loses the key names in its type. The cast holds because the pairs come
  // from the same list that defines `LiveAtmosphere`.
  return { ...detail, _atmosphereVo: Object.fromEntries(switches) as LiveAtmosphere }
}

/** "2030-06-18 20:00:00" reads "06/18  20:00". */
export const nextLiveTime = (time: string) =>
  `${time.slice(5, 7)}/${time.slice(8, 10)}  ${time.slice(11, 16)}`

export const requestLiveExtraInfo = (liveId: LiveId) =>
  service.postForm<LiveExtraInfo | null>({
    url: '/pym-live/api/auth/live/get_live_extra_info',
    data: { liveId },
  })

export async function getLiveExtraInfo(liveId: LiveId): Promise<LiveExtraInfo> {
  const info = (await requestLiveExtraInfo(liveId)) ?? {}
  const next = info.nextLivePreviewVo
  // Writes into the answer itself, and leaves `startTime` as it was. With a missing or empty start
  // time, `_startTime` stays unset.
  if (next?.startTime) next._startTime = nextLiveTime(next.startTime)
  return info
}

export const requestTotalCount = (liveId: LiveId) =>
  service.postForm<Partial<LiveEngagementStats> | null>({
    url: '/pym-live/api/auth/live/get_live_engagement_stats',
    data: { liveId },
  })

/**
 * Accepts null, undefined or a partial answer. `??` keeps a real 0 or an empty text, and
 * `explanationGoodsCount` also goes through `Number`, so "3" becomes 3 and a text that is no
 * number becomes 0 instead of NaN.
 */
export const completeStats = (
  stats?: Partial<LiveEngagementStats> | null,
): LiveEngagementStats => ({
  likeCount: stats?.likeCount ?? 0,
  likeStr: stats?.likeStr ?? '',
  viewingCount: stats?.viewingCount ?? 0,
  viewStr: stats?.viewStr ?? '',
  viewingAvatar: stats?.viewingAvatar ?? [],
  explanationGoodsCount: Number(stats?.explanationGoodsCount) || 0,
  reservationCount: stats?.reservationCount ?? 0,
  reservationStr: stats?.reservationStr ?? '',
  reservationAvatar: stats?.reservationAvatar ?? [],
})

export const getTotalCount = async (liveId: LiveId) =>
  completeStats(await requestTotalCount(liveId))
