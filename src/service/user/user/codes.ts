import { service } from '@/framework'

export interface SvipCardInvite {
  /** 1 an invitation, 2 a transferred card; missing when the code is no longer valid. */
  type?: number
  /** 3 when the card has been received. */
  status?: number
  effectiveTime?: number | string
}

/** Succeeds when the code may be used. */
export const checkCode = (discountCode: string) =>
  service.postForm<null>({
    url: '/pym-user/api/auth/user/discount_code',
    data: { discountCode },
  })

export const bindCode = (promotionCode: string) =>
  service.postJson<null>({
    url: '/pym-user/api/auth/user/promotion_code/modify',
    data: { promotionCode },
  })

/** Whether the user may still change the code. */
export const checkBindCode = () =>
  service.postJson<boolean>({ url: '/pym-user/api/auth/user/discount_code/can_modify' })

export const details = (inviteCode: string) =>
  service.postForm<SvipCardInvite | null>({
    url: '/pym-user/api/transform/user/svip_card/invite_code/detail',
    data: { inviteCode },
  })

/** Resolves with whether the card was received. */
export const receive = (inviteCode: string) =>
  service.postForm<boolean>({
    url: '/pym-user/api/auth/user/svip_card/invite_code/receive',
    data: { inviteCode },
  })
