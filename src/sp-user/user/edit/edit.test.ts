import {
  addresses,
  answer,
  fill,
  holdAnswer,
  logIn,
  openPage,
  refusal,
  sent,
  sentData,
  settle,
  tap,
  toasts,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import Edit from '../edit.vue'

const frames = [
  { frameId: 4, image: 'ribbon.png', isWear: 0 },
  { frameId: 9, image: 'laurel.png', isWear: 1 },
]

const frameRequests = () => [
  ...sentData('/avatar_frame/wear'),
  ...sent('/avatar_frame/restore').map(() => 'off'),
]

beforeEach(() => {
  logIn({ userName: '小满', userPhoto: 'me.png' })
  answer('/avatar_frame/list', frames)
})

test.each([
  [[], { frameId: 9 }],
  [['头像框1'], { frameId: 4 }],
  [['头像框2'], 'off'],
])('saves the profile, after tapping %j', async (tapped, frameRequest) => {
  await openPage(Edit)
  await fill({ 请输入昵称: '大满' })
  for (const frame of tapped) await tap(frame)
  await tap('确认修改')
  expect(sentData('/update_userinfo')).toEqual([{ userName: '大满', userPhoto: 'me.png' }])
  expect(frameRequests()).toEqual([frameRequest])
  await settle(2500)
  expect([toasts(), addresses()]).toEqual([['修改成功'], []])
})

test('leaves the worn frame alone while the frames have not loaded', async () => {
  holdAnswer('/avatar_frame/list')
  await openPage(Edit)
  await tap('确认修改')
  expect([frameRequests(), toasts()]).toEqual([[], ['修改成功']])
})

test.each(['/avatar_frame/wear', '/update_userinfo'])(
  'reports no success when %s fails',
  async (path) => {
    answer(path, refusal('系统繁忙'))
    await openPage(Edit)
    await tap('确认修改')
    await settle(2500)
    expect([toasts(), addresses().length]).toEqual([['系统繁忙'], 1])
  },
)
