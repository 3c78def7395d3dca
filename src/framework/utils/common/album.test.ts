/*
 * Runs `$saveImg` and `$saveVideo` against a mocked album and reads the resulting toasts and
 * dialogs from the `feedback` state. What each test leaves in storage, feedback and the mocks is
 * cleared before the next one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { quietFailure } from '@/framework/hooks'
import { saveToAlbum } from '@/kit/album'
import { bus } from '@/kit/bus'
import { device } from '@/kit/device'
import { feedback } from '@/kit/feedback'
import { $saveImg, $saveVideo } from './album'

// Vitest hoists this above the imports, so `./album` gets the mocked `saveToAlbum` as well.
vi.mock('@/kit/album')

const explainPermission = vi.fn()
bus.on('toastHeadTips', explainPermission)

beforeEach(() => {
  localStorage.clear()
  feedback.toast = null
  feedback.modals = []
  explainPermission.mockReset()
  vi.mocked(saveToAlbum).mockReset().mockResolvedValue('DCIM/1.png')
})

test('saving a file shows a toast', async () => {
  expect(await $saveImg('blob:1')).toBe('DCIM/1.png')
  expect(feedback.toast).toMatchObject({ title: '图片已保存相册' })
  expect(await $saveVideo('blob:2')).toBe('DCIM/1.png')
  expect(feedback.toast).toMatchObject({ title: '保存成功' })
  feedback.toast = null
  await $saveImg('blob:1', false)
  expect(feedback.toast).toBeNull()
})

test.each([2, 12])(
  'without the permission (%i) a dialog explains, unless it is turned off',
  async (code) => {
    const refusal = { code, message: 'denied' }
    vi.mocked(saveToAlbum).mockRejectedValue(refusal)
    // Turning the dialog off hides only the explanation; the caller still gets the original
    // refusal.
    await expect($saveImg('blob:1', true, false)).rejects.toBe(refusal)
    expect(feedback.modals).toHaveLength(0)
    await expect($saveImg('blob:1')).rejects.toBe(refusal)
    // A video swaps the refusal for `quietFailure`, while a picture passes on the same object.
    await expect($saveVideo('blob:2')).rejects.toBe(quietFailure)
    expect(feedback.modals).toHaveLength(2)
    expect(feedback.modals[0]).toMatchObject({
      title: '提示',
      content: '请在应用权限里设置允许使用相册权限后重试',
      showCancel: false,
      confirmText: '知道了',
    })
    expect(feedback.toast).toBeNull()
  },
)

test('any other failure shows its message', async () => {
  vi.mocked(saveToAlbum).mockRejectedValue({ code: 5, message: '空间不足' })
  await expect($saveImg('blob:1')).rejects.toMatchObject({ code: 5 })
  expect(feedback.toast).toMatchObject({ title: '空间不足' })
  expect(feedback.modals).toEqual([])
})

// Only the third save emits the event: the first runs on iOS, the second saves a video, which
// skips the check, and the fourth finds 'ok' in storage.
test('on Android the permission is explained first', async () => {
  device.os = 'ios'
  await $saveImg('blob:1')
  device.os = 'android'
  await $saveVideo('blob:1')
  expect(explainPermission).not.toHaveBeenCalled()
  await $saveImg('blob:1')
  localStorage.setItem('plus_gallery_save', 'ok')
  await $saveImg('blob:1')
  expect(explainPermission).toHaveBeenCalledOnce()
})
