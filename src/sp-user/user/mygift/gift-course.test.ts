/*
 * Claims a paid course gift with a pay code, and checks what is left on screen when the payment is
 * refused or gets no answer.
 */
import { answer, field, fill, logIn, networkError, openPage, refusal, tap } from '@tests/support'
import { button, text } from '@tests/support'
import { expect, test } from 'vitest'
import MyGift from '../mygift.vue'

const course = { id: 1, giftNo: '7', giftTitle: '手冲咖啡', giftType: 2, giftTypeBindId: 3 }

test.each([
  ['a refused pay code can be corrected', refusal('付费码不正确'), true],
  ['without an answer, the list tells whether the course is paid', networkError, false],
])('%s', async (_case, outcome, staysOpen) => {
  logIn()
  answer('/gift/list', { list: [{ ...course, payType: 1, receiveState: 0 }] })
  answer('/check_pay_code', { classifyId: 3, payAmt: 68, payCode: '' })
  answer('/course/pay', outcome)
  await openPage(MyGift, '/sp-user/user/mygift?activeHeadTab=1')
  await tap('立即领取')
  await fill({ 请输入付费码: 'COFFEE' })
  // From here on the list is empty, so 手冲咖啡 goes away only when the page loads the list again.
  answer('/gift/list', { list: [] })
  await tap('确认')
  // The field is looked up only while the confirm button exists.
  expect(Boolean(button('确认')) && field('请输入付费码').value === 'COFFEE').toBe(staysOpen)
  expect(text()).not.toContain('手冲咖啡')
})
