/*
 * Turns campaign rounds and their prizes into the shapes that the service types describe. A
 * round's description combines its phase, times, goods and award, where the award is flat for one
 * tier and a list for several. The flat form is used again for order details, by a listener that
 * is registered on import.
 */
import { COURTESY_STATUS, FREEBIE_TYPE } from '@/service/campaign-codes'
import type { CourtesyActivity, CourtesyAward } from '@/service/courtesy'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { goodsOf } from '../campaigns/purchases.ts'
import { phaseOf, requireCampaign, timeTexts } from '../campaigns/schedule.ts'
import { orderDetailed } from '../orders/order-events.ts'
import { describePrize } from '../prizes/prize.ts'
import type { Prize } from '../prizes/prize.ts'
import { rounds } from './rounds.ts'
import type { Round } from './rounds.ts'
import { entriesOf, placesOf } from './winners.ts'

/**
 * A prize type that is missing here counts as a gift in `singleAward`.
 */
const types: Record<string, number> = { points: FREEBIE_TYPE.POINTS, coupon: FREEBIE_TYPE.COUPON }

/** The name of points holds their number already. */
export const describeGift = (world: World, prize: Prize) => ({
  ...describePrize(world, prize),
  ...(prize.type === 'points' && { num: 1 }),
})

function singleAward(world: World, prize: Prize): CourtesyAward {
  const { desc, img, num } = describeGift(world, prize)
  return {
    freebieType: types[prize.type] ?? FREEBIE_TYPE.GIFT,
    awardTitle: desc,
    awardImage: img,
    awardNum: num,
  }
}

export function awardOf(world: World, { tiers }: Round): CourtesyAward {
  // One tier has one prize, so the first is all there is. Several tiers become a list: with last
  // places 3 and 10, `topNum` is 3 for the first entry and 10 for the second.
  if (tiers.length === 1) return singleAward(world, tiers[0]!.prizes[0]!)
  const rewardList = tiers.map(({ lastPlace, prizes }) => ({
    topNum: lastPlace,
    rewardContents: prizes.map((prize) => describeGift(world, prize)),
  }))
  return { freebieType: FREEBIE_TYPE.TIERED, rewardList }
}

export const describeRound = (world: World, round: Round): CourtesyActivity => ({
  id: round.id,
  title: round.title,
  status: COURTESY_STATUS[phaseOf(world, round)],
  ...timeTexts(world, round),
  ...awardOf(world, round),
  joinNum: placesOf(round),
  joinType: round.joinType,
  productList: goodsOf(world, round).map(({ title, picture: name, skuList }) => ({
    productImg: picture(`goods/${name}.webp`),
    productTitle: title,
    productSku: skuList.length > 1 ? '全部规格' : skuList[0]!.propertiesName,
  })),
  description:
    '<p>1. 名次按付款时间先后排列，退款的订单不计入。</p><p>2. 活动结束后公示结果，并发放赠品。</p>',
})

/** A won round shows its first prize on the order; the result page has them all. */
orderDetailed.on((world, order, answer) => {
  answer.freebieList = order.offers?.freebies?.map(({ id, title, isWon }) => {
    // The order keeps only the round's id, title and outcome, so the prizes are looked up in the
    // round itself.
    const round = requireCampaign(rounds, id)
    // The default covers both an order that isn't among the round's entries and an entry without
    // prizes: each yields an empty list, and the first prize of the top tier stands in. It reaches
    // the page only if `isWon` is set.
    const [prize = round.tiers[0]!.prizes[0]!] =
      entriesOf(world, round).find((entry) => entry.order === order)?.prizes ?? []
    const award = isWon ? singleAward(world, prize) : { freebieType: 0 }
    return {
      freebieId: id,
      title,
      ...award,
      unReceiveGiftNum: Number(award.freebieType === FREEBIE_TYPE.GIFT),
    }
  })
})
