/*
 * Looks up a shop invitation by its code, and accepts it.
 */
import { service } from '@/framework'

/** An invitation to open a shop, with its sender. */
export interface ShopkeeperInvite {
  /**
   * The fields are optional because the lookup falls back to an empty object, so a page must cope
   * without them.
   */
  userPhoto?: string
  userName?: string
  backgroundImage?: string
}

export const getInviteBycode = (inviteCode: string) =>
  service.postForm<ShopkeeperInvite>({
    url: '/pym-user/api/user/invite/bycode',
    data: { inviteCode },
    fallback: {},
  })

export const receiveInvite = (inviteCode: string) =>
  service.postForm<null>({ url: '/pym-user/api/auth/user/invite/receive', data: { inviteCode } })
