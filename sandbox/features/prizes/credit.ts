import { worldEvent } from '../../events.ts'
import { cents } from '../../money.ts'
import type { World } from '../../world.ts'
import { grantFrame } from '../account/frames.ts'
import { grantCoupon } from '../coupons/book.ts'
import { grantGift } from '../gifts/won-gifts.ts'
import { addPastPoints, addPoints } from '../points/book.ts'
import { credit } from '../wallet/book.ts'
import type { Prize } from './prize.ts'

/** The lotteries pay prizes themselves, so they listen to this to add the chances that were won. */
export const prizeCredited = worldEvent<[uid: number, prize: Prize]>()

/**
 * Puts a prize into the book of its type. `source` is what the user reads in the points records
 * and on the wallet's bill, such as "幸运抽奖". A certificate has no book.
 */
export function creditPrize(world: World, uid: number, prize: Prize, source: string) {
  const { num = 1 } = prize
  switch (prize.type) {
    case 'points':
      addPoints(world, uid, num, source)
      break
    case 'amount': {
      const kind = prize.isCompensation ? 'compensation' : 'topUp'
      credit(world, { uid, kind, amount: cents(num), remark: source })
      break
    }
    case 'coupon':
      for (let count = 0; count < num; count++) grantCoupon(world, uid, prize.coupon)
      break
    case 'avatarFrame':
      grantFrame(world, uid, prize.id)
      break
    case 'gift':
      grantGift(world, uid, { skuId: prize.skuId, qty: num })
      break
  }
  prizeCredited.emit(world, uid, prize)
}

/** Like `creditPrize`, for a prize that a sample won at `time`, before the shop opened. */
export function creditPastPrize(
  world: World,
  uid: number,
  prize: Prize,
  source: string,
  time: number,
) {
  if (prize.type === 'points') {
    addPastPoints(world, { uid, points: prize.num, reason: source, time })
  } else if (prize.type === 'gift') {
    grantGift(world, uid, { skuId: prize.skuId, qty: prize.num ?? 1 }, { allotTime: time })
  } else {
    creditPrize(world, uid, prize, source)
  }
}
