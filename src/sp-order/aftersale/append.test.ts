/*
 * Drives the page that adds a message to an after-sale request, and judges it by what reaches
 * '/msg/append'. The first test covers the picture rule and repeated taps, the second an upload
 * that has not finished.
 */
import {
  addresses,
  answer,
  holdAnswer,
  logIn,
  openPage,
  sentData,
  settle,
  tap,
  toast,
} from '@tests/support'
import { expect, it, onTestFinished, vi } from 'vitest'
import { bus } from '@/kit/bus'
import { chooseMedia, measurePicture } from '@/kit/media'
import Append from './append.vue'

vi.mock('@/kit/media')

it('needs a picture, and sends once even when tapped again during the toast', async () => {
  const emit = vi.spyOn(bus, 'emit')
  onTestFinished(() => emit.mockRestore())
  logIn()
  const page = await openPage(Append, '/sp-order/aftersale/append?saleNo=S1&orderNo=Q1')
  // A video alone does not meet the picture rule, so the tap below sends nothing.
  page.videoList = ['/a.mp4']
  await settle()
  await tap('提交')
  expect(sentData('/msg/append')).toEqual([])

  page.piclist = ['/a.png']
  await settle(1000)
  await tap('提交')
  expect(emit).toHaveBeenCalledWith(
    'event-order-update',
    { saleNo: 'S1', orderNo: 'Q1' },
    'aftersale-append',
  )
  await settle(1500)
  // The second tap comes 1500 ms after the first. The single body expected below proves that it
  // sent nothing more.
  await tap('提交')
  await settle(1500)
  expect(sentData('/msg/append')).toEqual([
    { saleNo: 'S1', leaveImage: '/a.png,/a.mp4', leaveMsg: '' },
  ])
  expect(addresses()).toEqual([])
})

it('waits for a picture that is still uploading', async () => {
  logIn()
  answer('/upload/update/token', { token: 'T', domain: '/oss/', filePath: '2.jpg' })
  vi.mocked(chooseMedia).mockResolvedValue([new File(['2'], '2.jpg')])
  vi.mocked(measurePicture).mockResolvedValue({ width: 1, height: 1 })
  // Holds the upload open until finishUpload is called, so the first tap on "提交" meets a picture
  // still on its way.
  const finishUpload = holdAnswer(import.meta.env.VITE_UPLOAD_URL)
  const page = await openPage(Append, '/sp-order/aftersale/append?saleNo=S1&orderNo=Q1')
  page.piclist = ['/1.jpg']
  await tap('添加图片')
  await tap('提交')
  expect([toast(), sentData('/msg/append')]).toEqual(['请等待上传完成', []])

  await finishUpload({})
  await settle(1000)
  await tap('提交')
  // The new picture's address is the token's domain joined to its filePath, placed after the
  // picture that was already there.
  expect(sentData('/msg/append')).toMatchObject([{ leaveImage: '/1.jpg,/oss/2.jpg' }])
})
