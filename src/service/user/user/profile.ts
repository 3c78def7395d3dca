import { service, store } from '@/framework'
import { loginForRequest, saveProfile } from '../app'
import type { UserInfo } from '../app'

export interface UserTitle {
  titleId: number
  titleImg: string
}

export interface AvatarFrame {
  frameId: number
  image: string
  /** 1 when the user wears it. */
  isWear: number
  /** The frame's position over the avatar, as JSON. */
  skewing?: string
  /** The frame's size, as a multiple of the avatar's. */
  sizeProportion?: number
}

export interface Feedback {
  content: string
  type: string
  contact: string
  /** Comma-separated URLs. */
  image: string
}

export const requestUserInfo = () =>
  service.postForm<UserInfo | null>({ url: '/pym-user/api/auth/user/userinfo' })

let startedLoads = 0
let savedLoad = 0
let newestLoad: Promise<UserInfo> | undefined

/** Merges the fresh profile into the current user. Overlapping calls all resolve with the newest. */
export const getUserInfo = (): Promise<UserInfo> => (newestLoad = loadProfile(++startedLoads))

async function loadProfile(load: number): Promise<UserInfo> {
  const { token } = await loginForRequest()
  const profile = await requestUserInfo()
  // An older response is used only when the newer request fails.
  if (load !== startedLoads) await newestLoad?.catch(() => {})
  const current = store.user.myUserInfo ?? {}
  if (!profile || current.token !== token || load < savedLoad) return current
  savedLoad = load
  // The token comes last: an empty one in the answer would log the user out.
  const user = { ...current, frameImage: undefined, address: undefined, ...profile, token }
  saveProfile(user)
  return user
}

function refresh() {
  getUserInfo().catch(() => {})
}

export const requestUserUpdate = (data: { userName: string; userPhoto: string }) =>
  service.postJson<unknown>({ url: '/pym-user/api/auth/user/update_userinfo', data })

export const updateUser = (data: { userName: string; userPhoto: string }) =>
  requestUserUpdate(data).finally(refresh)

export const getTitleList = () =>
  service.postForm<UserTitle[]>({ url: '/pym-user/api/auth/user/titleList', fallback: [] })

export const requestTitleUpdate = (data: { titleIdList: number[] }) =>
  service.postJson<unknown>({ url: '/pym-user/api/auth/user/updateUserTitle', data })

export const updateMyTitle = (data: { titleIdList: number[] }) =>
  requestTitleUpdate(data).finally(refresh)

export const getAvatarFrame = () =>
  service.get<AvatarFrame[]>({ url: '/pym-user/api/auth/user/avatar_frame/list', fallback: [] })

export const userFrame = (frameId: number) =>
  service
    .postJson<null>({ url: '/pym-user/api/auth/user/avatar_frame/wear', data: { frameId } })
    .finally(refresh)

export const disUserFrame = () =>
  service.get<null>({ url: '/pym-user/api/auth/user/avatar_frame/restore' }).finally(refresh)

export const SetAvatarFrame = (data: object) =>
  service.postForm<null>({ url: '/pym-moments/api/auth/avatar_frame/set', data })

export const getUserAvatarFrame = (data: object) =>
  service.postForm<Partial<AvatarFrame>>({
    url: '/pym-moments/api/auth/avatar_frame/get',
    data,
    fallback: {},
  })

export const feedBack = (data: Feedback) =>
  service.postJson<null>({ url: '/pym-common/api/auth/feedback', data })
