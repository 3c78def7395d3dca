/*
 * Runs the lucky bag of a room from its entrants to its winners. While the bag is running, each
 * progress of a viewer may add them to `entrants`. `drawBag` then checks the entrants again, picks
 * the winners, settles each entrant's result and announces the new state. The endpoints read the
 * same `Giveaway`, so a viewer who missed an event still gets the current state on the next
 * request.
 */
import type { getLucklyBag, getLucklyBagDetail, getLucklyWinList } from '@/service/live'
import { BAG_STATE, JOIN_CONDITION } from '@/service/live/game-codes'
import { minute } from '../../durations.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { audience } from '../live/audience.ts'
import { requireRoom } from '../live/book.ts'
import { pushEvent, pushEventTo } from '../live/chat/push.ts'
import { gamesIn, requireGame } from './book.ts'
import { joinTermsOf, progressed, qualifies } from './deeds.ts'
import { personOf, settleDraw } from './draws.ts'
import type { Giveaway } from './game.ts'
import { showPrize } from './prizes.ts'
import { viewersIn } from './watch-time.ts'

const totalQty = 5

/**
 * The duration goes out in whole or broken minutes: an end 120,000 ms after the start gives 2.
 */
const summaryOf = ({ id, state, condition, startTime, endTime }: Giveaway) => ({
  id,
  state,
  condition,
  startTime: shopTime(startTime),
  duration: (endTime - startTime) / minute,
  joinPeopleShow: 1,
  totalQtyShow: 1,
  lotteryRecordShow: 1,
})

/**
 * The state is set before anything is pushed, because the summary sent to the room reads it.
 * `isJoin` differs between viewers, so it goes to each one separately, ahead of the common event.
 */
export function setBagState(world: World, bag: Giveaway, state: number) {
  const room = requireRoom(world, bag.liveId)
  bag.state = state
  for (const uid of viewersIn(world, room)) {
    pushEventTo(world, room, uid, 'lucky_bag', { isJoin: bag.entrants.includes(uid) })
  }
  pushEvent(world, room, 'lucky_bag', { ...summaryOf(bag), luckyBagId: bag.id })
}

/** Entrants who are still in the room win first, unless `isMiss`; the audience wins the rest. */
export function drawBag(world: World, bag: Giveaway, isMiss = false) {
  const present = viewersIn(world, requireRoom(world, bag.liveId))
  // A bag without a condition takes whoever is present at the draw, whether or not they were
  // entered before.
  const candidates = bag.condition === JOIN_CONDITION.NONE ? present : bag.entrants
  // The list is replaced, so an entrant who no longer qualifies is neither settled nor shown as
  // joined.
  bag.entrants = candidates.filter((uid) => qualifies(world, bag, uid))
  const lucky = isMiss ? [] : bag.entrants.filter((uid) => present.includes(uid))
  // With two lucky entrants, the audience fills the other three of the five places. With more than
  // five, those first in the list win.
  bag.winners = [...lucky, ...audience().map(({ uid }) => uid)].slice(0, totalQty)
  // Losers are settled too, with no prize, so that each entrant gets a result.
  for (const uid of bag.entrants) {
    settleDraw(world, bag, uid, bag.winners.includes(uid) ? bag.prize : undefined)
  }
  setBagState(world, bag, BAG_STATE.DRAWN)
}

progressed.on((world, room, uid) => {
  const { bag } = gamesIn(world, room.id)
  // A viewer makes progress many times but must be listed once, since each entry is settled
  // separately in the draw.
  if (bag?.state !== BAG_STATE.RUNNING || bag.entrants.includes(uid)) return
  if (!qualifies(world, bag, uid)) return
  bag.entrants.push(uid)
  pushEventTo(world, room, uid, 'lucky_bag', { isJoin: true })
})

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/live/lucky_bag/running'({
    world,
    account,
    fields,
  }: Call<{ liveId: string }>): Answer<typeof getLucklyBag> {
    const { bag } = gamesIn(world, fields.liveId)
    if (bag?.state !== BAG_STATE.RUNNING) return null
    return { ...summaryOf(bag), isJoin: bag.entrants.includes(account.uid) }
  },

  'POST /pym-live/api/auth/live/lucky_bag/detail'({
    world,
    account: { uid },
    fields,
  }: Call): Answer<typeof getLucklyBagDetail> {
    // Unlike the running bag above, this one is answered after the draw as well, which is when
    // `isWin` can become true.
    const bag = requireGame(world, 'bag', fields.luckyBagId)
    return {
      ...summaryOf(bag),
      ...joinTermsOf(world, bag, uid),
      ...showPrize(world, bag.prize),
      luckyBagType: bag.prize.type,
      giveQty: bag.prize.num,
      totalQty,
      joinNumber: audience().length + bag.entrants.length,
      qualification: 1,
      isJoin: bag.entrants.includes(uid),
      isWin: bag.winners.includes(uid),
    }
  },

  'POST /pym-live/api/auth/live/lucky_bag/involve/prize': ({
    world,
    fields,
  }: Call): Answer<typeof getLucklyWinList> =>
    requireGame(world, 'bag', fields.luckyBagId).winners.map((uid) => personOf(world, uid)),
}
