/*
 * Sums up the packages of the logged-in account for one endpoint, from rows that hold a buyer and
 * a number of receivers.
 */
import type { giftStat } from '@/service/order'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'

/** The gift packages that users have bought for others. */
const packages = table('giftPackages', () => [
  { uid: 6022, receivers: 2 },
  { uid: 6022, receivers: 1 },
])

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/my/give/gifts/stat'({
    world,
    account,
  }: Call): Answer<typeof giftStat> {
    const own = packages(world).filter(({ uid }) => uid === account.uid)
    // User 6022 gets 2 + 1 = 3; without packages the sum stays 0.
    const receiveNum = own.reduce((count, { receivers }) => count + receivers, 0)
    return { isShow: own.length > 0, giftsNum: own.length, receiveNum }
  },
}
