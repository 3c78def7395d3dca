/*
 * Tests that the live cart shows exchange goods chosen while another page covered it.
 */
import { answer, logIn, openPage, settle, text } from '@tests/support'
import { cartOf, line, pick } from '@tests/support/fixtures/cart'
import { expect, test } from 'vitest'
import { back, push } from '@/kit/pages/stack'
import { cartPromotionGoods } from '@/service/product'
import LiveCart from './cart.vue'

test('exchange goods that were picked on a page above show on return', async () => {
  logIn()
  answer('/list/v2', cartOf([line(1)]))
  await openPage(LiveCart, '/sp-live/live-room/cart')
  await push('/sp-marketing/product/promotion-goods')
  // Stands for a pick made on the upper page; the cart isn't expected to show it until that page
  // closes.
  cartPromotionGoods[1] = [pick]
  expect(text()).not.toContain(pick.title)
  back()
  await settle()
  expect(text()).toContain(pick.title)
})
