/*
 * Checks that a product's coupon list resolves to an array, and shows no toast, whether the answer
 * holds coupons, null, a failure code or a 502 status.
 */
import { expect, test } from 'vitest'
import { answer, rawAnswer, toast } from '@tests/support'
import { getCouponListByProduct } from '.'

test.each([
  [200, { code: 0, data: [{ id: 5 }] }, [{ id: 5 }]],
  [200, { code: 0, data: null }, []],
  [200, { code: 500, msg: '系统繁忙' }, []],
  [502, { msg: '系统繁忙' }, []],
])('a product page always gets a list of coupons: %i %o', async (status, body, coupons) => {
  answer('', rawAnswer(body, status))
  expect(await getCouponListByProduct(7)).toEqual(coupons)
  expect(toast()).toBeUndefined()
})
