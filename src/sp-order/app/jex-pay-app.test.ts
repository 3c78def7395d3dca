/*
 * Checks the payment result page for each outcome, with the order given as encoded or plain JSON,
 * or not at all.
 */
import { expect, test } from 'vitest'
import { openPage, text } from '@tests/support'
import CouponResult from './jex-pay-app.vue'

test.each([
  ['', /^支付成功\s*返回APP$/],
  ['payState=timeout&orderInfo=%7B%22totalAmt%22%3A5%7D', /^支付超时\s*应付金额 ￥5/],
  ['payState=cancel&orderInfo={"totalAmt":5}', /^取消支付\s*返回APP$/],
])('the result page for "%s"', async (query, shown) => {
  await openPage(CouponResult, `/sp-order/app/jex-pay-app?${query}`)
  expect(text('.pay-outcome')).toMatch(shown)
})
