/*
 * Defines what a campaign can pay and turns such a prize into the row that the app shows.
 * `describePrize` takes the type and the count from the prize itself, then lays over them the
 * caption, the picture and, for types that have one, the id from `appearanceOf`. Only gifts need
 * the world, because their title and thumbnail are looked up by SKU.
 */
import type { RewardContent } from '@/service/reward'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { findItem } from '../checkout/items.ts'
import type { CouponTerms } from '../coupons/terms.ts'

/** What a campaign pays. `num` is the points, the yuan or the pieces; 1 when missing. */
export type Prize = { num?: number } & (
  | { type: 'points'; num: number }
  | { type: 'amount'; num: number; isCompensation?: boolean }
  | { type: 'coupon'; coupon: CouponTerms }
  | { type: 'gift'; skuId: number }
  | { type: 'lottery'; id: number }
  | { type: 'avatarFrame' | 'achievement'; id: number; name: string }
)

const thing = (name: string) => picture(`things/${name}.webp`)

/**
 * A new prize type needs its own case here, since without one the spread in `describePrize` adds
 * no caption or picture.
 */
function appearanceOf(world: World, prize: Prize) {
  switch (prize.type) {
    case 'points':
      return { desc: `${prize.num}积分`, img: thing('coin') }
    case 'amount':
      return { desc: `${prize.num}元红包`, img: thing('packet') }
    case 'coupon':
      return { id: prize.coupon.couponId, desc: prize.coupon.name, img: thing('ticket') }
    case 'gift': {
      const { product, sku } = findItem(world, prize.skuId, 1)
      return { id: prize.skuId, desc: product.title, img: sku.thumb }
    }
    case 'lottery':
      return { id: prize.id, desc: '抽奖机会', img: thing('wheel') }
    case 'avatarFrame':
      return { id: prize.id, desc: prize.name, img: thing('crown') }
    case 'achievement':
      return { id: prize.id, desc: prize.name, img: thing('certificate') }
  }
}

/** A prize with its name and picture, as the app reads it in `rewardContent`. */
export const describePrize = (world: World, prize: Prize) =>
  ({ type: prize.type, num: prize.num ?? 1, ...appearanceOf(world, prize) }) satisfies RewardContent
