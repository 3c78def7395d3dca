import { service } from '@/framework'

/** A room of the messenger's live service, which can't be watched in the app. */
export interface SquareLiveRoom {
  liveRoomId: number | string
  liveTitle?: string
  liveIntroduce?: string
  liveImgUrl: string
  /** The messenger's own state code. */
  wechatLiveState: number
  /** Of an ended room: 0 has a replay, 1 has none. */
  wechatReplayState?: number
}

export interface LiveFloatFlag {
  /** 1 shows the square's entry on the home tab. */
  flag?: number
  /** The room that is on air. */
  roomId?: number | string
}

export const getliveList = (data: object = {}) =>
  service.postForm<SquareLiveRoom[]>({
    url: '/pym-common/api/auth/wx/get_live_list',
    data,
    fallback: [],
  })

export const getLiveFlag = (data: object = {}) =>
  service.postForm<LiveFloatFlag>({
    url: '/pym-common/api/auth/wx/v2/live_float_flag',
    data,
    fallback: {},
  })
