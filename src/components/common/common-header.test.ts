import { nextTick } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import CommonHeader from './common-header.vue'
import { showControl } from './test-control'

const [$back, onBack] = [vi.fn(), vi.fn()]

const show = (props: object, slots = {}) =>
  showControl(CommonHeader, { props, slots, helpers: { $back } })

beforeEach(() => void vi.clearAllMocks())

test.each([
  [{}, [1, 0], []],
  [{ onBack }, [0, 1], []],
  [{ onBack, customBack: true }, [0, 0], [['goBack']]],
])('back with %o', async (props, calls, events) => {
  const { tap, told } = show(props)
  await tap('返回')
  expect([$back, onBack].map((handler) => handler.mock.calls.length)).toEqual(calls)
  expect(told).toEqual(events)
})

test('shares, without a title and without anything else at the right', async () => {
  const { root, tap, told } = show({ share: true, hideArrow: true })
  expect(root.querySelector('h1')).toBeNull()
  await tap('分享')
  expect(told).toEqual([['share']])
})

test('the second row comes and goes by a call', async () => {
  const slots = { right: () => '管理', 'left-con': () => '共 3 件' }
  const { root, control } = show({}, slots)
  const { init } = control as InstanceType<typeof CommonHeader>
  const look = async () => {
    await nextTick()
    return [root.textContent, Boolean(root.querySelector('.has-border'))]
  }
  expect(await look()).toEqual(['', true])
  init(true)
  expect(await look()).toEqual(['管理', false])
  init()
  expect(await look()).toEqual(['', true])
})
