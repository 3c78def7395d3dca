import { service } from '@/framework'
import type { UserPoints } from '../user/user'

export interface PointsRecord {
  title: string
  subTitle?: string
  createTime?: string
  /** A `POINTS_RECORD_TYPE`. */
  type: number
  points?: number
  /** The points of a record that is still being settled. */
  originalPoints?: number
  settlementDesc?: string
  /** The kind of source. For an order, `linkId` is its number. */
  linkType?: string
  linkId?: string
}

export const qeeryUserJf = () =>
  service.postJson<UserPoints | null>({ url: '/pym-user/api/auth/user/points', data: {} })

/** `status` is a `POINTS_RECORD_STATUS`. */
export const selectIntegralrecord = (data: { status: number; pageNum: number; pageSize: number }) =>
  service.postJson<{ list: PointsRecord[]; total?: number } | null>({
    url: '/pym-user/api/auth/user/points/record',
    data,
  })

/** Resolves with more than 0 when the user has been given points and hasn't been told yet. */
export const giftIntegral = (data: object) =>
  service.postForm<number>({ url: '/pym-user/api/auth/user/points/give_pop', data, fallback: 0 })
