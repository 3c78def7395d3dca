/*
 * Answers the message centre's requests: the overview of all channels, the paged list of one type
 * and marking a type as read. The messages come from `book.ts` and the announcements from their
 * own module, while the `im` entry is a constant. Listing messages leaves them unread; only
 * `read_all` changes them.
 */
import type {
  getCostomterCheckDietician,
  getList,
  MessageType,
  msgList,
  readAll,
} from '@/service/message'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { GRADE } from '../account/accounts.ts'
import { digestAnnouncements } from './announcements.ts'
import { messagesOf } from './book.ts'
import { messageTime } from './message.ts'
import type { Message } from './message.ts'

/**
 * Relies on the newest message being first. Without messages, the count is 0 and `lastMessage` is
 * undefined.
 */
const digest = (messages: Message[]) => ({
  nums: messages.filter(({ isRead }) => !isRead).length,
  lastMessage: messages[0]?.content,
})

/**
 * Drops `uid` from the answer and turns the flag into 1 or 0. A message that was never marked has
 * no `isRead` and becomes 0.
 */
const describe = ({ uid: _, time, isRead, ...message }: Message) => ({
  ...message,
  createdAt: messageTime(time),
  isRead: isRead ? 1 : 0,
})

export const endpoints: Endpoints = {
  'POST /pym-common/api/auth/message/center': ({
    world,
    account: { uid },
  }: Call): Answer<typeof getList> => ({
    im: { nums: 0, lastMessage: '您好，请问有什么可以帮您？' },
    system: digest(messagesOf(world, uid, 'system')),
    aftersales: digest(messagesOf(world, uid, 'aftersales')),
    platform: digestAnnouncements(world, uid),
  }),

  'POST /pym-common/api/auth/message/list': ({
    world,
    account,
    fields,
  }: Call<Paging & { type: MessageType }>): Answer<typeof msgList> =>
    pageOf(messagesOf(world, account.uid, fields.type).map(describe), fields),

  'POST /pym-common/api/auth/message/read_all'({
    world,
    account,
    fields,
  }: Call<{ type: MessageType }>): Answer<typeof readAll> {
    // `messagesOf` returns a new array, but its messages are the objects of the table, so the mark
    // lasts.
    for (const message of messagesOf(world, account.uid, fields.type)) message.isRead = true
  },

  'POST /pym-order-after-sales/api/auth/costomter/check_dietician': ({
    account,
  }: Call): Answer<typeof getCostomterCheckDietician> =>
    account.grade >= GRADE.SVIP ? { showDietician: true, groupId: 1, id: 301 } : {},
}
