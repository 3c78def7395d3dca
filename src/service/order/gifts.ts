import { service } from '@/framework'

/** The gift packages that the user has bought for others. */
export interface GiftStat {
  isShow?: number | boolean
  giftsNum?: number
  receiveNum?: number
  boxImageUrl?: string
}

export const giftStat = () =>
  service.postJson<GiftStat>({ url: '/pym-moments/api/auth/my/give/gifts/stat', fallback: {} })
