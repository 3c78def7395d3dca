/*
 * Serves the platform announcements, which are the same for everyone, and remembers who has read
 * each one. Opening the detail adds the user to `readers`; `digestAnnouncements` counts the
 * announcements without that user for the message centre. Loading the list marks nothing as read.
 */
import type { getPlatDetail, platformList } from '@/service/message'
import { day } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { picture } from '../../pictures.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { messageTime } from './message.ts'

/**
 * The order decides the age: the first is 1 day old, the others 7, 13 and 19 days. A new sample at
 * the top therefore moves all the others back.
 */
const samples = () => [
  [
    '假期发货与客服安排',
    `<p>假期期间仓库照常发货，<b>偏远地区</b>的包裹可能晚到 1&ndash;2 天。</p>
    <p>在线客服的服务时间为 9:00&ndash;21:00，其余时间请留言，我们会在次日回复。</p>`,
  ],
  [
    '会员礼遇：指定商品积分翻倍',
    `<p>购买标有&ldquo;双倍积分&rdquo;的商品，确认收货后可得两倍积分，积分可在下单时抵扣现金。</p>
    <img src="${picture('banner-member.webp')}" />`,
  ],
  [
    '上门取件服务已开通',
    '<p>退货和换货现在可以预约快递员上门，在售后详情里选择时间即可，无需自己填写单号。</p>',
  ],
  [
    '谨防冒充客服的诈骗',
    '<p>QOV 不会以退款、理赔为由索要验证码或支付密码，也不会请您向个人账户转账。</p>',
  ],
]

/** The newest first. */
const announcements = table('announcements', (world) =>
  samples().map(([title, content], index) => ({
    notice: {
      id: index + 1,
      title: title!,
      content: content!,
      createdAt: messageTime(now(world) - (1 + 6 * index) * day),
    },
    readers: [] as number[],
  })),
)

/**
 * `lastMessage` is the newest title, whether or not the user has read it.
 */
export const digestAnnouncements = (world: World, uid: number) => ({
  nums: announcements(world).filter(({ readers }) => !readers.includes(uid)).length,
  lastMessage: announcements(world)[0]?.notice.title,
})

export const endpoints: Endpoints = {
  'POST /pym-common/api/message/platform_list': ({
    world,
    fields,
  }: Call<Paging>): Answer<typeof platformList> =>
    pageOf(
      announcements(world).map(({ notice }) => notice),
      fields,
    ),

  'POST /pym-common/api/message/platform_list/id'({
    world,
    fields,
    visitor,
  }: Call): Answer<typeof getPlatDetail> {
    // An id that is missing or not a number finds nothing and is refused like a deleted one.
    const found = announcements(world).find(({ notice }) => notice.id === Number(fields.id))
    if (!found) throw new Refusal('公告不存在')
    // Visitors who aren't logged in can read without leaving a trace. The second check keeps each
    // user in the list once.
    if (visitor && !found.readers.includes(visitor.uid)) found.readers.push(visitor.uid)
    return found.notice
  },
}
