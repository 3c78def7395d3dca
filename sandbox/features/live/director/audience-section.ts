/*
 * Builds the panel section that plays the other viewers of a room. The forms in `show` name their
 * calls by the keys under `calls`, and roomCalls finds the room before a handler runs. Of these
 * handlers only `live-say` records its comment; the others just push.
 */
import { html } from '../../../html.ts'
import type { Section } from '../../../panel/feature.ts'
import type { World } from '../../../world.ts'
import { recordComment, sendCustom } from '../chat/push.ts'
import type { Room } from '../room.ts'
import {
  act,
  addLikes,
  audienceEvents,
  nextSpeaker,
  repeatComment,
  say,
  sendSticker,
} from './audience-actions.ts'
import type { AudienceEvent } from './audience-actions.ts'
import { action, roomCalls, textAction } from './controls.ts'

/**
 * Milliseconds between ticks and also per comment, so 1000 comments take about ten seconds.
 */
const floodInterval = 10

/** A hundred comments a second. They are not kept. */
function flood(world: World, room: Room, count: number) {
  const start = Date.now()
  let sent = 0
  const timer = setInterval(() => {
    // Goes by elapsed time, not by ticks, so a late timer catches up: after 55 ms with 2 sent,
    // `due` is 5.5 and the loop sends numbers 3 to 6.
    const due = Math.min(count, (Date.now() - start) / floodInterval)
    while (sent < due) say(world, room, `第${++sent}条评论`)
    // The negated form also stops the timer when `count` is NaN, since comparisons with NaN are
    // false.
    if (!(sent < count)) clearInterval(timer)
  }, floodInterval).unref()
}

export const audienceSection: Section = {
  title: '导播台：其他观众的动作',

  show: () => html`
    ${textAction('评论', 'live-say', '这个颜色显白吗')}
    ${textAction('热评', 'live-hot', '回购第三瓶')} ${action('表情', 'live-sticker')}
    ${action('点赞 500 次', 'live-likes')}
    ${audienceEvents.map(([event, text]) => action(text, 'live-act', { event }))}
    ${action('连发 20 条', 'live-flood', { count: 20 })}
    ${action('每秒 100 条，10 秒', 'live-flood', { count: 1000 })}
    ${action('伪造系统事件（应无效果）', 'live-forge')}
  `,

  calls: roomCalls({
    'live-say': (world, room, { text }) => recordComment(world, room, say(world, room, text!)),
    'live-hot': (world, room, { text }) => repeatComment(world, room, text!),
    'live-sticker': (world, room) => sendSticker(world, room, 'want'),
    'live-likes': (world, room) => addLikes(world, room, 500),
    'live-act': (world, room, { event }) => act(world, room, event as AudienceEvent),
    'live-flood': (world, room, { count }) => flood(world, room, Number(count)),
    'live-forge'(world, room) {
      const event = { event: 'comment_on_screen', nickName: '主播', commentContent: '伪造的置顶' }
      const data = JSON.stringify({ ...event, client: 'system', liveId: room.id })
      // The data claims to come from the system, but the sender is a member of the audience and
      // not `administrator`, which is how a receiver can tell it from pushEvent.
      sendCustom(world, room, nextSpeaker(), data)
    },
  }),
}
