import { app, globalData } from '@/framework/app'
import { quietFailure } from '@/framework/hooks'
import { service } from '@/framework/service'
import { store } from '@/framework/store'
import { bus } from '@/kit/bus'
import { showModal } from '@/kit/feedback'
import type { Page } from '@/kit/pages/page'
import { onStackChange, pages, push, topPage } from '@/kit/pages/stack'
import { storage } from '@/kit/storage'
import type { UserAddress } from '@/service/address'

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
  address?: UserAddress
}

const userKey = 'myUserInfo'

const homeRoute = 'pages/index/index'
const loginRoute = 'sp-user/user/login'

/** Pages that the login page links to. The user returns from them to finish the login. */
const loginSubPages = ['pages/richText/agreement', 'sp-user/user/login-password']

/** Whether the user has cancelled the last login, and has tapped since then. */
let declined = false
let hasTapped = false

/** The pending login's page, and the `from` that it was opened with. */
let loginPage: Page | undefined
let loginSource: '' | 'server' = ''

/** Whose login has expired last, and the newest page that was open then. */
let expired = { uid: 0, pageId: 0 }

/** All callers share one login: the page opens once, and they all continue when it ends. */
export function login(): Promise<UserInfo> {
  declined = false
  raiseLoginPage()
  return sharedLogin()
}

/**
 * After a cancelled login, requests that need a user fail silently until the user's next tap. Going
 * back asks for nothing: what the closed page still reads must not cover the next one with a login.
 */
export function watchTaps() {
  document.addEventListener('click', () => (hasTapped = true), { capture: true })
  onStackChange((step) => {
    if (step === 'back') hasTapped = false
  })
}

/** After a cancelled login, what is `isExtra` stays silent until the next one. */
export function loginForRequest(isExtra = false): Promise<UserInfo> {
  if (isDeclined(isExtra)) return Promise.reject(quietFailure)
  // A poll of a page further down must not interrupt a user who is resetting their password.
  if (!loginSubPages.includes(topPage()?.route ?? '')) raiseLoginPage()
  return sharedLogin()
}

const isDeclined = (isExtra = false) => declined && (isExtra || !hasTapped) && !restoreUser().token

async function sharedLogin(): Promise<UserInfo> {
  const user = restoreUser()
  return user.token ? user : (globalData.loginPromise ??= openLoginPage(''))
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
      // What somebody has tapped, such as a payment, must not be done as somebody else.
      if (isPageOfAnother(askingPage(), user)) reject(quietFailure)
      else resolve(user)
    }
    app._loginCancel = () => {
      end()
      decline()
      reject(quietFailure)
    }
    loginSource = from
    void pushLoginPage()
  })
}

function decline() {
  declined = true
  hasTapped = false
}

async function pushLoginPage() {
  const opened = push(`/${loginRoute}?from=${loginSource}`)
  loginPage = topPage()
  // The user may go back before the page has loaded, in which case its onUnload never runs.
  if (!(await opened)) app._loginCancel?.()
}

/** Opens the pending login's page again when another page covers it; its callers would wait forever. */
function raiseLoginPage() {
  const isPending = app._loginFinish && !restoreUser().token
  const isCovered = loginPage && pages.includes(loginPage) && topPage()!.route !== loginRoute
  if (isPending && isCovered) void pushLoginPage()
}

/** Of a live room, the page with the player. */
const askingPage = () =>
  pages.findLast(
    ({ route, isTransparent }) =>
      !isTransparent && route !== loginRoute && !loginSubPages.includes(route),
  )

/** Whether the page was open when the login of another user expired. */
const isPageOfAnother = (page: Page | undefined, { uid }: UserInfo) =>
  page !== undefined && page.id <= expired.pageId && uid !== expired.uid

/** The page to open again after the login that it has asked for. */
export function pageAwaitingLogin(user: UserInfo): Page | undefined {
  const asking = app._loginFinish && askingPage()
  return asking?.route === homeRoute || isPageOfAnother(asking, user) ? undefined : asking
}

export function reLogin(): Promise<UserInfo> {
  // The refused request isn't repeated, so it needn't wait for a login page that may be covered.
  const hasAsked = globalData.reLoginPromise && app._loginFinish
  if (hasAsked || isDeclined()) return Promise.reject(quietFailure)
  return (globalData.reLoginPromise ??= askForNewLogin())
}

async function askForNewLogin(): Promise<UserInfo> {
  const { token: expiredToken, uid } = restoreUser()
  if (uid) expired = { uid, pageId: topPage()?.id ?? 0 }
  const confirmed = await showModal({
    title: '提示',
    content: '登录已过期，请重新登录',
    showCancel: false,
    confirmText: '去登录',
    unasked: true,
  })
  if (app._loginFinish) return confirmed ? login() : Promise.reject(quietFailure)

  const user = restoreUser()
  if (user.token && user.token !== expiredToken) {
    globalData.reLoginPromise = undefined
    return user
  }
  if (!confirmed) {
    logout()
    decline()
    throw quietFailure
  }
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
    const user: UserInfo | null = JSON.parse(storage.get(userKey))
    return user?.token ? user : {}
  } catch {
    return {}
  }
}

/** Saves a changed profile without raising login events. */
export function saveProfile(user: UserInfo) {
  // Another tab may have logged out a moment ago, and the old token must not be written back.
  if (readStoredUser().token === user.token) storage.set(userKey, JSON.stringify(user))
  store.setMyUserInfo(user)
}

function setUser(user: UserInfo) {
  store.setMyUserInfo(user)
  store.setMyUserTicket(user.token)
  store.setMyUserId(user.uid)
}

export function changeCurrentUser(user: UserInfo) {
  storage.set(userKey, JSON.stringify(user))
  activateUser(user)
}

function activateUser(user: UserInfo) {
  setUser(user)
  if (user.uid) bus.emit('login')
}

export function updateUserInfo(changes: UserInfo = {}) {
  changeCurrentUser({ ...readStoredUser(), ...changes })
}

export function logout() {
  changeCurrentUser({})
  declined = false
  globalData.loginPromise = undefined
  globalData.reLoginPromise = undefined
}

/** Takes over logins and logouts from other tabs, then calls `onChange`. */
export function syncUserAcrossTabs(onChange: () => void) {
  return storage.onChange(userKey, () => {
    const user = readStoredUser()
    if (user.token === restoreUser().token) return
    activateUser(user)
    if (user.token) app._loginFinish?.(user)
    onChange()
  })
}

export const queryAppShareUrl = () =>
  service.get<string>({ url: '/pym-common/api/app_share_url/get', needsData: true })
