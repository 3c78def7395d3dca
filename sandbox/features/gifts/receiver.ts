/*
 * Serves the receiver's side of a gift package: looking at it, taking a share and reading the
 * record of a share taken. What a user may do follows from `drawState`, which both the page and
 * the taking of a share rely on, so the two agree. Taking a share checks the state, then the
 * address, and changes the package last.
 */
import { FREIGHT_TYPE } from '@/service/cart/codes'
import { DRAW_STATE } from '@/service/gift-codes'
import type { drawGifts, drawGiftsDeatil, giftsDetail } from '@/service/give-gifts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { personOf } from '../account/neighbours.ts'
import { fullAddressOf } from '../addresses/book.ts'
import { requireDestination } from '../checkout/destination.ts'
import { freeDeliveryType } from '../checkout/free-delivery.ts'
import { findOrder } from '../orders/book.ts'
import { describeGoods, describeOrders, describePublicly } from './describe-package.ts'
import { nextShare, receiveShare, requirePackage } from './package-book.ts'
import { linesOf, receivedShares, sharesLeft } from './package.ts'
import type { GiftPackage } from './package.ts'
import { giftsOf } from './won-gifts.ts'

/**
 * A user has at most one share, since `drawState` stops being OPEN once they have received one.
 */
const shareOf = (sent: GiftPackage, uid: number) =>
  receivedShares(sent).find((share) => share.uid === uid)

/**
 * The order of the checks matters. A receiver stays RECEIVED after the package runs out or closes,
 * and a closed package counts as ended only if shares were left. Being unnamed is told last, while
 * there is still something to receive.
 */
export function drawState(sent: GiftPackage, uid: number) {
  if (shareOf(sent, uid)) return DRAW_STATE.RECEIVED
  if (!sharesLeft(sent).length) return DRAW_STATE.NONE_LEFT
  if (sent.isClosed || !sent.payTime) return DRAW_STATE.ENDED
  // Without a list of names the comparison is undefined === false, so the package is open to
  // everybody. With [6021, 6020], user 6023 is NOT_NAMED.
  return sent.namedUids?.includes(uid) === false ? DRAW_STATE.NOT_NAMED : DRAW_STATE.OPEN
}

/** These answers name the goods of a mysterious package too: hiding them is the app's task. */
export const endpoints: Endpoints = {
  'GET /pym-moments/api/auth/give/gifts/receive/gifts/detail'({
    world,
    account,
    fields,
  }: Call): Answer<typeof giftsDetail> {
    const sent = requirePackage(world, fields.giveGiftsNo)
    return {
      ...describePublicly(world, sent),
      ...personOf(world, sent.uid),
      drawState: drawState(sent, account.uid),
      giftRecordId: shareOf(sent, account.uid)?.giftId,
      giftRecords: receivedShares(sent).map(({ giftId, uid, level, lines }) => ({
        ...personOf(world, uid),
        id: giftId,
        giftLevel: level,
        giftImageUrl: describeGoods(world, lines[0]!).thumb,
      })),
    }
  },

  'POST /pym-moments/api/auth/my/give/gifts/draw'(
    call: Call<{ giveGiftsNo: string; addressId: number }>,
  ): Answer<typeof drawGifts> {
    const { world, account, fields } = call
    const sent = requirePackage(world, fields.giveGiftsNo)
    // Coming too late is an ordinary answer, not a refusal. This also stops a second share for the
    // same user.
    if (drawState(sent, account.uid) !== DRAW_STATE.OPEN) return { isSuccess: false }

    const { consignee } = requireDestination(call, fields.addressId)
    // The address must suit the goods of all the shares left, because the share is picked
    // afterwards and in a draw they differ. The set avoids asking twice about a SKU that several
    // shares hold.
    const skuIds = new Set(linesOf(sharesLeft(sent)).map(({ skuId }) => skuId))
    const types = [...skuIds].map((skuId) => freeDeliveryType(call, skuId, fields.addressId))
    if (types.includes(FREIGHT_TYPE.NOT_DELIVERED)) throw new Refusal('该地区不发货，请更换地址')

    // Picked after the checks, so that a refused address leaves the package as it was.
    const share = nextShare(sent)
    receiveShare(world, sent, share, { uid: account.uid, consignee })
    const { giftsType, mysterious, levelMode } = describePublicly(world, sent)
    const giveGiftsDetails = share.lines.map((line) => describeGoods(world, line))
    const giftLevel = share.level
    return { isSuccess: true, giftsType, mysterious, levelMode, giftLevel, giveGiftsDetails }
  },

  'GET /pym-moments/api/auth/my/give/gifts/draw/detail'({
    world,
    account,
    fields,
  }: Call): Answer<typeof drawGiftsDeatil> {
    // The field arrives as text. An absent or malformed id becomes NaN, which equals no id and
    // ends in the refusal below.
    const gift = giftsOf(world, account.uid).find(({ id }) => id === Number(fields.recordId))
    // Prizes and courses share the table with received packages, but have no package to describe.
    if (!gift || !('giveGiftsNo' in gift)) throw new Refusal('领取记录不存在')
    const sent = requirePackage(world, gift.giveGiftsNo)
    const share = shareOf(sent, account.uid)!
    // The first order will do for the address, as the orders of a share are drafted with the same
    // consignee.
    const { consignee } = findOrder(world, share.orderNos[0]!)!
    const { blessings, mysterious, levelMode } = describePublicly(world, sent)
    return {
      ...personOf(world, sent.uid),
      blessings,
      mysterious,
      levelMode,
      giftLevel: share.level,
      receiver: consignee.name,
      mobile: consignee.cellphone,
      addressDetailFull: fullAddressOf(consignee),
      orders: describeOrders(world, share),
    }
  },
}
