/*
 * Answers the lottery's grid, draw, winner list and record requests. A draw goes through
 * requireLottery, which refuses an unknown id, then makeDraw, which changes the tables, and
 * describeResult, which shapes the reply. The other endpoints here only read. Both record lists
 * share recordsWhere and differ in whether misses are kept.
 */
import type {
  beginAward,
  getAllRecord,
  getAwardBymy,
  getAwardList,
  showAwardedList,
} from '@/service/lottery'
import { LOTTERY_STATUS } from '@/service/lottery/codes'
import type { getLotteryList } from '@/service/user/user'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cursorPage } from '../../gateway/paging.ts'
import { accounts } from '../account/accounts.ts'
import { neighbour } from '../account/neighbours.ts'
import { awardOf, describeLottery, describeRecord, describeResult } from './describe.ts'
import { draws, makeDraw, MISS } from './draws.ts'
import type { Draw } from './draws.ts'
import { lotteries, requireLottery } from './lotteries.ts'
import type { LotteryCall } from './lotteries.ts'
import { statusOf } from './lottery.ts'

type RecordsCall = LotteryCall<{ pk?: string }>

function recordsWhere({ world, account, fields }: RecordsCall, matches: (draw: Draw) => boolean) {
  // The field may name several lotteries, joined by commas: "2,7" becomes [2, 7]. Unknown ids
  // match no draw, so they give an empty list and no refusal.
  const ids = String(fields.lotteryId).split(',').map(Number)
  const records = draws(world)
    .filter((draw) => draw.uid === account.uid && ids.includes(draw.lotteryId) && matches(draw))
    .map((draw) => describeRecord(world, draw))
  return cursorPage(records, fields.pk)
}

/**
 * Keeps the first character and a fixed two asterisks, so the name's length does not show; a
 * missing name gives just the asterisks.
 */
const masked = (name = '') => `${name.charAt(0)}**`

export const endpoints: Endpoints = {
  'GET /pym-moments/api/auth/lottery/in_progress': ({
    world,
    now,
  }: Call): Answer<typeof getLotteryList> =>
    lotteries(world)
      .filter((lottery) => statusOf(lottery, now) === LOTTERY_STATUS.RUNNING)
      .map(({ id, title }) => ({ id, title })),

  'POST /pym-moments/api/auth/lottery/getById': (call: LotteryCall): Answer<typeof getAwardList> =>
    describeLottery(call.world, requireLottery(call), call.account.uid),

  'POST /pym-moments/api/auth/lottery/start': (call: LotteryCall): Answer<typeof beginAward> =>
    describeResult(call.world, makeDraw(call.world, requireLottery(call), call.account.uid)),

  'POST /pym-moments/api/auth/lottery/award_list'(
    call: LotteryCall,
  ): Answer<typeof showAwardedList> {
    const { world, now } = call
    const { id, awards, startTime } = requireLottery(call)
    // Without this, the filler winners below would appear before the lottery opens.
    if (now < startTime) return []
    // At most two real wins, from any account, lead the list. draws is newest first, so slice
    // takes the latest, and leaving out MISS is what lets the assertion after awardOf hold.
    const users = draws(world)
      .filter(({ lotteryId, awardId }) => lotteryId === id && awardId !== MISS)
      .slice(0, 2)
      .map((draw) => ({
        userName: masked(accounts(world).find(({ uid }) => uid === draw.uid)?.userName),
        awardTitle: awardOf(world, draw)!.title,
      }))
    // One filler winner per award, so the list is not empty before anybody has won.
    const others = awards.map(({ title }, index) => ({
      userName: masked(neighbour(index).userName),
      awardTitle: title,
    }))
    return [...users, ...others]
  },

  'POST /pym-moments/api/auth/lottery/raffle_record': (
    call: RecordsCall,
  ): Answer<typeof getAllRecord> => recordsWhere(call, () => true),

  'POST /pym-moments/api/auth/lottery/my_award': (call: RecordsCall): Answer<typeof getAwardBymy> =>
    recordsWhere(call, ({ awardId }) => awardId !== MISS),
}
