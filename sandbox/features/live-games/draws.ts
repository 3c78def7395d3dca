/*
 * Records how each viewer fared in a live game, pays out the prizes and serves the user's own draw
 * history. `settleDraw` adds the outcome to the list and then either credits the prize or grants a
 * gift, whose number it writes back to the record. The history looks that gift up again on each
 * request, so it shows the gift's present state. Row numbers come from positions in the list, so
 * new draws must go at the end.
 */
import type { DrawRecordItem, DrawRecordQuery, getLiveDrawRecord } from '@/service/live'
import { GIFT_STATE } from '@/service/gift-codes'
import { JOIN_CONDITION, PRIZE_LAPSED } from '@/service/live/game-codes'
import { minute } from '../../durations.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { shopTime } from '../../shop-time.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { giftState, grantGift, wonGifts } from '../gifts/won-gifts.ts'
import { audience } from '../live/audience.ts'
import { livePageOf } from '../live-discovery/paging.ts'
import { creditPrize } from '../prizes/credit.ts'
import { gamesIn, SAMPLE } from './book.ts'
import { deedsFor } from './deeds.ts'
import type { Game, GamePrize } from './game.ts'
import { PRIZES, showPrize } from './prizes.ts'

/** One viewer's outcome in a game. Without a prize it was a miss. */
interface Draw {
  game: Pick<Game, 'id' | 'type' | 'liveId' | 'title'>
  uid: number
  time: number
  prize?: GamePrize
  /** Its entry among the user's gifts. */
  giftId?: number
}

/**
 * Copies four fields, so a record keeps its title after the room's game is replaced and does not
 * hold on to the players.
 */
const nameOf = ({ id, type, liveId, title }: Draw['game']) => ({ id, type, liveId, title })

/** Oldest first. 林木 has a lapsed gift from an earlier bag; the audience has won at the wheel. */
export const draws = table('liveDraws', (world): Draw[] => {
  const game = nameOf(gamesIn(world, SAMPLE.liveId).wheel!)
  // Number 3 is free: the sample games use 1 and 2, and new games start at 11.
  const bag = { ...game, id: 3, type: 'luckyBag', title: '开播福袋' } as const
  const lapsed = wonGifts(world).find((gift) => giftState(gift, now(world)) === GIFT_STATE.EXPIRED)
  const own: Draw[] = []
  // Gifts without a `skuId` cannot be shown as a product prize, so such a lapsed gift adds no
  // record.
  if (lapsed && 'skuId' in lapsed) {
    const prize = { type: 'gift', skuId: lapsed.skuId } as const
    own.push({ game: bag, uid: lapsed.uid, time: lapsed.allotTime, prize, giftId: lapsed.id })
  }
  // One winner per prize, the first ten minutes ago, the second nine, which keeps the list oldest
  // first. The audience needs at least as many viewers as there are prizes.
  const others = Object.values(PRIZES).map((prize, index) => ({
    game,
    uid: audience()[index]!.uid,
    time: now(world) - (10 - index) * minute,
    prize,
  }))
  return [...own, ...others]
})

/**
 * Real accounts take precedence over the invented audience. An unknown number gives an empty name
 * and no photo instead of an error.
 */
export function personOf(world: World, uid: number) {
  const account = accounts(world).find((known) => known.uid === uid)
  if (account) return { userName: account.userName, userPhoto: account.userPhoto }
  const viewer = audience().find((known) => known.uid === uid)
  return { userName: viewer?.nick ?? '', userPhoto: viewer?.avatar }
}

/** Records the outcome and pays the prize. A gift won through an order lapses with that order. */
export function settleDraw(
  world: World,
  game: Game & { condition?: number },
  uid: number,
  prize?: GamePrize,
) {
  const draw: Draw = { game: nameOf(game), uid, time: now(world), prize }
  draws(world).push(draw)
  // Misses end here too: they are recorded, but nothing is credited.
  if (prize?.type !== 'gift') return prize && creditPrize(world, uid, prize, `直播间${game.title}`)
  // A game without a `condition`, such as the wheel, is treated as if orders counted, because a
  // chance there may come from one.
  const isByOrder = (game.condition ?? JOIN_CONDITION.ORDER) === JOIN_CONDITION.ORDER
  // The latest matching order is taken. If the viewer has none, the gift is granted without a
  // source order.
  const order = isByOrder ? deedsFor(world, game, uid, JOIN_CONDITION.ORDER).at(-1) : undefined
  const content = { skuId: prize.skuId, qty: 1 }
  // `draw` is already in the list, so setting the number here updates the stored record.
  draw.giftId = grantGift(world, uid, content, { sourceOrderNo: order?.orderNo }).id
}

function showDraw(world: World, draw: Draw): DrawRecordItem {
  const { game, prize, time, giftId } = draw
  const { awardName, awardImage } = showPrize(world, prize)
  const gift = wonGifts(world).find(({ id }) => id === giftId)
  // A claimed gift never counts as lapsed. One that is not claimed does as soon as its state is
  // anything but unclaimed, for example expired.
  const hasLapsed = gift && !gift.claim && giftState(gift, now(world)) !== GIFT_STATE.UNCLAIMED
  return {
    id: draws(world).indexOf(draw) + 1,
    isWin: Number(Boolean(prize)),
    ...(prize && { awardName, awardImg: awardImage, awardType: prize.type }),
    bizType: game.type,
    bizName: game.title,
    createTime: shopTime(time),
    isAward: hasLapsed ? PRIZE_LAPSED : 0,
  }
}

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/live/lottery/involve'({
    world,
    account,
    fields,
  }: Call<DrawRecordQuery>): Answer<typeof getLiveDrawRecord> {
    const { liveId, isWin, bizId } = fields
    // Leaving out `bizId` or `isWin` lifts that filter, so misses are then included.
    const own = draws(world).filter(
      ({ game, uid, prize }) =>
        uid === account.uid &&
        game.liveId === Number(liveId) &&
        (!bizId || game.id === Number(bizId)) &&
        (!isWin || prize),
    )
    // Newest first. `filter` has made a new array, so reversing it in place leaves the stored
    // order and the row numbers alone.
    const page = livePageOf(own.reverse(), fields)
    return { ...page, list: page.list.map((draw) => showDraw(world, draw)) }
  },
}
