import { nextTick } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { showControl } from '@/components/common/test-control'
import { feedback } from '@/kit/feedback'
import * as service from '@/service/user/user'
import BindPhone from './bind-phone.vue'

vi.mock('@/service/user/user')

const helpers = { $toast: vi.fn(), $back: vi.fn() }

function place() {
  const shown = showControl(BindPhone, { helpers })
  const popup = shown.control as InstanceType<typeof BindPhone>
  async function type(text: string, field: number) {
    const input = shown.root.querySelectorAll('input')[field]!
    input.value = text
    input.dispatchEvent(new Event('input'))
    await nextTick()
    await nextTick()
    return input.value
  }
  async function open(needForceBindPhone = false) {
    const answer = { needBindPhone: true, needForceBindPhone }
    vi.mocked(service.checkBindPhone).mockResolvedValueOnce(answer)
    expect(await popup.openPopup()).toBe(true)
    await nextTick()
  }
  return { ...shown, popup, type, open }
}

const mask = () => document.querySelector<HTMLElement>('.qov-popup-mask')!

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  document.body.replaceChildren()
  vi.mocked(service.bindPhoneReset).mockRejectedValue({})
  vi.mocked(service.sendCode).mockResolvedValue(null)
  vi.mocked(service.bindPhone).mockResolvedValue(null)
})

test('who has a phone sees nothing', async () => {
  const { popup, texts } = place()
  const answer = { needBindPhone: false, needForceBindPhone: false }
  vi.mocked(service.checkBindPhone).mockResolvedValueOnce(answer)
  expect(await popup.openPopup()).toBe(false)
  expect(texts()).toEqual([])
  expect(service.bindPhoneReset).not.toHaveBeenCalled()
})

test('who must bind one can only leave the page', async () => {
  const { open, texts, told, root } = place()
  await open(true)
  mask().click()
  await nextTick()
  expect(texts()).toEqual(['一键绑定'])
  expect(helpers.$back).not.toHaveBeenCalled()
  const escape = new KeyboardEvent('keydown', { key: 'Escape', bubbles: true })
  root.querySelector('[role=dialog]')!.dispatchEvent(escape)
  expect(helpers.$back).toHaveBeenCalledOnce()
  expect(told).toEqual([])
})

test('one code a minute, and the number outlives the popup', async () => {
  const { open, tap, type, texts, told } = place()
  await open()
  await tap('一键绑定')
  for (const phone of ['1380013800', '23800138000']) {
    await type(phone, 0)
    feedback.toast = null
    await tap('获取验证码')
    expect(feedback.toast).toMatchObject({ title: '请输入正确的手机号' })
  }
  expect(await type('138-0013 8000a9', 0)).toBe('13800138000')
  await tap('获取验证码')
  await vi.advanceTimersByTimeAsync(1000)
  expect(texts()).toContain('59秒后重新获取')
  await tap('59秒后重新获取')
  expect(vi.mocked(service.sendCode).mock.calls).toEqual([[{ mobile: '13800138000' }]])

  mask().click()
  expect(told).toEqual([['closePopup']])
  await open()
  await tap('一键绑定')
  expect(texts()).toContain('59秒后重新获取')
  await vi.advanceTimersByTimeAsync(59_000)
  expect(texts()).toContain('获取验证码')
})

test('binding needs both fields, and only its success closes the popup', async () => {
  const { open, tap, type, told, popup } = place()
  await open()
  await tap('一键绑定')
  await type('13800138000', 0)
  await tap('确定')
  expect(helpers.$toast.mock.calls).toEqual([['请输入手机号或验证码']])
  await type('123456', 1)
  vi.mocked(service.bindPhone).mockRejectedValueOnce({ msg: '验证码错误' })
  await expect(popup.bind()).rejects.toEqual({ msg: '验证码错误' })
  expect(told).toEqual([])
  await popup.bind()
  expect(told).toEqual([['closePopup']])
  const fields = { phone: '13800138000', smsCode: '123456' }
  expect(vi.mocked(service.bindPhone).mock.calls).toEqual([[fields], [fields]])
})
