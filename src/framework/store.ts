import { reactive, readonly, shallowReadonly } from 'vue'
import { bus } from '@/kit/bus'
import type { UserInfo } from '@/service/user/app'

declare module '@/kit/bus' {
  interface BusEvents {
    'user-id-change': [uid: number | undefined]
  }
}

/** The shop as titles and shares show it. */
export interface ChannelInfo {
  id: string
  mallName: string
  mallPropaganda: string
  mallLogo: string
  mallMiniLogo: string
  mallShareTitle: string
  mallShareDesc: string
  mallShareImageH5: string
  mallShareImageMini: string
  tempId?: string
}

interface User {
  /** 0 before the stored user is restored, undefined after a logout: test it for truthiness. */
  myUserId: number | undefined
  myUserInfo: UserInfo | null
  myUserTicket: string | undefined
  qovChannel: ChannelInfo
}

const defaultChannel = (): ChannelInfo => ({
  id: '',
  mallName: 'QOV好物商城',
  mallPropaganda: '优选好物',
  mallLogo: import.meta.env.VITE_SHOP_LOGO,
  mallMiniLogo: import.meta.env.VITE_SHOP_MINI_LOGO,
  mallShareTitle: 'QOV好物商城',
  mallShareDesc: '优选好物',
  mallShareImageH5: import.meta.env.VITE_SHOP_LOGO,
  mallShareImageMini: import.meta.env.VITE_SHOP_MINI_LOGO,
})

const user = reactive<User>({
  myUserId: 0,
  myUserInfo: null,
  myUserTicket: '',
  qovChannel: defaultChannel(),
})

/** Red dots that the user has already seen since the app started. */
const seen = reactive({
  hasClickNavMy: false,
  hasClickSerSet: false,
  hasClickSetUserInfo: false,
})

export const store = {
  /** Shallow, because writers take the channel, change its fields and set it back. */
  user: shallowReadonly(user),
  static: readonly(seen),

  setQovChannel(channel?: ChannelInfo | null) {
    user.qovChannel = channel ?? defaultChannel()
  },
  setMyUserTicket(ticket: string | undefined) {
    user.myUserTicket = ticket
  },
  setMyUserId(id: number | undefined) {
    user.myUserId = id
    bus.emit('user-id-change', id)
  },
  setMyUserInfo(info: UserInfo) {
    user.myUserInfo = info
  },
  setHasClickNavMy() {
    seen.hasClickNavMy = true
  },
  setHasClickSerSet() {
    seen.hasClickSerSet = true
  },
  setHasClickSetUserInfo() {
    seen.hasClickSetUserInfo = true
  },
}
