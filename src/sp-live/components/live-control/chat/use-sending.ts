/*
 * Sends the viewer's comments, stickers and events to the chat room and hands each sent message
 * back to the caller for display. Typed and quick comments meet in `bindconfirm`, stickers go
 * through `sendSticker`, and both use `sendText`, which turns a failure into `undefined` instead
 * of throwing. Quick comments and events must first pass the shared gate; typed comments don't.
 * The input's state lives in the room state, where a failed typed comment is put back.
 */
import { LIVE_SEND_FAST_MSG, LIVE_SEND_MSG } from '@/constants/log-event'
import { $toast } from '@/framework/utils/common'
import { MUTED } from '@/kit/chat'
import type { ChatClient, ChatMessage, TextMessage } from '@/kit/chat'
import { usePage } from '@/kit/pages/own-page'
import { topPage } from '@/kit/pages/stack'
import { useTimer } from '@/kit/timers'
import { COMMENT_TYPE } from '@/service/live'
import type { QuickComment } from '@/service/live'
import { ignoreFailure } from '@/utils/ignore-failure'
import { logger } from '@/utils/logger'
import { tapFeedback } from '../../tap-feedback'
import { createGate } from '../../throttles'
import type { RoomState } from '../room-state'
import type { ViewerEvent } from './records'

interface SendingOptions {
  client(): ChatClient | undefined
  onOwnComment(message: TextMessage): void
  /** For an own sticker or event, which shows like a received one. */
  onOwnMessage(message: ChatMessage): void
}

/** A game that asks for a comment marks it with `type`. */
export type FastComment = QuickComment & { type?: 'gift_comment' }

const waitAfter = { text: 500, event: 1000, sticker: 2000 }
const reportDelay = 3000

/** One for the whole app, shared by quick comments and events. */
const passesSendGate = createGate()

/** Why the viewer can't send now, if so. */
export function muteReason({ liveInfoVo, isMute }: RoomState) {
  if (liveInfoVo.isMuteAll === 1) return '全体禁言'
  if (isMute) return '您已被禁言'
}

/** `bindconfirm` and `doFastSend` resolve with whether the comment was sent. */
export function useSending(
  state: RoomState,
  { client, onOwnComment, onOwnMessage }: SendingOptions,
) {
  const { liveId } = state
  const page = usePage()!
  const reportTimer = useTimer()
  let doFastNum = 0

  // Also discards the unsent comment, so a caller that still needs the text must hold it, as
  // `bindconfirm` does with its argument.
  const closeInput = () => Object.assign(state, { isShowFloatInput: false, unsentComment: '' })

  /** Over a page or a sheet that the viewer has opened since, the input waits until it is asked for. */
  function returnToInput(text: string) {
    const isRoomFree = page === topPage() && !page.closers.length
    // `||=` leaves an input open that the viewer has reopened during the send. The text is kept
    // even when the input stays closed.
    state.isShowFloatInput ||= isRoomFree
    state.unsentComment = text
  }

  async function sendText(type: 'text' | 'img', text: string, isTyped = false) {
    try {
      const chat = client()
      // Thrown inside the `try`, so a missing connection is handled like a failed send.
      if (!chat?.isReady()) throw new Error('the chat is not connected')
      return (await chat.send({
        kind: 'text',
        to: state.liveInfoVo.chatRoomId!,
        cloudCustomData: JSON.stringify({ type, client: 'user', liveId }),
        text,
        skipsModeration: !isTyped,
      })) as TextMessage
    } catch (failure) {
      // A mute is told for any kind of message; other failures are told only for typed text, so
      // quick comments and stickers fail silently.
      if ((failure as { code?: number }).code === MUTED) void $toast('您已被禁止发言')
      else if (isTyped) void $toast('发送失败，请重试')
    }
  }

  async function bindconfirm(text: string, source = '') {
    const isTyped = source === 'input'
    // The input closes before the answer comes, and for blank text too; only a failed send brings
    // it back.
    if (isTyped) closeInput()
    if (!text.trim()) return false
    const sent = await sendText('text', text, isTyped)
    if (!sent) {
      if (isTyped) returnToInput(text)
      return false
    }
    if (isTyped) logger.logEvent({ event: LIVE_SEND_MSG, liveId, msg: text })
    if (source === 'gift_comment') void $toast('评论成功，请在直播间等待开奖')
    onOwnComment(sent)
    return true
  }

  async function sendSticker(url: string) {
    const sent = await sendText('img', url)
    if (!sent) return false
    onOwnMessage(sent)
    logger.logEvent({ event: LIVE_SEND_FAST_MSG, liveId, type: 'img', msg: url, count: 1 })
    return true
  }

  async function doFastSend({ commentType, commentContent: msg, type }: FastComment) {
    // Checked before the gate, so a refused tap doesn't use up a pass that a later one needs.
    const reason = muteReason(state)
    if (reason) {
      void $toast(reason)
      return false
    }
    closeInput()
    const isText = commentType === COMMENT_TYPE.TEXT
    // The wait depends on what is being sent now: 500 ms for a text, 2000 ms for a sticker. A tap
    // that is turned away is dropped, and isn't counted below.
    if (!passesSendGate(isText ? waitAfter.text : waitAfter.sticker)) return false
    // Counts attempts, since it rises before the send. The delayed report takes the sum and resets
    // it, so three taps before it runs give one log entry with `count: 3`.
    doFastNum++
    reportTimer.after(reportDelay, () => {
      logger.logEvent({ event: LIVE_SEND_FAST_MSG, liveId, type: 'text', msg, count: doFastNum })
      doFastNum = 0
    })
    tapFeedback()
    return isText ? bindconfirm(msg, type) : sendSticker(msg)
  }

  async function addCustomMessage(fields: ViewerEvent) {
    // An event turned away here is lost, and as the gate is shared, a recent quick comment can be
    // the cause.
    if (!passesSendGate(waitAfter.event)) return
    const { userPhoto: userAvatar, userName } = state.qovUser
    // `fields` is spread last, so an event can override the viewer's details. Without a client the
    // whole chain below yields `undefined` and nothing is shown.
    const record = {
      client: 'user',
      liveId,
      userId: state.imUser.uid,
      userAvatar,
      userName,
      ...fields,
    }
    const sent = await client()
      ?.send({
        kind: 'custom',
        to: state.liveInfoVo.chatRoomId!,
        cloudCustomData: liveId,
        data: JSON.stringify(record),
        priority: 'low',
      })
      .catch(ignoreFailure)
    if (sent) onOwnMessage(sent)
  }

  const sendShareIm = () => addCustomMessage({ event: 'share_room', text: '分享了直播间' })

  return { closeInput, bindconfirm, doFastSend, addCustomMessage, sendShareIm }
}
