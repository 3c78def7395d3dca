import { COMMUNITY_SHARE_ID, TASK_CYCLE, TASK_MATTER } from '@/service/task-codes'
import { COUPONS } from '../coupons/catalogue.ts'
import type { Prize } from '../prizes/prize.ts'

export interface Task {
  id: number
  name: string
  description?: string
  /** A `TASK_MATTER` and a `TASK_CYCLE`. */
  matter: number
  cycle?: number
  condition: number
  prize: Prize & { type: 'points' | 'gift' | 'coupon' }
  /** The first and last day, counted from the creation of the world. Long-term without. */
  days?: [start: number, end: number]
  /** The topic page to browse. */
  topic?: string
  shareId?: string
  /** Every task is on the points home; these are on the mine tab too. */
  isOnMineTab?: boolean
}

const { LOGIN, PAID_ORDER, NEW_MEMBER, FIRST_ORDER, BROWSE, SHARE } = TASK_MATTER
const { DAY, WEEK, MONTH } = TASK_CYCLE

const points = (num: number) => ({ type: 'points' as const, num })

const browsing = (id: number, name: string, topic: string): Task => ({
  id,
  name,
  topic,
  matter: BROWSE,
  cycle: DAY,
  condition: 1,
  prize: points(2),
})

export const TASKS: Task[] = [
  {
    ...browsing(1, '每日逛逛新品', 'beauty'),
    description: '每天浏览新品专题三次即可完成，积分将在完成后自动到账。',
    condition: 3,
    prize: points(10),
  },
  {
    id: 2,
    name: '本周下三单',
    description:
      '每周一至周日在商城支付满三笔订单即可完成任务，零元订单不计入次数。积分将在完成后自动发放到您的账户，每周限得一次，下周一重新计数。',
    matter: PAID_ORDER,
    cycle: WEEK,
    condition: 3,
    prize: points(150),
    days: [-20, 60],
    isOnMineTab: true,
  },
  {
    id: 3,
    name: '下月分享好物',
    description: '把专题分享给五位朋友。',
    matter: SHARE,
    condition: 5,
    prize: { type: 'coupon', coupon: COUPONS.forPoints },
    days: [10, 40],
    shareId: '7',
    isOnMineTab: true,
  },
  {
    id: 4,
    name: '常来看看',
    description: '一个月内登录五天',
    matter: LOGIN,
    cycle: MONTH,
    condition: 5,
    prize: points(20),
    isOnMineTab: true,
  },
  {
    id: 5,
    name: '把社区分享给朋友',
    description: '朋友打开你分享的社区页面，即计一次。',
    matter: SHARE,
    cycle: MONTH,
    condition: 5,
    prize: { type: 'coupon', coupon: COUPONS.signIn },
    shareId: COMMUNITY_SHARE_ID,
  },
  {
    id: 6,
    name: '邀请新朋友',
    description: '朋友填写你的优惠码，即计一次。',
    matter: NEW_MEMBER,
    condition: 20,
    prize: { type: 'gift', skuId: 141001 },
    days: [-20, 60],
    isOnMineTab: true,
  },
  { id: 7, name: '完成第一笔订单', matter: FIRST_ORDER, condition: 1, prize: points(100) },
  { id: 8, name: '分享会员礼遇', matter: SHARE, condition: 3, prize: points(30), shareId: '7' },
  browsing(9, '逛逛居家好物', 'home'),
  browsing(10, '看看出行装备', 'trip'),
  browsing(11, '了解会员礼遇', 'member'),
  {
    id: 12,
    name: '上月分享',
    description: '把任意专题分享给五位朋友。',
    matter: SHARE,
    condition: 5,
    prize: points(50),
    days: [-45, -15],
    shareId: '7',
    isOnMineTab: true,
  },
]
