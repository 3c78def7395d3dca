/*
 * Turns the awards of a courtesy campaign into rows to display. `singleAward` serves campaigns
 * without tiers and `tierAwards` those with them, while `wonAwards` tells the two apart itself for
 * a winner. An undefined `count` means that no number belongs beside the name.
 */
import type { Thing } from '@/components/campaign/things'
import { FREEBIE_TYPE } from '@/service/campaign-codes'
import type { CourtesyAward, CourtesyUserAward } from '@/service/courtesy'
import { tierPrizes } from '@/service/courtesy'

export interface AwardRow {
  src?: string
  thing?: Thing
  name?: string
  places?: string
  count?: number
}

const { TIERED, POINTS, COUPON, GIFT, OTHER_GIFT } = FREEBIE_TYPE

const things: Record<number, Thing> = { [POINTS]: 'coins', [COUPON]: 'ticket' }
const countedTypes: number[] = [COUPON, GIFT, OTHER_GIFT]

/** The one award of a campaign without tiers. The name of points already holds their number. */
export function singleAward({
  freebieType = -1,
  awardImage,
  awardTitle,
  awardNum,
}: CourtesyAward): AwardRow {
  // The default type -1 has no entry in `things`, so an award without a type shows its image.
  const thing = things[freebieType]
  const count = freebieType === POINTS ? undefined : (awardNum ?? 0)
  return { ...(thing ? { thing } : { src: awardImage }), name: awardTitle, count }
}

export const tierAwards = (campaign: CourtesyAward): AwardRow[] =>
  tierPrizes(campaign).map(({ img, desc, num, topNumDesc }) => ({
    src: img,
    name: desc,
    places: `前${topNumDesc ?? '--'}`,
    count: campaign.freebieType === POINTS ? undefined : (num ?? 1),
  }))

/** What a winner gets. Without the winner's own tier prizes, those of all tiers are shown. */
export function wonAwards(award: CourtesyUserAward): AwardRow[] {
  // The winner's own prizes carry their number as `rewardQuantity`; as `num` it reads like that of
  // the campaign's tiers. An empty list falls back just as a missing one does.
  const prizes = award.freebieStepAwardList?.length
    ? award.freebieStepAwardList.map((prize) => ({ ...prize, num: prize.rewardQuantity }))
    : tierPrizes(award)
  if (award.freebieType === TIERED && prizes.length) {
    return prizes.map(({ img, desc, num }) => ({ src: img, name: desc, count: num ?? 1 }))
  }
  // A tiered award without prizes arrives here too and gets no number, as its type is not among
  // the counted ones.
  const count = countedTypes.includes(award.freebieType!) ? (award.awardNum ?? 1) : undefined
  // This count replaces that of `singleAward`, so a won coupon without a number reads 1 and not 0.
  return [{ ...singleAward(award), count }]
}
