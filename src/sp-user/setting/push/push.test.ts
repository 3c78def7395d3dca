import { createApp, nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import * as helpers from '@/framework/utils/common'
import { feedback } from '@/kit/feedback'
import { callHook } from '@/kit/pages/hooks'
import { editPushConfig, getPushConfig } from '@/service/customer-service'
import PushPage from '../push.vue'

vi.mock('@/service/customer-service')

const configOf = (configEnable: number) => [
  {
    configGroup: '消息',
    configList: [{ configKey: 'live', configTitle: '直播', configDesc: '', configEnable }],
  },
  { configGroup: '其他' },
]

const settle = () => new Promise((resolve) => setTimeout(resolve))

test('a switch shows what the back end holds, also after a refusal or a late answer', async () => {
  vi.mocked(getPushConfig).mockResolvedValue(configOf(1))
  const app = createApp(PushPage)
  Object.assign(app.config.globalProperties, helpers)
  app.component('CommonHeader', () => null)
  const root = document.createElement('div')
  const view = app.mount(root)
  const liveSwitch = () => root.querySelectorAll<HTMLElement>('[role=switch]')[1]!
  const isOn = () => liveSwitch().getAttribute('aria-checked')
  const show = () => callHook(view, 'onShow')

  show()
  await settle()
  expect([isOn(), root.querySelector('.setting-push-fold')!.textContent]).toEqual(['true', '消息'])

  vi.mocked(editPushConfig).mockResolvedValueOnce(undefined)
  liveSwitch().click()
  await settle()
  expect([isOn(), feedback.toast]).toEqual(['true', null])

  let answerLate = (_config: ReturnType<typeof configOf>) => {}
  vi.mocked(getPushConfig).mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
  vi.mocked(editPushConfig).mockResolvedValueOnce(true)
  show()
  liveSwitch().click()
  await settle()
  expect([isOn(), feedback.toast?.title]).toEqual(['false', '设置成功'])
  expect(editPushConfig).toHaveBeenLastCalledWith({ configKey: 'live', configEnable: 0 })
  answerLate(configOf(1))
  await nextTick()
  await settle()
  expect(isOn()).toBe('false')
})
