/*
 * Opens the page on stubbed answers and checks how the remaining allowance and the count-down
 * decide what a tap on goods does. `open` registers detail, goods and progress before it mounts
 * the page, so a test that needs another answer first queues it with `answerOnce`, and one that
 * needs a later change calls `answer` again.
 */
import {
  addresses,
  answer,
  answerOnce,
  logIn,
  openPage,
  refusal,
  sent,
  settle,
  tap,
  text,
  texts,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { back } from '@/kit/pages/stack'
import { serverClock } from '@/utils/server-time'
import OrderDiscount from '../order-discount.vue'

beforeEach(() => void logIn())

/**
 * Milliseconds on the server clock, so 60 is one minute after the current server time.
 */
const inSeconds = (seconds: number) => serverClock.time + seconds * 1000

function open(progress: object | null, id = '1') {
  answer('/detail/1', { name: '换购', state: 20, goodsScope: 2, endTime: inSeconds(60) })
  answer('/sale_goods/1', [{ id: 7, title: '护手霜', stock: 5, status: 30 }])
  answer('/token/1', progress)
  return openPage(OrderDiscount, `/sp-marketing/product/order-discount?id=${id}`)
}

test('the allowance decides how goods open, and is fresh after coming back', async () => {
  await open(null)
  expect(text()).toMatch(/当前可换购0件。.*未达换购条件/)
  await tap('护手霜')
  expect(addresses().at(-1)).toBe('/pages/product/detail?noBuy=1&productId=7')

  // Only the answer changes here, so the page has to ask again on being shown for the 2 to appear.
  answer('/token/1', { remainQty: 2 })
  back()
  await settle()
  expect(text()).toContain('当前可换购2件。')
  expect(texts('.campaign-goods-line .qov-button')).toEqual(['立即换购'])
})

test('nothing is offered once the count-down has ended', async () => {
  await open({ remainQty: 2 })
  // The activity ends 60 s after opening, and 62 s takes the clock past that.
  await settle(62_000)
  expect(texts('.campaign-goods-line .qov-button')).toEqual([])
  await tap('护手霜')
  expect([toast(), addresses().length]).toEqual(['活动已结束', 1])
})

test('exchange goods that failed to load come with a retry', async () => {
  answerOnce('/sale_goods/1', refusal('系统繁忙'))
  await open({ remainQty: 2 })
  await tap('出错啦，点击重新加载')
  expect(text()).toContain('护手霜')
})

test('an id from a link stays one segment of the path', async () => {
  await open(null, '../../x')
  expect(sent('/detail/..%2F..%2Fx')).toHaveLength(1)
})
