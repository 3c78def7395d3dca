/*
 * Turns two events of the book into pushes to the room: new statistics when someone joins, and a
 * hot comment when a text is repeated. It exports nothing; importing it registers the listeners.
 */
import { minute } from '../../durations.ts'
import { commented, joined } from './book.ts'
import { pushEvent } from './chat/push.ts'
import { statsOf } from './views.ts'

joined.on((world, room) => pushEvent(world, room, 'data_changes', statsOf(world, room)))

/** A text that is sent often enough within a minute becomes a hot comment. */
commented.on((world, room, { text, time }) => {
  // With a threshold of 3, the third equal text within a minute pushes `count` 3 and `originCount`
  // 2, and a fourth pushes again with 4 and 3. Stickers are left out, as their text is a picture's
  // path.
  const { isCommentNotice, commentThreshold } = room.atmosphere
  const count = room.comments.filter((one) => one.text === text && time - one.time < minute).length
  const isSticker = room.quickComments.some((one) => one.commentType && one.commentContent === text)
  if (!isCommentNotice || isSticker || count < commentThreshold) return
  pushEvent(world, room, 'hot_comments', { items: [{ msg: text, count, originCount: count - 1 }] })
})
