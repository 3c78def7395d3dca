import { beforeEach, expect, test, vi } from 'vitest'
import { back } from '@/kit/pages/stack'
import {
  addresses,
  answer,
  fill,
  logIn,
  networkError,
  openPage,
  sent,
  settle,
  tap,
  toast,
} from '@tests/support'
import BindTel from '../bindTel.vue'

const home = '/pages/index/index'
const payPassword = '/sp-user/user/pay-password'
const init = vi.fn()

async function open(query = '') {
  await openPage({ methods: { init }, render: () => null }, home)
  await openPage(BindTel, `/sp-user/user/bindTel${query}`)
}

async function bind(query = '') {
  await open(query)
  await fill({ 请输入手机号码: '100 0000 6099', 请输入验证码: '602184' })
  await tap('确定')
}

const bodies = (route: string) => sent(route).map(({ body }) => body)

beforeEach(() => {
  logIn()
  init.mockClear()
})

test('a tap on the running countdown asks for no second code', async () => {
  await open()
  await fill({ 请输入手机号码: '20000006099' })
  await tap('获取验证码')
  expect(toast()).toBe('请输入正确的手机号')

  await fill({ 请输入手机号码: '10000006099' })
  await tap('获取验证码')
  await settle(1000)
  await tap('59秒后重新获取')
  expect(bodies('/send_code')).toEqual(['mobile=10000006099'])
})

test.each([
  ['', [home], 1],
  ['?type=payType', [home, `${payPassword}?type=payType&hasPaymentPassword=0`], 0],
])('once bound, "%s" leads to %j', async (query, opened, refreshes) => {
  await bind(query)
  expect(bodies('/phone')).toEqual(['{"phone":"10000006099","smsCode":"602184"}'])
  expect(toast()).toBe('绑定成功')
  await settle(2500)
  expect(addresses()).toEqual(opened)
  expect(init).toHaveBeenCalledTimes(refreshes)
})

test.each([
  ['10000006099', '绑定成功'],
  ['', '当前网络不给力 >_<'],
])('after a lost answer, the user record with phone "%s" means "%s"', async (userPhone, said) => {
  answer({ '/bind/phone': networkError, '/userinfo': { userPhone } })
  await bind()
  expect(toast()).toBe(said)
})

test('leaving during the toast closes only this page and refreshes the one below', async () => {
  await bind()
  back()
  await settle(2500)
  expect(addresses()).toEqual([home])
  expect(init.mock.calls).toEqual([['']])
})
