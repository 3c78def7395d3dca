/*
 * Opens, shares out and ends the chat connection, which lives in `globalData` so that rooms can
 * replace each other's. `open` creates the client and logs in, `ready` starts `join`, and `joined`
 * reports the outcome. The connection ends with the live show, with the scope, or when another
 * room opens its own.
 */
import { onScopeDispose, watch } from 'vue'
import { globalData } from '@/framework/app'
import { config } from '@/framework/config'
import { createChat } from '@/kit/chat'
import type { ChatClient, ChatListeners } from '@/kit/chat'
import { hasEnded } from '@/service/live'
import { logFailure } from '@/utils/debug-log'
import type { RoomState } from '../room-state'

interface ConnectionListeners extends Omit<ChatListeners, 'ready'> {
  /** After the attempt to join the room's group. */
  joined(hasJoined: boolean): void
}

function destroyCurrent() {
  globalData.liveImChat?.destroy()
  globalData.liveImChat = undefined
}

/** The app has one chat connection at most. It belongs to the room that has opened it last. */
export function useConnection(state: RoomState, { joined, ...listeners }: ConnectionListeners) {
  let imChat: ChatClient | undefined
  let isDisposed = false

  // Undefined once another room has taken the slot, so an old room can't use or destroy the new
  // connection.
  const current = () => (imChat === globalData.liveImChat ? imChat : undefined)

  async function join(client: ChatClient) {
    const user = state.qovUser
    // A user 123456 without a name becomes "QOV用户3456".
    user.userName ||= `QOV用户${String(user.uid ?? state.imUser.uid).slice(-4)}`
    user.userPhoto ||= import.meta.env.VITE_SHOP_LOGO
    await client.updateProfile({ nick: user.userName, avatar: user.userPhoto, gender: 'male' })
    // A refused join is still reported, as false; a failed profile update rejects and is only
    // logged.
    const hasJoined = await client.joinGroup(state.liveInfoVo.chatRoomId!).then(
      () => true,
      () => false,
    )
    // The room may have closed or lost its place during the waits.
    if (current() === client) joined(hasJoined)
  }

  /** Does nothing when the room is connected, or has no chat for this viewer. */
  function open() {
    const { uid, userSig, isBlock } = state.imUser
    if (current() || isDisposed || !uid || isBlock || hasEnded(state.liveInfoVo.liveStatus)) return
    destroyCurrent()
    const report = (error: unknown) => logFailure('live chat: no connection', error)
    const client = createChat(config.liveImSdkAppID, {
      ...listeners,
      // `client` isn't assigned until `createChat` returns, so `ready` must not be called before
      // that.
      ready: () => void join(client).catch(report),
    })
    imChat = globalData.liveImChat = client
    client.login({ userID: String(uid), userSig: userSig ?? '' }).catch(report)
  }

  function close() {
    if (current()) destroyCurrent()
  }

  // Ends what an earlier room has left open, even if this one never connects.
  destroyCurrent()
  watch(
    () => hasEnded(state.liveInfoVo.liveStatus),
    (isOver) => isOver && close(),
  )
  onScopeDispose(() => {
    // Keeps a late call of `open` from connecting a room that is gone.
    isDisposed = true
    close()
  })

  return { current, open, close }
}
