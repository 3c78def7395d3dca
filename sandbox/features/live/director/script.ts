/*
 * Plays a fixed round of audience actions in room 9001, one step per interval. A join starts the
 * timer, which ends at the first tick that finds the room empty; the next join begins again at the
 * first step.
 */
import { LIVE_STATUS } from '@/service/live/codes'
import type { World } from '../../../world.ts'
import { joined } from '../book.ts'
import { membersOf } from '../chat/sessions.ts'
import { groupOf } from '../room.ts'
import type { Room } from '../room.ts'
import { act, addLikes, repeatComment, say, sendSticker } from './audience-actions.ts'
import { director } from './controls.ts'

const scriptedRoom = 9001
const stepInterval = 1800

/** A text is a comment. */
const steps: (string | ((world: World, room: Room) => unknown))[] = [
  '来啦，今天试哪几支',
  '黄皮涂这支显白吗',
  (world, room) => act(world, room, 'join_room'),
  (world, room) => sendSticker(world, room, 'want'),
  (world, room) => act(world, room, 'open_goods_detail'),
  '上次买的那支已经空管了',
  (world, room) => addLikes(world, room, 36),
  (world, room) => act(world, room, 'follow_anchor'),
  '会不会拔干呀，我唇纹比较深',
  (world, room) => act(world, room, 'want_see_goods'),
  (world, room) => repeatComment(world, room, '显白'),
  '薄涂一层通勤正合适',
  (world, room) => act(world, room, 'buy_goods'),
  (world, room) => sendSticker(world, room, 'pretty'),
  '送妈妈选哪个色号',
  (world, room) => act(world, room, 'share_room'),
  (world, room) => addLikes(world, room, 58),
  '能在自然光下看看吗',
]

/**
 * Holds room objects, not ids, because each world can have its own room 9001.
 */
const running = new WeakSet<Room>()

/** The script loops for as long as somebody is in the room. */
joined.on((world, room) => {
  // Further joins find the room in `running`; a second timer would double the pace.
  if (room.id !== scriptedRoom || running.has(room)) return
  running.add(room)
  let position = 0
  const timer = setInterval(() => {
    // Checked only on a tick, so a viewer who reconnects within 1.8 seconds may find the script
    // still going.
    if (!membersOf(world, groupOf(room)).length) {
      running.delete(room)
      return clearInterval(timer)
    }
    // Skips the tick without moving `position`, so the script later resumes at the step it had
    // reached.
    if (!director(world).isScriptOn || room.status !== LIVE_STATUS.LIVING || room.isMuteAll) return
    const step = steps[position++ % steps.length]!
    if (typeof step === 'string') say(world, room, step)
    else step(world, room)
  }, stepInterval).unref()
})
