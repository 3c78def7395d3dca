/*
 * Checks how a fetched profile is merged into the current user, and how the smaller user requests
 * treat failures and empty answers. Before each test the same user is made current, so the store
 * and localStorage start out equal. The profile tests then compare up to three places that must
 * agree: the resolved value, the store and the stored JSON.
 */
import { beforeEach, expect, test } from 'vitest'
import { app } from '@/framework/app'
import { store } from '@/framework/store'
import { feedback } from '@/kit/feedback'
import type { UserAddress } from '@/service/address'
import { answer, answerOnce, holdAnswer, refusal, settle } from '@tests/support'
import { changeCurrentUser, login, logout, updateUserInfo } from './app'
import { getAreacode, getShareSetting, getShareShow, getUserInfo } from './user'
import { selectStartPage, updateUser } from './user'

const user = {
  token: 'T1',
  uid: 7,
  userName: '林夏',
  frameImage: 'frame.png',
  address: {} as UserAddress,
}
const failure = { code: 7, msg: '请稍后再试' }
const refused = refusal(failure.msg, failure.code)

const stored = () => JSON.parse(localStorage.getItem('myUserInfo')!)

beforeEach(async () => {
  changeCurrentUser(user)
  await settle()
})

test('a fresh profile keeps the login and drops a removed avatar frame', async () => {
  answerOnce('', { token: null, userName: '小夏', grade: 20 })
  // The uid survives from the current user, and the old token wins over the null in the answer.
  // The frame and address, absent from the answer, become undefined, which toEqual ignores and
  // JSON leaves out.
  const fresh = { token: 'T1', uid: 7, userName: '小夏', grade: 20 }
  expect(await getUserInfo()).toEqual(fresh)
  expect(store.user.myUserInfo).toEqual(fresh)
  expect(stored()).toEqual(fresh)
  expect(await login()).toEqual(fresh)
})

test('a failed profile request changes nothing', async () => {
  answer('/userinfo', refused)
  await expect(getUserInfo()).rejects.toMatchObject(failure)
  expect(stored()).toEqual(user)
})

test.each([{}, { token: 'T2', uid: 8 }])('a late profile leaves %o alone', async (next) => {
  const release = holdAnswer('/userinfo')
  const late = getUserInfo()
  // The request must have started with token T1 before the user changes; the mismatch with the
  // next token is what makes the late profile be discarded.
  await settle()
  changeCurrentUser(next)
  await release({ userName: '林夏' })
  expect(await late).toEqual(next)
  expect(store.user.myUserInfo).toEqual(next)
  expect(stored()).toEqual(next)
})

test('the profile is saved when the user has to log in first', async () => {
  logout()
  answer('/userinfo', { grade: 20 })
  const profile = getUserInfo()
  await settle()
  expect(app._loginFinish).toBeDefined()
  // The new login has to be in the store when the profile arrives: loadProfile compares the stored
  // token with the one from the login and would otherwise drop the grade.
  updateUserInfo({ token: 'T3', uid: 9 })
  app._loginFinish!({ token: 'T3', uid: 9 })
  expect(await profile).toEqual({ token: 'T3', uid: 9, grade: 20 })
})

test('a changed profile is fetched again, which may fail on its own', async () => {
  const change = { userName: '小夏', userPhoto: 'a.png' }
  // The first answer goes to the update, the second to the profile request that follows it. The
  // update doesn't wait for that refresh, hence the settle below.
  answerOnce('', 'done', change)
  expect(await updateUser(change)).toBe('done')
  await settle()
  expect(stored()).toMatchObject(change)

  answerOnce('', 'done', refused)
  expect(await updateUser(change)).toBe('done')
  await settle()
  expect(feedback.toast).toEqual({ title: failure.msg })
})

test('a failed share template request shows a toast only when it is not quiet', async () => {
  answer('', refused)
  expect(await getShareSetting()).toBeUndefined()
  expect(await getShareShow()).toBe(false)
  // This has to be checked before the call that isn't quiet, which does leave a toast.
  expect(feedback.toast).toBeNull()
  await expect(getShareSetting(false)).rejects.toMatchObject(failure)
  expect(feedback.toast).toEqual({ title: failure.msg })
})

// The upper-case extension must still count as a video, and a null page spreads to nothing,
// leaving just the type.
test.each([
  [{ showUrl: 'https://img.cn/a.MOV', jump: '{}' }, 'video'],
  [{ showUrl: 'https://img.cn/a.jpg' }, 'image'],
  [null, 'image'],
])('the start page %o is a %s', async (page, type) => {
  answerOnce('', page)
  expect(await selectStartPage('QOV')).toEqual({ ...page, type })
})

test('area codes are mapped to picker options', async () => {
  answerOnce('', [{ code: '86', zh: '中国' }])
  expect(await getAreacode()).toEqual([{ value: '86', label: '中国' }])
})
