/*
 * Runs `askPrivacy` against the real prompt and checks when its promise resolves, what the user
 * sees and which version counts as accepted.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { settle, tap } from '@tests/support'
import { device } from './device'
import { askPrivacy } from './privacy-prompt'
import type { PrivacyRecord } from './privacy-prompt'

const record: PrivacyRecord = {
  version: '1',
  title: '隐私政策',
  message: [['请阅读', { text: '《协议》', url: '/agreement?key=user' }]],
  buttonAccept: '同意',
  buttonRefuse: '不同意',
}

const prompt = () => document.querySelector('[role=alertdialog]')

async function ask(version = '1') {
  const answered = vi.fn()
  const open = vi.fn()
  const done = askPrivacy({ ...record, version }, open).then(answered)
  await settle()
  // The promise is wrapped in an object because an async function that returned it directly would
  // not resolve until the user accepted.
  return { answered, open, done }
}

afterEach(() => {
  device.os = 'android'
  // A prompt that was not accepted is still in the body, where the next test would find it.
  prompt()?.closest('.feedback')!.remove()
})

it('asks until the user accepts, and again for a new version', async () => {
  const first = await ask()
  await tap('同意')
  await first.done
  await settle(500)
  expect(prompt()).toBeNull()

  // Version 1 is stored by now, so this resolves without a tap.
  await (
    await ask()
  ).done
  expect(prompt()).toBeNull()

  await ask('2')
  expect(prompt()).not.toBeNull()
})

it('stays when the user refuses or opens a link', async () => {
  const { answered, open } = await ask()
  await tap('《协议》')
  expect(open).toHaveBeenCalledWith({ text: '《协议》', url: '/agreement?key=user' })

  await tap('不同意')
  expect(prompt()!.textContent).toContain('需要您同意后才能使用本应用')
  expect(answered).not.toHaveBeenCalled()
})

it('is not shown on an iPhone', async () => {
  device.os = 'ios'
  await (
    await ask()
  ).done
  expect(prompt()).toBeNull()
})
