/*
 * Answers the app's calls for the sprint rankings: lists, details, goods, the ranking itself and
 * the user's own place. Rankings come in two kinds, by purchases and by live activity, and the
 * kind decides the cover picture, the list a ranking appears in and the shape of the user's gaps.
 * Places, gaps and prizes come from standings.ts, and one function describes a ranking for both
 * the lists and the detail page. The calls here only read the campaigns and standings.
 */
import { CAMPAIGN_STATUS, indexUnit, isLiveIndex, RANK_KIND } from '@/service/campaign-codes'
import type {
  ConsumeRank,
  getConsumList,
  getMyRanking,
  getRankGoodsList,
  RankListQuery,
  requestDetail,
  requestRankingList,
  requestRankList,
} from '@/service/consume-rank'
import { GOODS_SCOPE } from '@/service/offer-codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { countsGoods, goodsOf } from '../campaigns/purchases.ts'
import { phaseOf, requireCampaign, timeTexts } from '../campaigns/schedule.ts'
import { mixGoods } from '../catalogue/mix.ts'
import { findProduct } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'
import { describePrize } from '../prizes/prize.ts'
import type { Prize } from '../prizes/prize.ts'
import { sprints } from './sprints.ts'
import type { Sprint } from './sprints.ts'
import {
  invitationWorth,
  liveTotals,
  placeOf,
  plainScore,
  prizesAt,
  standingsOf,
} from './standings.ts'

type SprintCall = Call<Paging & { consumGiveId: string }>

const sprintOf = ({ fields }: SprintCall) => requireCampaign(sprints, fields.consumGiveId)

/**
 * The two kinds have separate lists in the app, and activityType picks one of them.
 */
const kindOf = ({ indexType }: Sprint) =>
  isLiveIndex(indexType) ? RANK_KIND.LIVE : RANK_KIND.CONSUMPTION

/** The app writes the number of points before their name itself. */
function rewardText(world: World, prizes: Prize[]) {
  // Unlike the purchase rewards, a place here can bring several prizes, so the text holds a list.
  // For points only the name is left in desc, or the number would appear twice.
  const rewards = prizes.map((prize) => ({
    ...describePrize(world, prize),
    ...(prize.type === 'points' && { desc: '积分' }),
  }))
  // A place without prizes gives an empty text, not an empty list written as JSON.
  return rewards.length ? JSON.stringify(rewards) : ''
}

function describe(world: World, sprint: Sprint): ConsumeRank {
  const { id, title, indexType, counts, rules, tiers } = sprint
  // One picture serves as both the cover and the shared image.
  const imageUrl = picture(`campaign/cover-${isLiveIndex(indexType) ? 'live-' : ''}ranking.webp`)
  // A sprint without a counts function takes the whole shop. The ids of the tiers are just their
  // positions from 1. Without rules, content has no empty paragraph.
  return {
    id,
    title,
    imageUrl,
    shareImg: imageUrl,
    status: CAMPAIGN_STATUS[phaseOf(world, sprint)],
    ...timeTexts(world, sprint),
    indexType,
    enrollType: counts ? GOODS_SCOPE.LISTED : GOODS_SCOPE.WHOLE_SHOP,
    content: rules && `<p>${rules}</p>`,
    rankStepRewards: tiers.map(({ lastPlace, prizes }, index) => ({
      id: index + 1,
      reachCondition: lastPlace,
      rewardContent: rewardText(world, prizes),
    })),
  }
}

export const endpoints: Endpoints = {
  'POST /pym-activity/api/consum_full_give/getbyid': (
    call: SprintCall,
  ): Answer<typeof requestDetail> => describe(call.world, sprintOf(call)),

  /** For one goods, only the rankings that a purchase would climb now. */
  'POST /pym-activity/api/transform/consum_full_give/list'({
    world,
    fields,
  }: Call<RankListQuery>): Answer<typeof requestRankList> {
    // Without a goodsId this finds nothing useful, which does no harm: the product is only looked
    // at when a goodsId was sent.
    const product = findProduct(world, Number(fields.goodsId))
    // Filters before paging, so that a page isn't left short by rankings dropped afterwards.
    // Without a goodsId, upcoming rankings are listed along with the running ones; with an unknown
    // goods the list is empty.
    const offered = sprints.filter((sprint) => {
      const phase = phaseOf(world, sprint)
      // activityType may arrive as text, so it is made a number before the strict comparison.
      if (kindOf(sprint) !== Number(fields.activityType)) return false
      return fields.goodsId
        ? phase === 'RUNNING' && product && countsGoods(sprint, product)
        : phase !== 'ENDED'
    })
    return pageOf(offered, fields).list.map((sprint) => describe(world, sprint))
  },

  'POST /pym-activity/api/transform/consum_full_give/histroy_list': ({
    world,
  }: Call): Answer<typeof getConsumList> => sprints.map((sprint) => describe(world, sprint)),

  'POST /pym-activity/api/consum_full_give/goods_list': (
    call: SprintCall,
  ): Answer<typeof getRankGoodsList> =>
    pageOf(mixGoods(goodsOf(call.world, sprintOf(call))), call.fields).list.map((product) =>
      goodsRow(product, call.now),
    ),

  'POST /pym-activity/api/auth/consum_full_give/get/ranking_list'(
    call: SprintCall,
  ): Answer<typeof requestRankingList> {
    const sprint = sprintOf(call)
    // The place doubles as the id of the row. The prizes are looked up for each place, including
    // those of the rivals.
    return standingsOf(call.world, sprint).map(({ ranking, userName, userPhoto }) => ({
      id: ranking,
      ranking,
      userName,
      userPhoto,
      rewardContent: rewardText(call.world, prizesAt(sprint, ranking)),
    }))
  },

  'POST /pym-activity/api/auth/consum_full_give/get/my_ranking'(
    call: SprintCall,
  ): Answer<typeof getMyRanking> {
    const sprint = sprintOf(call)
    const { indexType } = sprint
    const { uid, userName, userPhoto } = call.account
    // The gaps are in the ranking's own score: pieces, cents or the like for purchases, and the
    // live score otherwise.
    const { ranking, gapAbove, gapBelow } = placeOf(call.world, sprint, uid)
    const mine = { ranking, userName, userPhoto, indexType }
    // The app reads other fields for each kind: finished texts for purchases, bare numbers for
    // live activity.
    if (!isLiveIndex(indexType)) {
      // A missing gap and a gap of 0 both give an empty text, so no "0" with a unit is shown. A
      // gap of one piece gives 1件.
      const text = (gap?: number) => (gap ? plainScore(sprint, gap) + indexUnit(indexType) : '')
      return {
        ...mine,
        overPreIndexValuePlain: text(gapAbove),
        overNextIndexValuePlain: text(gapBelow),
      }
    }
    // The user's own totals are asked for separately, because a place holds just the combined
    // score and not how much of it came from watching or inviting.
    const { minutes, invitations } = liveTotals(call.world, sprint, uid)
    // Rounds up, since part of an invitation can't close a gap: if one were worth 10, a gap of 25
    // would take 3. A missing gap stays missing, and 0 stays 0.
    const inInvitations = (gap?: number) => gap && Math.ceil(gap / invitationWorth(sprint))
    // Each gap is sent twice, as it stands for the minutes and converted for the invitations. They
    // are two ways to close the same gap, not two parts of it.
    return {
      ...mine,
      overPreWatchedDurationToMinutes: gapAbove,
      overNextWatchedDurationToMinutes: gapBelow,
      overPreSharesCount: inInvitations(gapAbove),
      overNextSharesCount: inInvitations(gapBelow),
      totalWatchedDurationToMinutes: minutes,
      totalSharesCount: invitations,
    }
  },
}
