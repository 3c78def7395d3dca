/*
 * Works out which places each tier of prizes covers and flattens tiers into one list of prizes; an
 * activity without tiers is accepted by both functions.
 */
import type { CourtesyActivity, CourtesyAward } from './records'

/** Adds `topNumDesc` to the prizes of every tier. */
export function withPlaceRanges(activity: CourtesyActivity): CourtesyActivity {
  const rewardList = activity.rewardList?.map((tier, index, tiers) => {
    // A tier starts one place after the previous one ends, so the tiers must come in ascending
    // order. `Number` keeps the `+ 1` an addition: with text, "3" + 1 would give "31".
    const topNumDesc = index
      ? `${Number(tiers[index - 1]!.topNum) + 1}-${tier.topNum}`
      : `${tier.topNum}`
    return { ...tier, rewardContents: tier.rewardContents?.map((one) => ({ ...one, topNumDesc })) }
  })
  return { ...activity, rewardList }
}

export const tierPrizes = ({ rewardList }: CourtesyAward) =>
  (rewardList ?? []).flatMap((tier) => tier.rewardContents ?? [])
