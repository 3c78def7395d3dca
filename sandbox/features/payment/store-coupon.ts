import { table } from '../../world.ts'
import { payables } from './payables.ts'

/** A coupon that 林木 has ordered on the sibling platform, which sends him here to pay. */
export const storeCoupon = table('storeCoupon', () => ({
  code: 'SC2001',
  uid: 6022,
  total: 5000,
  isPaid: false,
}))

payables.register((world, { number }) => {
  const coupon = storeCoupon(world)
  if (number !== coupon.code) return
  return {
    uid: coupon.uid,
    total: coupon.total,
    title: '门店代金券',
    items: [coupon.code],
    state: coupon.isPaid ? 'paid' : 'unpaid',
    markPaid: () => void (coupon.isPaid = true),
  }
})
