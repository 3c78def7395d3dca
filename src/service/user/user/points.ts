/*
 * Requests the user's points and the text of their rules; the points may be null, so callers must
 * handle that.
 */
import { service } from '@/framework'

export interface UserPoints {
  bonusPoints: number
  /** Not credited yet. */
  transitBonusPoints: number
}

export const getUserpoints = (data: object) =>
  service.postForm<UserPoints | null>({
    url: '/pym-user/api/auth/user/points',
    isExtra: true,
    data,
  })

export const userPointsRule = () =>
  service.get<string>({ url: '/pym-user/api/auth/user/points/rule' })
