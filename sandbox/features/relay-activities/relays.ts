/*
 * Holds the relays, campaigns in which buyers of certain goods perform an action and everybody's
 * actions together reach steps with prizes. taking-part.ts adds the accounts' actions to
 * `otherActions` and pays the steps at the end, while relay-page.ts shows the rest. A relay's `id`
 * also keys the stored actions, so it must be unique and stay the same.
 */
import { inCategory } from '../campaigns/purchases.ts'
import type { PurchaseCampaign } from '../campaigns/purchases.ts'
import { ended, running, upcoming } from '../campaigns/schedule.ts'
import type { Prize } from '../prizes/prize.ts'
import { certificate, chances, coupon, frame, gift, points } from '../prizes/samples.ts'

export interface Relay extends PurchaseCampaign {
  /** The actions of the shoppers without an account. */
  otherActions: number
  /**
   * Must ascend by `total`: with `upgrades`, the last step reached is taken as the highest.
   */
  steps: { total: number; prize: Prize }[]
  /** Only the highest step that is reached pays. */
  upgrades?: boolean
  /**
   * `topicClap` is a verb and `topicName` its object; messages join them, as in “您已点亮过灯笼”.
   */
  topic: { topicClap: string; topicName: string; topicColor?: string }
  /** The files of its own pictures. */
  animation?: string
  background?: string
}

const firecrackers = { topicClap: '燃放', topicName: '爆竹' }

/**
 * Shared by two relays that pay differently. Relay 1 with one buyer has 10,000 actions and pays
 * the first three steps; relay 2 with one buyer has 8643 and pays only the second.
 */
const steps = [
  { total: 5000, prize: points(50) },
  { total: 8000, prize: chances(1) },
  { total: 10_000, prize: gift(132401, 2) },
  { total: 20_000, prize: coupon() },
]

export const relays: Relay[] = [
  {
    id: 1,
    title: '全民燃爆竹，一起赢好礼',
    ...running,
    counts: ({ category, picture }) =>
      category === '居家' && !['cup-teal', 'tumbler'].includes(picture),
    otherActions: 9999,
    steps,
    topic: firecrackers,
    animation: 'things/ribbon-confetti.webp',
  },
  {
    id: 2,
    title: '点亮灯笼，奖励步步升级',
    ...running,
    counts: inCategory('鞋履'),
    otherActions: 8642,
    steps,
    upgrades: true,
    topic: { topicClap: '点亮', topicName: '灯笼', topicColor: '#a6520f' },
    background: 'campaign/relay-ground.webp',
  },
  {
    id: 3,
    title: '下期全民接龙',
    ...upcoming,
    counts: inCategory('包袋'),
    otherActions: 0,
    steps: [{ total: 2, prize: points(88) }],
    topic: firecrackers,
  },
  {
    id: 4,
    title: '上期全民接龙',
    ...ended,
    counts: inCategory('配饰'),
    otherActions: 12_860,
    steps: [
      { total: 5000, prize: points(50) },
      { total: 8000, prize: frame(3, '新春头像框') },
      { total: 10_000, prize: certificate(3, '全民接龙纪念证书') },
      { total: 20_000, prize: coupon() },
    ],
    topic: firecrackers,
  },
]
