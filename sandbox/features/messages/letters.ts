/*
 * Keeps the letters between partners and serves them to the user they are addressed to. One
 * endpoint tells whether the entry is shown and how many letters are unread, the other returns a
 * page of them. Fetching a page is what marks the letters as read.
 */
import type { letterList, showLetter } from '@/service/message'
import { day, hour } from '../../durations.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { now, table } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { messageTime } from './message.ts'

/**
 * Nothing sorts these later, so they must stand here by rising age.
 */
const samples: [from: number, age: number, text: string][] = [
  [6023, 3 * hour, '你上次问的松石绿补货啦，小号和中号都有。'],
  [6021, 3 * hour, '围巾收到了吗？第一次洗记得用冷水，平铺晾干就不会变形。'],
  [6024, 6 * day, '谢谢你推荐的杯子，每天早上都在用。'],
]

/** The newest first. */
const letters = table('partnerLetters', (world) =>
  samples.map(([from, age, messageContent]) => {
    // Each sender must be an existing account, otherwise building the table throws.
    const { userName, userPhoto } = accounts(world).find(({ uid }) => uid === from)!
    const sender = { fromUserId: from, fromUserName: userName, fromUserPhoto: userPhoto }
    const letter = { ...sender, messageContent, createTime: messageTime(now(world) - age) }
    // The receiver and the read mark stay outside `letter`, so they aren't sent to the client.
    return { uid: 6022, isRead: false, letter }
  }),
)

const ownLetters = ({ world, account }: Call<unknown>) =>
  letters(world).filter(({ uid }) => uid === account.uid)

export const endpoints: Endpoints = {
  'GET /pym-user/api/auth/one/click/contact/whether/show'(call: Call): Answer<typeof showLetter> {
    const own = ownLetters(call)
    // Letters that have been read still count for `isShow`, so the entry stays visible when
    // `unreadNum` falls to 0.
    return { isShow: own.length > 0, unreadNum: own.filter(({ isRead }) => !isRead).length }
  },

  'POST /pym-user/api/auth/one/click/contact/message/page'(
    call: Call<Paging>,
  ): Answer<typeof letterList> {
    const own = ownLetters(call)
    // Marks all of the user's letters, including those beyond the requested page.
    for (const one of own) one.isRead = true
    return pageOf(
      own.map(({ letter }) => letter),
      call.fields,
    )
  },
}
