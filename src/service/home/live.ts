import { service } from '@/framework'
import type { Failure } from '@/framework/hooks'
import { isReservationLive } from '../live/viewer'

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

/** `type` 1 sets a reminder for the start. It fails only if the live doesn't end up like that. */
export const previewLive = (liveId: number, type: number) =>
  service
    .postForm<unknown>({ url: '/pym-live/api/auth/live/reservation_live', data: { liveId, type } })
    .catch(async (failure: Failure) => {
      if (Number(await isReservationLive(liveId)) !== type) throw failure
    })

/** The room that is live now; empty when there is none or the request fails. */
export const getLiveRoomId = () =>
  service
    .get<string | null>({ url: '/pym-common/api/wx/get_live_room', isToastError: false })
    .catch(() => undefined)
