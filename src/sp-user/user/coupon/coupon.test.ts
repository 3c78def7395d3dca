import { expect, test } from 'vitest'
import { answer, holdAnswer, logIn, openPage, sentData, tap, texts } from '@tests/support'
import Coupon from '../coupon.vue'

const platform = '/coupon/list'

test('opens on the tab of its query; a new tab goes back to platform coupons', async () => {
  logIn()
  await openPage(Coupon, '/sp-user/user/coupon?tab=2')
  for (const choice of ['礼品券', '用户赠券', '已使用']) await tap(choice)
  expect(sentData(platform)).toMatchObject([
    { type: 2, couponType: '' },
    { type: 2, couponType: 2 },
    { type: 1, couponType: '' },
  ])
  expect(sentData('/envelope/list')).toEqual([{ type: 2, pageNum: 1, pageSize: 10 }])
})

test('never shows the late coupons of the former kind', async () => {
  logIn()
  const release = holdAnswer(platform)
  answer('/envelope/list', { list: [{ couponName: '心意券' }] })
  await openPage(Coupon, '/sp-user/user/coupon?tab=x')
  await tap('用户赠券')
  await release({ list: [{ couponName: '通用券' }] })
  expect(texts('.coupon-card h3')).toEqual(['心意券'])
})
