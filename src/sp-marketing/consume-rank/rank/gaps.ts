/*
 * Words the distance between the user and the neighbouring places. Live rankings have it put
 * together by `liveGap` from minutes and invitations; the others bring a finished text.
 */
import { countsInviting, countsWatching, isLiveIndex } from '@/service/campaign-codes'
import type { MyRanking } from '@/service/consume-rank'

/**
 * An index that counts both gives two lines joined by 或; a part that does not count is false and
 * drops out.
 */
function liveGap(indexType?: number, minutes?: number, invitations?: number) {
  const watch =
    countsWatching(indexType) && `观看${Number(minutes) ? Math.round(minutes!) : '-'}分钟`
  const invite = countsInviting(indexType) && `邀请${Number(invitations) || '-'}人`
  return [watch, invite].filter(Boolean).join('\n或')
}

/** What the user needs to pass the place above. */
export function gapAbove(mine: MyRanking) {
  if (!isLiveIndex(mine.indexType)) return mine.overPreIndexValuePlain || '-'
  if (Number(mine.ranking) === 1) return '-'
  return liveGap(mine.indexType, mine.overPreWatchedDurationToMinutes, mine.overPreSharesCount)
}

/** What the place below needs to pass the user. */
export function gapBelow(mine: MyRanking) {
  if (!isLiveIndex(mine.indexType)) return mine.overNextIndexValuePlain || '-'
  const { overNextWatchedDurationToMinutes: minutes, overNextSharesCount: invitations } = mine
  // With neither number there is a bare dash instead of a text such as 观看-分钟.
  return Number(minutes) || Number(invitations)
    ? liveGap(mine.indexType, minutes, invitations)
    : '-'
}
