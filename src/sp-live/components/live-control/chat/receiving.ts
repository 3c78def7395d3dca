/*
 * Takes the raw messages of the chat connection and decides which of them count and where they go.
 * `handleMessage` splits them by kind; texts become lines or viewer events, custom messages become
 * displayed or room events, and group notices are passed on. Each step checks the room and the
 * sender before it calls a receiver, and what fails a check is dropped silently.
 */
import type { ChatMessage, CustomMessage, GroupNotice, TextMessage } from '@/kit/chat'
import { ADMIN_ACCOUNTS } from '@/service/live'
import type { RoomState } from '../room-state'
import { handleHideNick } from './nick'
import type { ChatLine, ChatSystemLine, MessageFields } from './records'
import { commentMsgOption } from './use-event-display'

export interface Receivers {
  /** The second in which the connection last came back; 0 while it has not been lost. */
  recoveredAt(): number
  /**
   * Called for a comment or sticker, and for an event that `display` decides to show as a comment.
   */
  onLine(line: ChatLine): void
  display(line: ChatSystemLine, showAsComment: () => void): void
  onRoomEvent(name: string, fields: MessageFields): void
  onViewerEvent(name: string, fields: MessageFields): void
  onNotice(notice: GroupNotice): void
}

export const isAdmin = (account: string) => ADMIN_ACCOUNTS.includes(account)

/** Anything but a JSON record counts as empty. */
export function readFields(json: string): MessageFields {
  try {
    const fields = JSON.parse(json)
    // `typeof null` is "object" too, and spreading null gives an empty record.
    return typeof fields === 'object' ? { ...fields } : {}
  } catch {
    return {}
  }
}

/** Anything but a text or a number counts as empty: `String` throws on a record like `{ toString: 0 }`. */
const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : ''

function isOnOurImageHost(url: string) {
  // The slash at the end makes the match stop at a whole name, so a longer host name that merely
  // begins like ours doesn't pass. `href` also resolves `..` before the comparison.
  const folder = new URL(`${import.meta.env.VITE_IMAGE_HOST}/`, location.href).href
  return URL.canParse(url, location.href) && new URL(url, location.href).href.startsWith(folder)
}

/** Sorts the chat's messages. A viewer writes a message's data, so only the envelope is trusted. */
export function createReceiver(state: RoomState, receivers: Receivers) {
  const nickOf = (nick: unknown) => handleHideNick(nick, state.atmosphereVo.isAnonymousEnabled)
  // The id may arrive as a number or a text, so both are compared as text. A message without an id
  // belongs to no room.
  const isForRoom = ({ liveId }: MessageFields) => textOf(liveId) === state.liveId

  const lineOf = (message: ChatMessage, type: ChatLine['type'], text: string): ChatLine => ({
    avatar: message.avatar ?? '',
    nick: nickOf(message.nick),
    type,
    text,
    sequence: message.sequence,
  })

  // A sticker's URL is loaded by every viewer who gets the line, so it must be a configured quick
  // comment or lie on our image host.
  const isKnownSticker = (url: string) =>
    state.liveQuickCommentsVo.some(
      ({ commentContent, commentType }) => commentType && commentContent === url,
    ) || isOnOurImageHost(url)

  function handleTextMsg(message: TextMessage) {
    const fields = readFields(message.cloudCustomData)
    const { client = 'user', type, event } = fields
    if (!isForRoom(fields)) return
    // A text from another client than a viewer's is never a line: it is an event if an admin sent
    // it, and nothing otherwise.
    if (client !== 'user')
      return void (isAdmin(message.from) && receivers.onViewerEvent(textOf(event), fields))
    const text = message.text ?? ''
    if (type !== 'img') receivers.onLine(lineOf(message, 'text', text))
    else if (isKnownSticker(text)) receivers.onLine(lineOf(message, 'img', text))
  }

  function displayEvent(message: CustomMessage, event: string, fields: MessageFields) {
    const { userName, userAvatar, userId } = fields
    // An admin account speaks for others, so the actor is read from the data. Anyone else is taken
    // from the envelope and can't pose as another viewer.
    const actor = isAdmin(message.from)
      ? { nick: nickOf(userName), avatar: textOf(userAvatar), userId: textOf(userId) }
      : { nick: nickOf(message.nick), avatar: message.avatar ?? '', userId: message.from }
    const text = textOf(fields.text)
    const { nick, avatar } = actor
    receivers.display({ ...actor, event, text, sequence: message.sequence }, () =>
      receivers.onLine({ ...lineOf(message, 'text', text), nick, avatar }),
    )
  }

  function handleCustomMsg(message: CustomMessage) {
    const fields = readFields(message.data)
    const { client = 'user' } = fields
    const event = textOf(fields.event)
    const isFromAdmin = isAdmin(message.from)
    // Both times are in seconds. What was sent before the connection came back is dropped, while a
    // message of that same second still passes.
    if (!isForRoom(fields) || message.time < receivers.recoveredAt()) return
    // A viewer can't send system events, nor claim a purchase with `buy_goods`.
    if (!isFromAdmin && (client !== 'user' || event === 'buy_goods')) return
    // An admin's system event can pass both this line and the next; it is then displayed first and
    // applied to the room afterwards.
    if (client === 'user' || commentMsgOption.has(event)) displayEvent(message, event, fields)
    if (client === 'system') receivers.onRoomEvent(event, fields)
  }

  function handleMessage(messages: ChatMessage[]) {
    for (const message of messages) {
      if (message.kind === 'text') handleTextMsg(message)
      else if (message.kind === 'custom') handleCustomMsg(message)
      else if (message.groupID === state.liveInfoVo.chatRoomId && isAdmin(message.operatorID)) {
        // A notice carries no `liveId`, so its group and its operator are checked instead.
        receivers.onNotice(message)
      }
    }
  }

  return { handleMessage, lineOf }
}
