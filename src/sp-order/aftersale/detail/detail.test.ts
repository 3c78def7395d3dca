/*
 * Tests the aftersale detail page, from the pure step calculation to whole user flows. open
 * answers the detail request with a default request plus the fields of the case, then mounts the
 * page; the tests tap and let time pass with settle, and check the text, the visited addresses or
 * the requests sent.
 */
import { addresses, answer, answerOnce, button, dialog, element, logIn } from '@tests/support'
import { networkError, openPage, sent, settle, tap, text } from '@tests/support'
import { beforeEach, expect, it } from 'vitest'
import { back } from '@/kit/pages/stack'
import { $updateServerTime } from '@/utils/server-time'
import Detail from '../detail.vue'
import { progressOf } from './progress'

const [second, hour] = [1000, 3_600_000]
const detail = '/after_sale/detail'

/**
 * The given fields come last, so a case can override any default, such as the type or state.
 */
function open(fields: object) {
  answer(detail, { saleNo: 'S1', orderNo: 'Q1', type: 1, state: 1, showBack: 1, ...fields })
  return openPage(Detail, '/sp-order/aftersale/detail?saleNo=S1')
}

beforeEach(() => {
  logIn()
  $updateServerTime(Date.now())
})

// Each row gives the request, the number of steps, the last step's name and the index of the
// current step. With type 3 and state -200 the index is 3 both times: an amount adds a fourth step
// there, and without it the index lies past the three steps.
it.each([
  [{ type: 1, state: 2 }, 4, '退款成功', 2],
  [{ type: 5, state: 100 }, 3, '退款成功', 1],
  [{ type: 6, state: 200, refuseType: 1 }, 4, '已补发', 3],
  [{ type: 2, state: -10 }, 3, '已拒绝', 2],
  [{ type: 4, state: -100 }, 4, '已撤销', 3],
  [{ type: 3, state: -200, stateName: '已撤回', totalWithdrawCompensateAmt: 5 }, 4, '已撤回', 3],
  [{ type: 3, state: -200 }, 3, '补偿成功', 3],
  [{ type: 1, state: -200 }, 4, '退款成功', undefined],
  [{ type: 9, state: 1 }, 0, undefined, 0],
])('finds the steps of %o', (request, count, last, step) => {
  const { list, current } = progressOf(request)
  expect([list.length, list.at(-1), current]).toEqual([count, last, step])
})

// 51 hours and 309 seconds are 2 days, 3 hours, 5 minutes and 9 seconds. Hours are left out when
// they are 0, and a time that has passed shows as zero.
it.each([
  [51 * hour + 309 * second, '2天03小时05分钟09秒'],
  [24 * hour + 59 * second, '1天00分钟59秒'],
  [-hour, '00分钟00秒'],
])('counts %i ms to send back', async (left, counter) => {
  await open({ backOverTime: Date.now() + left })
  expect(text('.aftersale-deadline-line')).toBe(`填写寄回单号结束还剩${counter}`)
})

it('stops promising an answer once the merchant is overdue', async () => {
  await open({ state: 0, overTime: Date.now() + 3 * second, backOverTime: Date.now() + hour })
  expect(text()).toContain('预计几秒内完成')
  // Five seconds outlast the three of overTime. backOverTime still has most of its hour left, yet
  // no countdown may appear in this state.
  await settle(5 * second)
  expect(text()).not.toMatch(/预计|还剩/)
})

it('retries a failed load, and loads again on return from another page', async () => {
  answerOnce(detail, networkError)
  await open({ pickNo: 'P1' })
  await tap('出错啦，点击重新加载')
  await tap(button('寄件详情', element('.order-action-buttons')))
  expect(addresses().at(-1)).toBe('/sp-order/pickup/detail?pickNo=P1&saleNo=S1')
  back()
  await settle(second)
  // The three requests are the failed one, the retry and the reload after coming back.
  expect(sent(detail)).toHaveLength(3)
})

it('opens only the ways of a mixed refund from "查看", and the bill from the row', async () => {
  const refundWayDtos = [{ payWayName: '余额', refundAmt: 4 }]
  await open({ state: 200, totalRefundAmt: 9, refundDetailId: 7, payWay: 'A,MIX', refundWayDtos })
  await tap('查看')
  expect(text()).toContain('退款总金额')
  await tap('我知道了')
  // The address list still holds only the detail page, so "查看" opened a dialog without also
  // triggering the row around it.
  expect(addresses()).toHaveLength(1)
  await tap('已退款9元')
  expect(addresses().slice(1)).toEqual(['/sp-user/wallet/detail?id=7'])
})

it.each([
  [{ showSelfBack: 1 }, '/sp-order/aftersale/send-back?saleNo=S1'],
  [
    { showPick: 1, pickUpConfig: [{ pickChannel: 'SF' }], refundAmt: 9 },
    '/sp-order/pickup/index?orderNo=Q1&saleNo=S1&pickNo=&isMerge=&refundAmt=9&insureAmount=&pickChannel=SF',
  ],
])('sends the goods back with %o', async (fields, address) => {
  await open(fields)
  await tap('去寄回')
  await tap(button('确定'))
  expect(addresses().at(-1)).toBe(address)
})

it('warns about take-along goods before cancelling, and reloads after the toast', async () => {
  answer('/cancel_check', { promptType: 1, promptContent: '顺手带将一并取消' })
  await open({ takeAlongBuyCheck: 1 })
  await tap('取消售后')
  expect(dialog()!.content).toBe('顺手带将一并取消, 售后订单取消后不可恢复，确定取消吗？')
  await tap('确认')
  // Right after the cancellation only the first load has been sent; the second follows within the
  // 2.5 seconds below.
  expect([sent('/after_sale/cancel').length, sent(detail).length]).toEqual([1, 1])
  await settle(2500)
  expect(sent(detail)).toHaveLength(2)
})
