import { service } from '@/framework'
import { unlessDone } from '@/utils/unless-done'

/** A live room as the home feed shows it. */
export interface HomeLive {
  id: number
  /** 0: scheduled, not live yet. */
  liveStatus: number
  coverImagePath: string
  anchorAvatar: string
  anchorName: string
  viewStr?: string
  reservationStr?: string
  isReservation?: number | boolean
  /** Like "2030-05-01 20:00:00". */
  startTime?: string
}

export const requestHomeLives = (anchorIds: string[]) =>
  service.postJson<HomeLive[]>({
    url: '/pym-live/api/auth/live/find_live_info_by_anchor_id',
    data: { anchorIds },
    isToastError: false,
    fallback: [],
  })

export const getHomeLiveList = async (anchorIds: string[] = []): Promise<HomeLive[]> =>
  anchorIds.length ? requestHomeLives(anchorIds) : []

/** Answers 1 when the viewer has reserved the live. */
export const isReservationLive = (liveId: number | string) =>
  service.postForm<number | null>({
    url: '/pym-live/api/auth/live/is_reservation_live',
    isExtra: true,
    data: { liveId },
  })

/** `type` 1 sets a reminder for the start. It fails only if the live doesn't end up like that. */
export const previewLive = (liveId: number, type: number) =>
  service
    .postForm<unknown>({ url: '/pym-live/api/auth/live/reservation_live', data: { liveId, type } })
    .catch(unlessDone(async () => Number(await isReservationLive(liveId)) === type))

/** The room that is live now; empty when there is none or the request fails. */
export const getLiveRoomId = () =>
  service
    .get<string | null>({ url: '/pym-common/api/wx/get_live_room', isToastError: false })
    .catch(() => undefined)
