/*
 * Holds the prizes that the games give away and turns a prize into the name and picture shown to
 * viewers.
 */
import type { GamePrize as PrizeAnswer } from '@/service/live'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { COUPONS } from '../coupons/catalogue.ts'
import { describePrize } from '../prizes/prize.ts'
import type { GamePrize } from './game.ts'

/**
 * `satisfies` checks each entry but keeps its own narrow type, so the coupon entries are still
 * known to have a `coupon`.
 */
export const PRIZES = {
  points: { type: 'points', num: 50 },
  morePoints: { type: 'points', num: 200 },
  coupon: { type: 'coupon', coupon: COUPONS.newcomer },
  beautyCoupon: { type: 'coupon', coupon: COUPONS.beauty },
  gift: { type: 'gift', skuId: 112701 },
  otherGift: { type: 'gift', skuId: 132401 },
} satisfies Record<string, GamePrize>

const giftTerms = { expireDay: 30, noShippingAreaList: [{ provinceName: '西藏自治区' }] }

/** Without a prize, the consolation. */
export function showPrize(world: World, prize?: GamePrize): PrizeAnswer {
  if (!prize) return { awardName: '谢谢参与', awardImage: picture('things/missed.webp') }
  const { desc, img } = describePrize(world, prize)
  // For other prizes than gifts the spread gets `false`, which adds nothing.
  return { awardName: desc, awardImage: img ?? '', ...(prize.type === 'gift' && giftTerms) }
}
