import { expect, it } from 'vitest'
import type { CouponInfo } from '@/service/coupon'
import { createClient } from '../../gateway/test-client.ts'

const marketing = '/pym-marketing/api'

it('gives each user a coupon once', () => {
  const { send, logIn } = createClient()
  const offer = send(`GET ${marketing}/transform/seckill_goods/coupon_list`, { goodsId: 1001 })
  const couponIds = (offer.data as CouponInfo[]).map(({ id }) => id)
  const receive = () => send(`POST ${marketing}/auth/coupon/receives`, { couponIds }).data

  logIn()
  const [couponId] = couponIds
  expect(send(`POST ${marketing}/auth/coupon/receive`, { couponId }).code).toBe(0)
  expect(send(`POST ${marketing}/auth/coupon/receive`, { couponId }).code).toBe(400)
  expect(receive()).toBe(couponIds.length - 1)
  expect(receive()).toBe(0)
  logIn('10000006022')
  expect(receive()).toBe(couponIds.length)
})
