/*
 * Compares the texts for the gaps above and below over one table of rankings.
 */
import { expect, test } from 'vitest'
import type { MyRanking } from '@/service/consume-rank'
import { gapAbove, gapBelow } from './gaps'

// 12.6 minutes round to 13, and a missing number becomes a dash. The first place has no gap above,
// even as the text '1', and '0' below counts as none.
test.each([
  [{ indexType: 2, overPreIndexValuePlain: '9.9元' }, '9.9元', '-'],
  [{ indexType: 3, ranking: 2, overNextWatchedDurationToMinutes: 12.6 }, '观看-分钟', '观看13分钟'],
  [{ indexType: 4, ranking: 2, overPreSharesCount: 3 }, '邀请3人', '-'],
  [{ indexType: 4, ranking: '1', overNextSharesCount: '0' }, '-', '-'],
  [{ indexType: 5, ranking: 1, overNextSharesCount: 2 }, '-', '观看-分钟\n或邀请2人'],
])('the gaps of %j', (fields, above, below) => {
  const mine = fields as MyRanking
  expect([gapAbove(mine), gapBelow(mine)]).toEqual([above, below])
})
