import { service, store } from '@/framework'
import { newestRun } from '@/utils/newest-run'
import { keepProfile, loginForRequest } from '../app'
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
}

export interface Feedback {
  content: string
  type: string
  contact: string
  /** Comma-separated URLs. */
  image: string
}

export const requestUserInfo = () =>
  service.postForm<UserInfo>({ url: '/pym-user/api/auth/user/userinfo' })

/** The fresh profile over the known user. An answer for somebody who has left changes nothing. */
export async function getUserInfo(): Promise<UserInfo> {
  const isNewest = newestRun(store, 'profile')
  const { token } = await loginForRequest()
  const answer = await requestUserInfo()
  const known = store.user.myUserInfo ?? {}
  if (known.token !== token || !isNewest()) return known
  const user = { ...known, frameImage: undefined, address: undefined, ...answer }
  keepProfile(user)
  return user
}

async function refreshAfter<Answer>(change: Promise<Answer>): Promise<Answer> {
  const answer = await change
  getUserInfo().catch(() => {})
  return answer
}

export const requestUserUpdate = (data: { userName: string; userPhoto: string }) =>
  service.postJson<unknown>({ url: '/pym-user/api/auth/user/update_userinfo', data })

export const updateUser = (data: { userName: string; userPhoto: string }) =>
  refreshAfter(requestUserUpdate(data))

export const getTitleList = () =>
  service.postForm<UserTitle[]>({ url: '/pym-user/api/auth/user/titleList' })

export const updateMyTitle = (data: { titleIdList: number[] }) =>
  refreshAfter(service.postJson<unknown>({ url: '/pym-user/api/auth/user/updateUserTitle', data }))

export const getAvatarFrame = () =>
  service.get<AvatarFrame[]>({ url: '/pym-user/api/auth/user/avatar_frame/list' })

export const userFrame = (frameId: number) =>
  service.postJson<null>({
    url: '/pym-user/api/auth/user/avatar_frame/wear',
    data: { frameId },
  })

export const disUserFrame = () =>
  service.get<null>({ url: '/pym-user/api/auth/user/avatar_frame/restore' })

export const SetAvatarFrame = (data: object) =>
  service.postForm<null>({ url: '/pym-moments/api/auth/avatar_frame/set', data })

export const getUserAvatarFrame = (data: object) =>
  service.postForm<Partial<AvatarFrame>>({
    url: '/pym-moments/api/auth/avatar_frame/get',
    data,
  })

export const feedBack = (data: Feedback) =>
  service.postJson<null>({ url: '/pym-common/api/auth/feedback', data })
