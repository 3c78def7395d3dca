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

/** One login for everybody who needs one: its page opens once, and all go on together. */
export function login(): Promise<UserInfo> {
  allowLoginPage()
  return sharedLogin()
}

/**
 * A login given up is given up: requests then fail without a word, until somebody asks for a login
 * itself. The main load of a page or tab that is nothing without a user begins with this.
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
    // Somebody may turn back before the page has come, and then it cannot speak for itself.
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

/** For the next start, and for the pages that show the user now. */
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
