/*
 * Lists a room's viewers, latest comments and reports, and lets the director mute, block, pin and
 * revoke. `show` puts the uid or the comment's sequence into its buttons, and the calls look the
 * target up again from those fields. Muting and blocking are kept as uid lists on the room, which
 * `room-info.ts` consults when a viewer asks for streams or user info; notices tell the viewer who
 * is concerned.
 */
import { GROUP_NOTICE } from '@/service/live/codes'
import { html } from '../../../html.ts'
import type { Section } from '../../../panel/feature.ts'
import { showList } from '../../../panel/list.ts'
import { muteSeconds, pushEvent, pushNotice, revoke } from '../chat/push.ts'
import { disconnect, membersOf } from '../chat/sessions.ts'
import { reports } from '../reports.ts'
import { groupOf } from '../room.ts'
import { action, directedRoom, roomCalls } from './controls.ts'

const shownComments = 5

/**
 * Returns a new list without the uid if it was there, or with it at the end if not. Callers have
 * to assign the result.
 */
const toggled = (uids: number[], uid: number) =>
  uids.includes(uid) ? uids.filter((other) => other !== uid) : [...uids, uid]

export const viewersSection: Section = {
  title: '导播台：观众',

  show(world) {
    const room = directedRoom(world)
    const present = membersOf(world, groupOf(room))
    // The set joins the connected with the muted and blocked, so someone who has left can still be
    // unmuted or unblocked, and no one is listed twice. Session ids are text and the room's lists
    // hold numbers, hence the conversion.
    const uids = new Set([
      ...present.map(({ userID }) => Number(userID)),
      ...room.muted,
      ...room.blocked,
    ])
    const viewers = [...uids].map(
      (uid) =>
        html`<li>
          ${uid} ${present.find(({ userID }) => Number(userID) === uid)?.nick}
          ${action(room.muted.includes(uid) ? '解除禁言' : '禁言', 'live-mute', { uid })}
          ${action(room.blocked.includes(uid) ? '解除拉黑' : '拉黑', 'live-block', { uid })}
        </li>`,
    )
    // Takes the last five in their stored order, so the newest comes last.
    const comments = room.comments
      .slice(-shownComments)
      .map(
        ({ nick, text, sequence }) =>
          html`<li>
            ${nick}：${text} ${action('上屏', 'live-pin', { sequence })}
            ${action('撤回', 'live-revoke', { sequence })}
          </li>`,
      )
    // Reports of all rooms share one table, so they are narrowed to this room.
    const complaints = reports(world)
      .filter(({ liveId }) => liveId === room.id)
      .map(({ uid, content }) => html`<li>${uid} 举报：${content}</li>`)
    return html`${showList(viewers, '进入直播间的账号会出现在这里。')}
    ${showList([...comments, ...complaints], '最新的评论和举报会出现在这里。')}`
  },

  calls: roomCalls({
    'live-mute'(world, room, fields) {
      const uid = Number(fields.uid)
      room.muted = toggled(room.muted, uid)
      // Read after the toggle: a uid now in the list gets the full mute time, one just removed
      // gets 0 in the same kind of notice.
      const muteTime = room.muted.includes(uid) ? muteSeconds : 0
      pushNotice(world, room, { operationType: GROUP_NOTICE.MUTED, muteTime }, uid)
    },

    'live-block'(world, room, fields) {
      const uid = Number(fields.uid)
      room.blocked = toggled(room.blocked, uid)
      // Unblocking stops here, with no notice and no one to disconnect.
      if (!room.blocked.includes(uid)) return
      pushNotice(world, room, { operationType: GROUP_NOTICE.BLOCKED }, uid)
      // Comes after the notice, which would otherwise be sent to a viewer already cut off. The ids
      // are compared as text here, not as numbers.
      disconnect(membersOf(world, groupOf(room)).filter(({ userID }) => userID === fields.uid))
    },

    'live-pin'(world, room, fields) {
      // The sequence arrives as form text and is converted to match the stored number. If the
      // comment is no longer in the list, nothing is pushed.
      const comment = room.comments.find(({ sequence }) => sequence === Number(fields.sequence))
      if (!comment) return
      const { avatar, nick: nickName, text: commentContent } = comment
      pushEvent(world, room, 'comment_on_screen', {
        avatar,
        nickName,
        commentContent,
        timeOnScreen: 10,
      })
    },

    'live-revoke': (world, room, { sequence }) => revoke(world, room, Number(sequence)),
  }),
}
