/*
 * Defines the ranking contests as plain data and registers the payout for when one ends. Each
 * entry says what is measured (`indexType`), which purchases count (`counts`) and which fixed
 * `rivals` the accounts compete with; standings.ts turns that into scores and places. Importing
 * this module is what registers the payout at its foot.
 */
import { INDEX_TYPE } from '@/service/campaign-codes'
import { inCategory } from '../campaigns/purchases.ts'
import { ended, running, upcoming } from '../campaigns/schedule.ts'
import { onCampaignEnd } from '../campaigns/settling.ts'
import { chances, coupon, gift, points } from '../prizes/samples.ts'
import { prizesAt, standingsOf } from './standings.ts'
import type { Contest } from './standings.ts'

export interface Sprint extends Contest {
  rules?: string
}

/**
 * The first tier whose `lastPlace` isn't below the ranking pays, so tiers must ascend and don't
 * add up. Place 2 fails 1, matches 3 and gets gift 130501 without the points; place 11 gets
 * nothing.
 */
const tiers = [
  { lastPlace: 1, prizes: [gift(110101), points(1000)] },
  { lastPlace: 3, prizes: [gift(130501)] },
  { lastPlace: 10, prizes: [coupon(2), chances(1), points(100)] },
]

const amountRules = '按活动期间的实付金额排名，退款不计入。奖品在活动结束后发放。'
/**
 * In cents, so the top rival spent 8620 yuan. Ten of the eleven have at least 26_900, and ties go
 * to the rival, so an account needs 26_901 to come tenth.
 */
const amounts = [
  862_000, 615_900, 488_800, 312_600, 268_000, 226_000, 171_000, 99_800, 52_800, 26_900, 5900,
]
const minutes = [486.2, 352.5, 240.8, 126.4, 75.1, 38.9, 12.6, 3.2, 0.4]

/** One a week, each for another category. They fill the list's second page. */
const comingWeeks = ['春季', '初夏']
  .flatMap((season) =>
    ['包袋', '鞋履', '美妆', '居家', '配饰'].map((category) => ({ season, category })),
  )
  .map(({ season, category }, week): Sprint => ({
    id: 11 + week,
    title: `${season}${category}冲榜`,
    days: [31 + week * 7, 38 + week * 7],
    indexType: INDEX_TYPE.AMOUNT,
    counts: inCategory(category),
    rivals: amounts,
    tiers,
    rules: amountRules,
  }))

export const sprints: Sprint[] = [
  {
    id: 1,
    title: '配饰消费冲榜',
    ...running,
    indexType: INDEX_TYPE.AMOUNT,
    counts: inCategory('配饰'),
    rivals: amounts,
    tiers,
    rules: amountRules,
  },
  {
    id: 2,
    title: '真丝发圈囤货榜',
    days: [-1, 1.25],
    indexType: INDEX_TYPE.PIECES,
    // Scored by pieces against rivals with 6 and 2: a lone account with three scrunchies comes
    // second, and with six it still does, because of the tie.
    counts: ({ picture }) => picture === 'scrunchies',
    rivals: [6, 2],
    tiers: [{ lastPlace: 3, prizes: [gift(112901)] }],
  },
  {
    id: 3,
    title: '全场下单冲榜',
    ...upcoming,
    indexType: INDEX_TYPE.ORDERS,
    rivals: [9, 7, 4, 2, 1],
    tiers,
    rules: '按活动期间付款的订单数排名，全场商品均可参与。',
  },
  {
    id: 4,
    title: '上期全场消费榜',
    ...ended,
    indexType: INDEX_TYPE.AMOUNT,
    rivals: amounts,
    tiers: [
      { lastPlace: 1, prizes: [gift(110101)] },
      { lastPlace: 3, prizes: [gift(140301)] },
      { lastPlace: 10, prizes: [points(100)] },
    ],
    rules: amountRules,
  },
  {
    id: 5,
    title: '直播陪伴榜',
    ...running,
    indexType: INDEX_TYPE.WATCHING,
    rivals: minutes,
    tiers,
    rules: '按活动期间观看直播的总时长排名。',
  },
  {
    id: 6,
    title: '直播邀请榜',
    ...running,
    indexType: INDEX_TYPE.INVITING,
    rivals: [26, 14, 9, 3, 1],
    tiers,
    rules: '按活动期间邀请进入直播间的人数排名。',
  },
  {
    id: 7,
    title: '直播人气榜',
    ...running,
    indexType: INDEX_TYPE.WATCHING_OR_INVITING,
    rivals: minutes,
    tiers,
    rules: '观看与邀请都计入排名，每邀请1人相当于观看10分钟。',
  },
  ...comingWeeks,
]

onCampaignEnd('sprint', sprints, (world, sprint, pay) => {
  for (const { uid, ranking } of standingsOf(world, sprint)) {
    // A standing without a `uid` isn't paid but keeps its place, so its prizes don't pass to the
    // accounts below.
    if (uid) for (const prize of prizesAt(sprint, ranking)) pay(uid, prize)
  }
})
