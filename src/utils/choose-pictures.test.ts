/*
 * Checks when the permission banner is raised and which refusals lead to the settings, with the
 * media kit mocked. The banner flag lives in the tested module and outlasts a single test, so the
 * first test relies on running before any other has raised it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { bus } from '@/kit/bus'
import { device } from '@/kit/device'
import type { OsName } from '@/kit/device'
import { answerModal, feedback } from '@/kit/feedback'
import { host } from '@/kit/host'
import { allowsCamera, chooseMedia } from '@/kit/media'
import { settle } from '@tests/support'
import { choosePictures } from './choose-pictures'

vi.mock('@/kit/media')

const raised = vi.fn()
bus.on('toastHeadTips', raised)

const denied = 'chooseImage:fail No Permission'

async function choose() {
  const pictures = await choosePictures({ count: 1, sourceType: ['album'] })
  await settle()
  return pictures
}

// By default the camera is not allowed and the chooser returns nothing.
beforeEach(() => {
  raised.mockClear()
  device.os = 'android'
  vi.mocked(allowsCamera).mockResolvedValue(false)
  vi.mocked(chooseMedia).mockResolvedValue([])
})

test('on Android the permission is explained once, and again after a refusal', async () => {
  vi.mocked(allowsCamera).mockResolvedValueOnce(true)
  // The first round has the permission and raises nothing, the second raises the banner, the third
  // finds it already shown.
  for (const times of [0, 1, 1]) {
    await choose()
    expect(raised).toHaveBeenCalledTimes(times)
  }
  // A refusal clears the flag, so the banner comes once more: two in all.
  vi.mocked(chooseMedia).mockRejectedValueOnce({ code: 12, message: denied })
  await choose()
  answerModal(false)
  await choose()
  expect(raised).toHaveBeenCalledTimes(2)
})

// Android tells camera from album by the code, iOS by the message under the shared code 2. Code 12
// on iOS is no known refusal and opens no dialog.
test.each([
  ['android', 11, denied, '无法访问摄像头'],
  ['android', 12, denied, '无法访问相册'],
  ['ios', 2, 'chooseImage:fail No filming permission', '无法访问摄像头'],
  ['ios', 2, 'chooseImage:fail No album permission', '无法访问相册'],
  ['ios', 12, denied, undefined],
] as [OsName, number, string, string?][])(
  'a refusal on %s with code %i leads to the settings',
  async (os, code, message, title) => {
    device.os = os
    host.openSettings = vi.fn()
    vi.mocked(chooseMedia).mockRejectedValueOnce({ code, message })
    expect(await choose()).toEqual([])
    expect(feedback.modals[0]?.title).toBe(title)
    answerModal(true)
    await settle()
    expect(host.openSettings).toHaveBeenCalledTimes(title ? 1 : 0)
  },
)
