/*
 * Follows one switch on the push settings page through a refused change, a successful one and an
 * outdated answer. After each step the switch must agree with what was last saved.
 */
import { expect, test } from 'vitest'
import { callHook } from '@/kit/pages/hooks'
import {
  answer,
  answerOnce,
  elements,
  holdAnswer,
  logIn,
  openPage,
  refusal,
  sentData,
  tap,
  text,
  toast,
} from '@tests/support'
import PushPage from '../push.vue'

/**
 * The second group has no configList, which the page must cope with.
 */
const configOf = (configEnable: number) => [
  {
    configGroup: '消息',
    configList: [{ configKey: 'live', configTitle: '直播', configDesc: '', configEnable }],
  },
  { configGroup: '其他' },
]

/**
 * The switch at index 0 isn't the one from configOf.
 */
const liveSwitch = () => elements('[role=switch]')[1]!
const isOn = () => liveSwitch().getAttribute('aria-checked')

test('a switch shows the saved value, also after a refusal or a late answer', async () => {
  logIn()
  answer('/push_config/get', configOf(1))
  const page = await openPage(PushPage)
  expect([isOn(), text('.setting-push-fold')]).toEqual(['true', '消息'])

  answerOnce('/push_config/edit', refusal(), true)
  await tap(liveSwitch())
  expect([isOn(), toast()]).toEqual(['true', undefined])

  const release = holdAnswer('/push_config/get')
  callHook(page, 'onShow')
  await tap(liveSwitch())
  expect([isOn(), toast()]).toEqual(['false', '设置成功'])
  expect(sentData('/push_config/edit').at(-1)).toEqual({ configKey: 'live', configEnable: 0 })
  // This answer was requested before the tap and still says 1, so it must not turn the switch on
  // again.
  await release(configOf(1))
  expect(isOn()).toBe('false')
})
