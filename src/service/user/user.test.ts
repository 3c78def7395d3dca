import { beforeEach, expect, test, vi } from 'vitest'
import { app } from '@/framework/app'
import { hooks } from '@/framework/hooks'
import { store } from '@/framework/store'
import { feedback } from '@/kit/feedback'
import { request } from '@/kit/http'
import { requestHooks } from '@/utils/init-hooks'
import { allowLoginPage, changeCurrentUser, logout, updateUserInfo } from './app'
import { getAreacode, getShareSetting, getShareShow, getUserInfo } from './user'
import { selectStartPage, updateUser } from './user'

vi.mock('@/kit/http')
vi.mock('@/kit/pages/stack', () => ({ push: async () => true, topPage: () => undefined }))

const user = { token: 'T1', uid: 7, userName: '林夏', frameImage: 'frame.png', address: {} }
const refusal = { code: 7, msg: '请稍后再试' }

let answers: (object | Promise<object>)[] = []

const stored = () => JSON.parse(localStorage.getItem('myUserInfo')!)
const succeed = (...data: unknown[]) => (answers = data.map((value) => ({ code: 0, data: value })))

Object.assign(hooks, requestHooks)
vi.spyOn(console, 'info').mockImplementation(() => {})

beforeEach(() => {
  answers = []
  feedback.toast = null
  changeCurrentUser(user)
  vi.mocked(request).mockReset()
  vi.mocked(request).mockImplementation(async () => ({
    status: 200,
    text: JSON.stringify(await answers.shift()),
    header: () => null,
  }))
})

test('a fresh profile keeps the login and drops a removed avatar frame', async () => {
  succeed({ userName: '小夏', grade: 20 })
  const fresh = { token: 'T1', uid: 7, userName: '小夏', grade: 20 }
  expect(await getUserInfo()).toEqual(fresh)
  expect(store.user.myUserInfo).toEqual(fresh)
  expect(stored()).toEqual(fresh)
})

test('a failed profile request changes nothing', async () => {
  answers = [refusal]
  await expect(getUserInfo()).rejects.toMatchObject(refusal)
  expect(stored()).toEqual(user)
})

test.each([{}, { token: 'T2', uid: 8 }])('a late profile leaves %o alone', async (next) => {
  let answer!: (result: object) => void
  answers = [new Promise((resolve) => (answer = resolve))]
  const late = getUserInfo()
  await vi.waitFor(() => expect(request).toHaveBeenCalled())
  changeCurrentUser(next)
  answer({ code: 0, data: { userName: '林夏' } })
  expect(await late).toEqual(next)
  expect(store.user.myUserInfo).toEqual(next)
  expect(stored()).toEqual(next)
})

test('the profile is saved when the user has to log in first', async () => {
  logout()
  allowLoginPage()
  succeed({ grade: 20 })
  const profile = getUserInfo()
  await vi.waitFor(() => expect(app._loginFinish).toBeDefined())
  updateUserInfo({ token: 'T3', uid: 9 })
  app._loginFinish!({ token: 'T3', uid: 9 })
  expect(await profile).toEqual({ token: 'T3', uid: 9, grade: 20 })
})

test('a changed profile is fetched again, which may fail on its own', async () => {
  const change = { userName: '小夏', userPhoto: 'a.png' }
  succeed('done', change)
  expect(await updateUser(change)).toBe('done')
  await vi.waitFor(() => expect(stored()).toMatchObject(change))

  answers = [{ code: 0, data: 'done' }, refusal]
  expect(await updateUser(change)).toBe('done')
  await vi.waitFor(() => expect(feedback.toast).toEqual({ title: refusal.msg }))
})

test('a failed share template request shows a toast only when it is not quiet', async () => {
  answers = [refusal, refusal, refusal]
  expect(await getShareSetting()).toBeUndefined()
  expect(await getShareShow()).toBe(false)
  expect(feedback.toast).toBeNull()
  await expect(getShareSetting(false)).rejects.toMatchObject(refusal)
  expect(feedback.toast).toEqual({ title: refusal.msg })
})

test.each([
  [{ showUrl: 'https://img.cn/a.MOV', jump: '{}' }, 'video'],
  [{ showUrl: 'https://img.cn/a.jpg' }, 'image'],
  [null, 'image'],
])('the start page %o is a %s', async (page, type) => {
  succeed(page)
  expect(await selectStartPage('QOV')).toEqual({ ...page, type })
})

test('area codes are mapped to picker options', async () => {
  succeed([{ code: '86', zh: '中国' }])
  expect(await getAreacode()).toEqual([{ value: '86', label: '中国' }])
})
