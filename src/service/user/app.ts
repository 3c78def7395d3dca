import { app, globalData } from '@/framework/app'
import { quietFailure } from '@/framework/hooks'
import { service } from '@/framework/service'
import { store } from '@/framework/store'
import { bus } from '@/kit/bus'
import { showModal } from '@/kit/feedback'
import { push } from '@/kit/pages/stack'
import { storage } from '@/kit/storage'

declare module '@/kit/bus' {
  interface BusEvents {
    login: []
  }
}

/** Without a `token` nobody is logged in, and the record is empty. */
export interface UserInfo {
  token?: string
  uid?: number
  userName?: string
  userPhoto?: string
  userPhone?: string
  frameImage?: string
  skewing?: string
  sizeProportion?: number
  grade?: number
  integral?: number
  titleList?: { titleId: number; titleImg: string }[]
  registerDayStr?: string
  discountCode?: string
  discountName?: string
  codeNum?: number
  discountCodeStatus?: number
  userBuriedData?: object
  address?: object
}

const userKey = 'myUserInfo'

/** Set when the user has left the login page; see `allowLoginPage`. */
let declined = false

/** All callers share one login: the page opens once, and they all continue when it ends. */
export function login(): Promise<UserInfo> {
  allowLoginPage()
  return sharedLogin()
}

/**
 * After a cancelled login, requests fail silently until `login()` or this function is called. A
 * page or tab that shows nothing without a user calls it before its main load.
 */
export function allowLoginPage() {
  declined = false
}

export function loginForRequest(): Promise<UserInfo> {
  return declined && !restoreUser().token ? Promise.reject(quietFailure) : sharedLogin()
}

function sharedLogin(): Promise<UserInfo> {
  return (globalData.loginPromise ??= makeLogin())
}

async function makeLogin(): Promise<UserInfo> {
  const user = restoreUser()
  return user.token ? user : openLoginPage('')
}

function openLoginPage(from: '' | 'server'): Promise<UserInfo> {
  return new Promise((resolve, reject) => {
    const end = () => {
      delete app._loginFinish
      delete app._loginCancel
      globalData.loginPromise = undefined
      globalData.reLoginPromise = undefined
    }
    app._loginFinish = (user) => {
      end()
      resolve(user)
    }
    app._loginCancel = () => {
      end()
      declined = true
      reject(quietFailure)
    }
    // The user may go back before the page has loaded, in which case its onUnload never runs.
    void push(`/sp-user/user/login?from=${from}`).then((opened) => {
      if (!opened) app._loginCancel?.()
    })
  })
}

export function reLogin(): Promise<UserInfo> {
  return (globalData.reLoginPromise ??= askForNewLogin())
}

async function askForNewLogin(): Promise<UserInfo> {
  const confirmed = await showModal({
    title: '提示',
    content: '登录已过期，请重新登录',
    showCancel: false,
    confirmText: '去登录',
  })
  if (!confirmed) throw quietFailure
  if (app._loginFinish) return globalData.loginPromise!
  changeCurrentUser({})
  return (globalData.loginPromise = openLoginPage('server'))
}

export async function checkLogin(): Promise<UserInfo> {
  return restoreUser()
}

export function checkLoginSync(): UserInfo | null {
  return store.user.myUserInfo || storage.get(userKey) ? restoreUser() : null
}

function restoreUser(): UserInfo {
  if (store.user.myUserInfo) return store.user.myUserInfo
  const user = readStoredUser()
  setUser(user)
  return user
}

function readStoredUser(): UserInfo {
  try {
    return JSON.parse(storage.get(userKey) || '{}')
  } catch {
    return {}
  }
}

/** Saves a changed profile to storage and to the store, without raising login events. */
export function keepProfile(user: UserInfo) {
  storage.set(userKey, JSON.stringify(user))
  store.setMyUserInfo(user)
}

function setUser(user: UserInfo) {
  store.setMyUserInfo(user)
  store.setMyUserTicket(user.token)
  store.setMyUserId(user.uid)
}

export function changeCurrentUser(user: UserInfo) {
  storage.set(userKey, JSON.stringify(user))
  setUser(user)
  if (user.uid) {
    bus.emit('login')
    globalData.loginPromise = Promise.resolve(user)
  } else if (!app._loginFinish) {
    globalData.loginPromise = undefined
  }
}

export function updateUserInfo(changes: UserInfo = {}) {
  changeCurrentUser({ ...readStoredUser(), ...changes })
}

export function logout() {
  changeCurrentUser({})
  globalData.loginPromise = undefined
  globalData.reLoginPromise = undefined
}

export const queryAppShareUrl = () =>
  service.get<string>({ url: '/pym-common/api/app_share_url/get' })
