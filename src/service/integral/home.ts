import { service } from '@/framework'

export interface PointsHomeBlock {
  type: 'signIn' | 'banner' | 'points' | 'task'
  isShow: number
  /** JSON text of further fields of the block. */
  bgContent?: string | null
}

export interface PointsBanner {
  /** The picture. */
  backImg?: string
  /** The colour behind the picture. */
  image?: string
  /** JSON text of a link. */
  jump?: string
}

export interface SignInStripDay {
  /** A `STRIP_DAY`. */
  dayType: number
  isSignIn?: number
  isRewards?: number | boolean
  totalPoints?: number
  /** The `SIGN_IN_PRIZE` of the day. */
  activityType?: number
  showTitle: string
}

/** The running sign-in promotion. */
export interface SignInStatus {
  signInPromotionId?: number
  todaySignIn?: boolean
  /** A `SIGN_IN_COUNT`. */
  type?: number
  signInDayNum?: number
  signInDays?: SignInStripDay[]
}

/** The blocks of the points home, in their order. */
export const queryIndexConfig = () =>
  service.get<PointsHomeBlock[]>({ url: '/pym-user/api/auth/user/points/config', fallback: [] })

export const queryIndexBanner = () =>
  service.postJson<PointsBanner[]>({
    url: '/pym-activity/api/auth/points/banner/list',
    data: {},
    fallback: [],
  })

export const queryStartActivity = () =>
  service.get<SignInStatus>({
    url: '/pym-moments/api/auth/sign_in_promotion/current/start/activity',
    fallback: {},
  })
