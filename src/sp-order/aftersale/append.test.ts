import { addresses, logIn, openPage, sentData, settle, tap } from '@tests/support'
import { expect, it, onTestFinished, vi } from 'vitest'
import { bus } from '@/kit/bus'
import Append from './append.vue'

it('needs a picture, and sends once even when tapped again during the toast', async () => {
  const emit = vi.spyOn(bus, 'emit')
  onTestFinished(() => emit.mockRestore())
  logIn()
  const page = await openPage(Append, '/sp-order/aftersale/append?saleNo=S1&orderNo=Q1')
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
  await tap('提交')
  await settle(1500)
  expect(sentData('/msg/append')).toEqual([
    { saleNo: 'S1', leaveImage: '/a.png,/a.mp4', leaveMsg: '' },
  ])
  expect(addresses()).toEqual([])
})
