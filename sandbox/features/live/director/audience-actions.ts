/*
 * Lets made-up viewers act in a room, for the panel and the script. Comments, stickers and viewer
 * events go out under the next speaker of the audience, while orders, likes and repeated comments
 * are pushed as system events. Comments are not recorded here: a caller that wants them kept hands
 * the result of `say` to recordComment.
 */
import { picture } from '../../../pictures.ts'
import type { World } from '../../../world.ts'
import { audience } from '../audience.ts'
import { pushEvent, sendCustom, sendText } from '../chat/push.ts'
import type { Room } from '../room.ts'
import { statsOf } from '../views.ts'

let turn = 0

/** The members of the audience take turns. */
export function nextSpeaker() {
  const members = audience()
  // The counter is shared by all rooms and never reset; with three members, turns 0 to 3 pick 0,
  // 1, 2 and 0 again.
  const { uid, nick, avatar } = members[turn++ % members.length]!
  return { userID: String(uid), nick, avatar }
}

export function say(world: World, room: Room, text: string, type = 'text') {
  const data = JSON.stringify({ type, client: 'user', liveId: room.id })
  return sendText(world, room, nextSpeaker(), text, data)
}

export const sendSticker = (world: World, room: Room, name: string) =>
  say(world, room, picture(`live/sticker-${name}.svg`), 'img')

/**
 * The goods numbers in these texts are fixed and do not follow the room's list.
 */
const eventTexts = {
  join_room: '进入了直播间',
  join_share_room: '通过分享进入直播间',
  follow_anchor: '关注了主播',
  share_room: '分享了直播间',
  open_goods_detail: '正在购买1号商品',
  want_see_goods: '求讲解2号商品',
  buy_goods: '下单了1号商品',
}

export type AudienceEvent = keyof typeof eventTexts

export const audienceEvents = Object.entries(eventTexts)

export function act(world: World, room: Room, event: AudienceEvent) {
  const speaker = nextSpeaker()
  const { userID: userId, nick: userName, avatar: userAvatar } = speaker
  const fields = { userId, userName, userAvatar, text: eventTexts[event] }
  // Only the back end may announce an order.
  if (event === 'buy_goods') return pushEvent(world, room, event, fields)
  sendCustom(
    world,
    room,
    speaker,
    JSON.stringify({ ...fields, client: 'user', event, liveId: room.id }),
  )
}

export function addLikes(world: World, room: Room, count: number) {
  // Raised before statsOf reads the room, so that the push is built from the new count.
  room.likeCount += count
  pushEvent(world, room, 'data_changes', statsOf(world, room))
}

export const repeatComment = (world: World, room: Room, msg: string) =>
  pushEvent(world, room, 'hot_comments', { items: [{ msg, originCount: 12, count: 40 }] })
