/*
 * Holds the sample campaigns as plain data that the check-in endpoints interpret. A missing field
 * lifts its limit: without `grades` or `uids` anyone may join, without `orders` or `browse` there
 * is no such condition, and without `form` a check-in needs no answers. The samples cover running,
 * upcoming and ended schedules.
 */
import type { CheckInActivity, ClockFormField } from '@/service/check-in'
import { POSTER_JUMP } from '@/service/check-in/codes'
import { GRADE } from '../account/accounts.ts'
import { ended, running, upcoming } from '../campaigns/schedule.ts'
import type { Scheduled } from '../campaigns/schedule.ts'
import { COUPONS } from '../coupons/catalogue.ts'
import type { Prize } from '../prizes/prize.ts'

export interface Campaign extends Scheduled {
  id: number
  title: string
  subTitle: string
  /** The daily window; the whole day when missing. */
  hours?: [opens: number, closes: number]
  /**
   * Checked separately from `uids`: a campaign with both would admit only members who meet both.
   */
  grades?: number[]
  uids?: number[]
  /** `taken` places belong to shoppers without an account here. */
  subscription?: { limit: number; taken: number }
  /** The days between the start and the first check-in, in which to meet the conditions. */
  leadDays?: number
  /**
   * The least number of paid orders since the campaign's start.
   */
  orders?: number
  /**
   * A visit of exactly `seconds` is long enough: with 5, a report of 4 is refused.
   */
  browse?: { page: NonNullable<CheckInActivity['conditionPage']>; seconds: number }
  /** The goods of the goods condition. */
  category?: string
  form?: ClockFormField[]
  /**
   * Any value but 0 turns the poster on; the value itself goes to the client.
   */
  posterJump?: number
  /** By the number of check-ins that wins them. */
  prizes?: Record<number, Prize>
}

/**
 * Text comes before the image because the sample notes store their values in that order.
 */
const diary = [
  { type: 'text', name: 'words', label: '今天的小事' },
  { type: 'image', name: 'photos', label: '拍一张照片' },
]

/**
 * Won at exactly the first and the seventh check-in, not at those between.
 */
const points = { 1: { type: 'points', num: 10 }, 7: { type: 'points', num: 100 } } as const

/**
 * Stored check-ins and reward ids refer to these ids. A reward's id is the campaign's id times 100
 * plus the count, so counts must stay below 100: the ninth check-in of campaign 1 has reward 109.
 */
export const CAMPAIGNS: Campaign[] = [
  {
    id: 1,
    title: '21天慢生活打卡',
    subTitle: '每天记录一件让你慢下来的小事',
    days: [-12, 35],
    form: diary,
    posterJump: POSTER_JUMP.CAMPAIGN,
    prizes: {
      1: { type: 'points', num: 20 },
      3: { type: 'avatarFrame', id: 1, name: '青色丝带头像框' },
      9: { type: 'lottery', id: 1 },
      12: { type: 'coupon', coupon: COUPONS.newcomer },
      14: { type: 'gift', skuId: 112701 },
      21: { type: 'gift', skuId: 140101 },
    },
  },
  {
    id: 2,
    title: '好物开箱打卡',
    subTitle: '买到喜欢的，拍给大家看',
    days: [0, 30],
    orders: 1,
    browse: {
      page: { key: 'product', value: { productId: 1001 }, _jumpTips: '商品详情：新月包' },
      seconds: 5,
    },
    category: '居家',
    form: [
      { type: 'text', name: 'words', label: '一句话点评' },
      { type: 'video', name: 'videos', label: '开箱视频' },
    ],
    prizes: points,
  },
  {
    id: 3,
    title: '每天八杯水',
    subTitle: '喝够了就来点一下',
    ...running,
    posterJump: POSTER_JUMP.HOME,
  },
  {
    id: 4,
    title: '早安打卡',
    subTitle: '九点前来说声早',
    ...running,
    hours: [6, 9],
    prizes: points,
  },
  {
    id: 5,
    title: '会员每日打卡',
    subTitle: '一键打卡领积分',
    ...running,
    grades: [GRADE.SVIP, GRADE.SHOPKEEPER],
    prizes: points,
  },
  { id: 6, title: '体验官日记', subTitle: '受邀体验官专属', ...running, uids: [6023], form: diary },
  {
    id: 7,
    title: '居家焕新打卡',
    subTitle: '先逛一逛，明天开始打卡',
    days: [0, 30],
    leadDays: 1,
    browse: { page: { key: 'nav', value: { id: 1 }, _jumpTips: '包袋专场' }, seconds: 15 },
    category: '居家',
    prizes: points,
  },
  {
    id: 8,
    title: '七日早起打卡',
    subTitle: '预约后才能参加',
    ...upcoming,
    subscription: { limit: 200, taken: 86 },
    prizes: points,
  },
  {
    id: 9,
    title: '手冲咖啡七日营',
    subTitle: '小班练习，名额有限',
    ...upcoming,
    subscription: { limit: 30, taken: 30 },
  },
  {
    id: 10,
    title: '读书打卡',
    subTitle: '每天十页，读完一本书',
    ...ended,
    form: diary,
    prizes: points,
  },
  {
    id: 11,
    title: '看直播打卡',
    subTitle: '去直播广场逛一逛',
    ...running,
    browse: { page: { key: 'liveList', value: {}, _jumpTips: '直播广场' }, seconds: 5 },
    prizes: points,
  },
]
