import { shallowReactive } from 'vue'
import type { UserInfo } from '@/service/user/app'
import type { Config } from './config'

/** Values that outlive every page. Each field is cleared only by the feature that owns it. */
export interface GlobalData {
  /** The base of the maker's web pages, once the back end has told it. */
  qovLink?: string
  config?: Config
  loginPromise?: Promise<UserInfo>
  reLoginPromise?: Promise<UserInfo>
  platDetail: object
  pageSourceOlympic: string | null
  luckyBagConfigPromise: Promise<unknown> | null
  liveRoomId: string
  /** The lines that the cart shall choose when it loads next, separated by commas. */
  cartIds: string
}

interface AppObject {
  globalData: GlobalData
  _loginFinish?: (user: UserInfo) => void
  _loginCancel?: () => void
}

export const app: AppObject = {
  globalData: shallowReactive<GlobalData>({
    platDetail: {},
    pageSourceOlympic: null,
    luckyBagConfigPromise: null,
    liveRoomId: '',
    cartIds: '',
  }),
}

export const { globalData } = app
