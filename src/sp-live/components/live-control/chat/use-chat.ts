/*
 * Joins the parts of the chat together. The connection delivers messages to the receiver, which
 * hands them to the line buffer, the event display or the system events; what the viewer sends
 * comes back through two callbacks and is shown locally. `recoveredAt` and `hasEntered` tie these
 * together: one bars messages from before a reconnection, the other separates the first entry from
 * later ones. Whatever was missed in between is read again from the back end by `catchUp`.
 */
import { reactive, watch } from 'vue'
import { LIVE_PLAYER_EVENT } from '@/constants/live-event'
import { $toast } from '@/framework/utils/common'
import type { GroupNotice } from '@/kit/chat'
import {
  clickShareLive,
  getLiveExtraInfo,
  GROUP_NOTICE,
  isOnAir,
  LIVE_STATUS,
} from '@/service/live'
import { ignoreFailure } from '@/utils/ignore-failure'
import type { RoomBus } from '../../room-bus'
import { closeRoom } from '../../room-pages'
import type { Children } from '../children'
import type { RoomState } from '../room-state'
import { createReceiver, isAdmin, readFields } from './receiving'
import { useChatLines } from './use-chat-lines'
import { useConnection } from './use-connection'
import { useEventDisplay } from './use-event-display'
import { useHotComments } from './use-hot-comments'
import { useSending } from './use-sending'
import { useSystemEvents } from './use-system-events'

export type Chat = ReturnType<typeof useChat>

/** The room's chat: its connection, what it shows and what the viewer sends. */
export function useChat(state: RoomState, roomBus: RoomBus, children: Children, shareId: string) {
  const { header, chatView } = children
  const lines = useChatLines(children)
  const events = useEventDisplay(() => state.atmosphereVo)
  const hot = useHotComments()
  // `onAttribute` is taken out because the connection's attributes use it; the rest are receivers
  // for messages.
  const { onAttribute, ...systemEvents } = useSystemEvents(state, children, hot)
  let recoveredAt = 0
  let hasEntered = false

  const { handleMessage, lineOf } = createReceiver(state, {
    ...systemEvents,
    // A function, because the value changes after the receiver has been created.
    recoveredAt: () => recoveredAt,
    onLine: lines.enqueue,
    display: events.display,
    onNotice,
  })

  const connection = useConnection(state, {
    joined,
    messages: handleMessage,
    // A revocation counts only if an admin made it. Lines still waiting in the buffer are removed
    // too.
    revoked: (all) =>
      lines.remove(all.filter((one) => isAdmin(one.revoker)).map((one) => one.sequence)),
    attributes(changed) {
      for (const [key, json] of Object.entries(changed)) onAttribute(key, readFields(json))
    },
    network(networkState) {
      if (networkState !== 'connected') return
      // Server time in milliseconds becomes whole seconds, the unit of a message's `time`.
      recoveredAt = Math.floor(connection.current()!.serverTime() / 1000)
      void catchUp()
    },
  })

  // Without a chat view the flag lands on a throwaway object.
  const followNewest = () => Object.assign(chatView() ?? {}, { isScroll: true })

  const sending = useSending(state, {
    client: connection.current,
    onOwnComment(message) {
      // Must come before `handMsgSuccess`, which would otherwise count the viewer's own comment as
      // unread. `append` skips the buffer, so the comment appears without its delay.
      followNewest()
      lines.append(lineOf(message, 'text', message.text))
      chatView()?.handMsgSuccess(1)
    },
    onOwnMessage(message) {
      if (message.kind === 'text') followNewest()
      handleMessage([message])
    },
  })

  async function joined(hasJoined: boolean) {
    // Asked before `hasJoined`, so a viewer is announced at most once, and the header starts even
    // if the first attempt to join failed.
    if (hasEntered) return catchUp()
    hasEntered = true
    header()?.initActivity()
    if (!hasJoined) return
    if (!shareId) return sending.addCustomMessage({ event: 'join_room', text: '进入了直播间' })
    // The arrival by a share is announced only once the back end has accepted it.
    await clickShareLive(state.liveId, shareId).then(
      () =>
        sending.addCustomMessage({ event: 'join_share_room', text: '通过分享进入直播间', shareId }),
      ignoreFailure,
    )
  }

  /** Reads again what may have changed while the room was not connected. */
  async function catchUp() {
    if (!isOnAir(state.liveInfoVo.liveStatus)) return
    header()?.initActivity()
    const info = await getLiveExtraInfo(state.liveId).catch(ignoreFailure)
    if (!info) return
    // A missing product or sticker list empties the old one, so that nothing outdated stays on
    // screen.
    state.liveGoodsVo = info.liveGoodsVo ?? {}
    state.stickerVos = info.stickerVos ?? []
    showExplainedGoods()
  }

  function showExplainedGoods() {
    if (state.liveGoodsVo.explanationStatus === 1) chatView()?.showGoodsPop()
  }

  function showExtraInfo() {
    const text = state.convertConfigLiveVo.publicNotice
    if (text) lines.append({ type: 'system', nick: '公告', avatar: '', text })
    showExplainedGoods()
  }

  function onNotice({ operationType, muteTime }: GroupNotice) {
    if (operationType === GROUP_NOTICE.DISMISSED) state.liveInfoVo.liveStatus = LIVE_STATUS.ENDED
    // A mute time of 0 lifts the mute.
    if (operationType === GROUP_NOTICE.MUTED) state.isMute = Boolean(muteTime)
    if (operationType === GROUP_NOTICE.BLOCKED) void leaveAsBlocked()
  }

  async function leaveAsBlocked() {
    // Set first, since `open` refuses a blocked viewer and so can't reconnect. The room closes
    // only after the toast has been awaited.
    state.imUser.isBlock = true
    roomBus.emit(LIVE_PLAYER_EVENT, { type: 'destoryLivePlay' })
    connection.close()
    await $toast('您已被主播拉黑啦')
    closeRoom(roomBus.room)
  }

  // A viewer who has waited on the preview screen joined before there was a header.
  watch(header, (shown) => hasEntered && shown?.initActivity())

  return reactive({
    lines,
    events,
    hot,
    ...sending,
    initChatRoom: connection.open,
    showExtraInfo,
    leaveAsBlocked,
  })
}
