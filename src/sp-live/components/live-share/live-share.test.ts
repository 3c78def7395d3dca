/*
 * Tests the share panel's poster flow: failures, reuse and cancelling. The drawing itself is
 * mocked, so each test decides when and how drawPoster ends, and the panel is judged by its
 * buttons, toasts, loading text and emitted events.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  answer,
  answerOnce,
  buttons,
  deferred,
  elements,
  loading,
  logIn,
  mount,
  refusal,
  settle,
  tap,
  toast,
} from '@tests/support'
import LiveShare from '../live-share.vue'
import { drawPoster } from './draw-poster'

vi.mock('./draw-poster')

async function open() {
  const props = { liveInfoVo: { id: 7, liveName: '专场' }, shareVo: {}, anchorQueryVo: {} }
  const panel = mount(LiveShare, { props })
  panel.view.open()
  await settle()
  return panel
}

// The reset also clears recorded calls and leftover one-time results, so each test counts its
// drawings from zero.
beforeEach(() => {
  logIn()
  answer('get_wx_qr_code', 'code.png')
  vi.mocked(drawPoster).mockReset().mockResolvedValue('blob:poster')
})

test('leaves poster mode after a failure, and keeps the poster once it is drawn', async () => {
  const { emitted } = await open()
  answerOnce('get_wx_qr_code', refusal('繁忙'))
  vi.mocked(drawPoster).mockRejectedValueOnce(new Error('no picture'))
  // The first round fails at the code request and the second at the drawing. Both one-time answers
  // are then used up, so the next tap succeeds.
  for (const problem of ['二维码生成失败', '生成失败']) {
    await tap('生成海报')
    expect([toast(), buttons()]).toEqual([problem, expect.not.arrayContaining(['保存图片'])])
    await settle(1000)
  }
  await tap('生成海报')
  await tap('取消')
  await tap('生成海报')

  expect(elements('[alt=海报]')).toHaveLength(1)
  // One call was rejected and one succeeded. The failed code request never got as far as drawing,
  // and the tap after the cancel reused the poster.
  expect(drawPoster).toHaveBeenCalledTimes(2)
  expect(emitted).toHaveLength(1)
})

test('tells the room nothing about a poster that was cancelled', async () => {
  const { emitted } = await open()
  const drawing = deferred<string>()
  vi.mocked(drawPoster).mockReturnValue(drawing.promise)
  await tap('生成海报')
  expect(loading()).toBe('正在生成海报...')
  await tap('取消')
  expect(loading()).toBeFalsy()
  // The drawing ends only after the cancel, and its late result must not be announced.
  drawing.resolve('blob:poster')
  await settle()

  expect(emitted).toHaveLength(0)
})
