import { service } from '@/framework'
import type { JoinTerms } from './game-records'
import type { LiveId } from './records'

export interface RainCoupon {
  awardName: string
  discountPrice: number
  /** 1: no minimum spend. */
  useThreshold?: number
  conditionPrice?: number
  startTime?: string
  endTime?: string
}

export interface RedPacketRain extends JoinTerms {
  id: number
  state: number
  type: 'coupon' | 'points'
  startTime?: string
  /** The viewer meets the condition. */
  isQualification?: boolean
  /** The viewer has tapped the packet. */
  isJoin?: boolean
  isWin?: boolean
  /** How many of `coupon` were won. */
  awardNum?: number
  coupon?: RainCoupon
  points?: number
  awardImage?: string
}

export const getRedBagActivity = (liveId: LiveId) =>
  service.postForm<RedPacketRain | null>({
    url: '/pym-live/api/auth/live/red_packet_rain/get_running_packet_rain',
    isExtra: true,
    data: { liveId },
  })

export const getRedBagDetail = (redPacketRainId: number) =>
  service.postForm<RedPacketRain>({
    url: '/pym-live/api/auth/live/red_packet_rain/get_packet_rain_detail',
    data: { redPacketRainId },
    needsData: true,
  })

/** `likeNum` is the number of taps so far. */
export const joinRedbagActivity = (redPacketRainId: number, likeNum: number) =>
  service.postForm<unknown>({
    url: '/pym-live/api/auth/live/red_packet_rain/join_packet_rain',
    data: { redPacketRainId, likeNum },
  })
