/*
 * Builds the messages that a world starts with: fixed notices for user 6022, plus one for each
 * sample order that was shipped and each request that has moved on. All times are relative to the
 * present of the world, so the samples do not age.
 */
import { MESSAGE_EVENT } from '@/service/message/codes'
import { day, hour } from '../../durations.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { sales } from '../aftersale/book.ts'
import { orders } from '../orders/book.ts'
import { saleNotice, shippingNotice } from './message.ts'
import type { Draft, Message } from './message.ts'

const PLAIN_TEXT = 5

const invitation = '花两分钟说说您的想法，完成可得50积分。'

/**
 * Ages are durations before the present. Messages count as read beyond 2.5 days, so the three-day
 * notice starts read and the others unread.
 */
const notices: [age: number, draft: Draft][] = [
  [
    5 * hour,
    {
      eventType: MESSAGE_EVENT.COUPON,
      title: '优惠券到账',
      content: '本月的会员优惠券已放入您的账户，请在有效期内使用。',
    },
  ],
  [
    day,
    {
      eventType: MESSAGE_EVENT.QUESTIONNAIRE,
      title: '问卷邀请',
      content: invitation,
      questionMsg: { qaId: 1, questionTitle: '新品体验调查', msg: invitation },
    },
  ],
  [
    2 * day,
    {
      eventType: MESSAGE_EVENT.COMMUNITY,
      title: '素材未通过审核',
      content: '您发布的素材未通过审核。',
      momentsMsg: { materialTitle: '通勤包的一周搭配', reason: '图片不够清晰，请更换后重新发布' },
    },
  ],
  [3 * day, { eventType: PLAIN_TEXT, title: '登录提醒', content: '您的账号在一台新设备上登录。' }],
]

export function sampleMessages(world: World): Message[] {
  const present = now(world)
  // Keeps only orders with a send time, on which the non-null assertion below relies.
  const shipped = orders(world).filter(({ sendTime }) => sendTime)
  // A trail of one entry has had no later step to report; the latest step stands first and gives
  // the message its time.
  const answered = sales(world).filter(({ trail }) => trail.length > 1)
  const messages = [
    ...notices.map(([age, draft]) => ({ ...draft, uid: 6022, time: present - age })),
    ...shipped.map((one) => ({ ...shippingNotice(world, one), uid: one.uid, time: one.sendTime! })),
    ...answered.map((one) => ({
      ...saleNotice(world, one),
      uid: one.uid,
      time: one.trail[0]!.time,
    })),
  ]
  // What has just happened writes its own message.
  return messages
    .filter(({ time }) => time < present - hour)
    .map((message) => ({ ...message, isRead: message.time < present - 2.5 * day }))
    .sort((one, other) => other.time - one.time)
}
