import { beforeEach, expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { bus } from '@/kit/bus'
import { answerModal, feedback } from '@/kit/feedback'
import { request } from '@/kit/http'
import { push, relaunch, topPage } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import { changeCurrentUser } from '@/service/user/app'
import { requestHooks } from '@/utils/init-hooks'
import SafePage from '../safe.vue'

vi.mock('@/kit/http')
vi.spyOn(console, 'info').mockImplementation(() => {})

const blank = async () => ({ default: { render: () => null } })
const [home, safe] = ['/pages/index/index', '/sp-user/user/safe']
const payPassword = '/sp-user/user/pay-password'
const bindTel = '/sp-user/user/bindTel'

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: [home, safe, payPassword, bindTel].map((path) => ({
    path,
    window: { navigationStyle: 'custom' },
  })),
  entryPagePath: home.slice(1),
  loaders: {
    [home]: blank,
    [payPassword]: blank,
    [bindTel]: blank,
    [safe]: async () => ({ default: SafePage }),
  },
  handlers: {},
  install(app) {
    installGlobalComponents(app)
    installFramework(app, { hooks: requestHooks })
    app.config.errorHandler = () => {}
  },
})

/** By the last word of the path. */
let answers: Record<string, object>
let wishes: object[]

const elements = (selector: string) => [
  ...(topPage()!.view!.$el as HTMLElement).querySelectorAll<HTMLElement>(selector),
]
const settle = () => vi.advanceTimersByTimeAsync(1000)

async function tap(text: string) {
  elements('button')
    .findLast((button) =>
      (button.getAttribute('aria-label') ?? button.textContent.trim()).startsWith(text),
    )!
    .click()
  await settle()
}

async function type(digits: string) {
  for (const digit of digits) await tap(digit)
}

const freePay = () => {
  const [button] = elements('[role=switch]')
  return ['aria-checked', 'aria-busy'].map((state) => button!.getAttribute(state))
}

async function open({ userPhone = '10000006021', type = '' } = {}) {
  changeCurrentUser({ token: 'T1', uid: 7, userPhone })
  await push(`${safe}?type=${type}`)
  await settle()
}

beforeEach(async () => {
  vi.useFakeTimers()
  await relaunch(home)
  feedback.toast = null
  wishes = []
  answers = {
    pay_password: { code: 0, data: 1 },
    free_pay_config_query: { code: 0, data: { state: 0 } },
    set_free_pay: { code: 0 },
  }
  vi.mocked(request).mockImplementation(async ({ url, body }) => {
    const name = url.split('/').at(-1)!
    if (name === 'set_free_pay') wishes.push(JSON.parse(body as string))
    const text = JSON.stringify(answers[name] ?? { code: 0, data: {} })
    return { status: 200, text, header: () => null }
  })
})

test('paying without the password opens with the right password only', async () => {
  await open()
  await tap('余额免密支付')
  elements('[type=checkbox]')[0]!.click()
  await tap('确认开通余额免密支付')
  answers.set_free_pay = { code: 988300, msg: '支付密码错误' }
  await type('111111')
  expect(feedback.modals[0]).toMatchObject({ content: '支付密码错误', confirmText: '重新输入' })
  answerModal(true)
  await settle()
  expect(freePay()[0]).toBe('false')

  answers.set_free_pay = { code: 0 }
  await type('602100')
  expect(wishes.at(-1)).toEqual({ freePayDays: 7, freePayAmt: 500, pwd: '602100', closed: 0 })
  expect(freePay()).toEqual(['true', null])
  expect(elements('[role=dialog]')).toEqual([])
})

test('it stays open when closing is refused, and the switch can be tapped again', async () => {
  answers.free_pay_config_query = { code: 0, data: { state: 1 } }
  answers.set_free_pay = { code: 500, msg: '请稍后再试' }
  await open()
  await tap('余额免密支付')
  await tap('确认')
  expect(feedback.toast?.title).toBe('请稍后再试')
  expect(freePay()).toEqual(['true', null])

  answers.set_free_pay = { code: 0 }
  await tap('余额免密支付')
  await tap('确认')
  expect(wishes.at(-1)).toEqual({ freePayDays: 0, freePayAmt: 0, closed: 1 })
  expect(freePay()).toEqual(['false', null])
})

test('the pay password page opens only when it is known whether there is a password', async () => {
  answers.pay_password = { code: 500, msg: '请稍后再试' }
  await open()
  await tap('支付密码')
  expect(topPage()!.fullPath).toContain(safe)

  answers.pay_password = { code: 0, data: 2 }
  await tap('支付密码')
  expect(topPage()!.fullPath).toContain(`${payPassword}?hasPaymentPassword=1`)
})

test('a first password shows at once', async () => {
  answers.pay_password = { code: 0, data: 0 }
  await open()
  answers.pay_password = { code: 0, data: 1 }
  expect(elements('.qov-cell')[0]!.textContent).not.toContain('已设置')
  bus.emit('updatePassword')
  await settle()
  expect(elements('.qov-cell')[0]!.textContent).toContain('已设置')
})

test.each([true, false])('without a phone the password waits for one (%s)', async (confirmed) => {
  await open({ userPhone: '', type: 'payType' })
  await tap('支付密码')
  expect(feedback.modals[0]!.content).toBe('暂未设置手机号码，请先绑定手机号')
  answerModal(confirmed)
  await settle()
  expect(topPage()!.fullPath).toContain(`${bindTel}?type=payType`)
})
