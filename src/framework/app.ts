import { shallowReactive } from 'vue'
import type { ChatClient } from '@/kit/chat'
import type { UserInfo } from '@/service/user/app'
import type { Config } from './config'

/** Values that outlive every page. Each field is cleared only by the feature that owns it. */
export interface GlobalData {
  /** The base URL of our web pages, once the back end has sent it. */
  qovLink?: string
  config?: Config
  loginPromise?: Promise<UserInfo>
  reLoginPromise?: Promise<UserInfo>
  platDetail: object
  pageSourceOlympic: string | null
  luckyBagConfigPromise: Promise<unknown> | null
  liveRoomId: string
  liveImChat?: ChatClient
  /** Comma-separated ids of the lines that the cart selects on its next load. */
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
