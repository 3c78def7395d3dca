/*
 * Checks that the coupons of a product resolve to an array, without a toast, for a filled answer,
 * null data, a failure code and a 502 status.
 */
import { expect, test, vi } from 'vitest'
import { hooks } from '@/framework/hooks'
import { feedback } from '@/kit/feedback'
import { request } from '@/kit/http'
import { requestHooks } from '@/utils/init-hooks'
import { getCouponListByProduct } from './coupon'

vi.mock('@/kit/http')
vi.spyOn(console, 'info').mockImplementation(() => {})
vi.spyOn(console, 'error').mockImplementation(() => {})
// Puts the app's request hooks on the shared `hooks` object, so the toast check below runs with
// them in place.
Object.assign(hooks, requestHooks)

test.each([
  [200, { code: 0, data: [{ id: 5 }] }, [{ id: 5 }]],
  [200, { code: 0, data: null }, []],
  [200, { code: 500, msg: '系统繁忙' }, []],
  [502, { msg: '系统繁忙' }, []],
])('a product page always gets a list of coupons: %i %o', async (status, body, coupons) => {
  const answer = { status, text: JSON.stringify(body), header: () => null }
  vi.mocked(request).mockResolvedValue(answer)
  expect(await getCouponListByProduct(7)).toEqual(coupons)
  expect(feedback.toast).toBeNull()
})
