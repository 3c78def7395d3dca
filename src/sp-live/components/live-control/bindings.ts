/*
 * Maps the room's state and chat to the props and `on…` listeners of four child components. The
 * functions read the state when called, so they must run inside a render or a computed value for
 * the children to follow later changes. Data goes down as props; events come back either to the
 * chat's methods or as direct writes to the shared state.
 */
import type { Chat } from './chat/use-chat'
import type { RoomState } from './room-state'

// The props and listeners of the overlay's children that concern only the state and the chat.

const quickComments = (state: RoomState, chat: Chat) => ({
  liveQuickCommentsVo: state.liveQuickCommentsVo,
  liveCommentSettingVo: state.liveCommentSettingVo,
  onDoFastSend: chat.doFastSend,
})

/**
 * The keys must match `chatRoomProps` and the emitted event names letter for letter, odd spellings
 * included: `onDoOpenGoods` receives `doOpenGoods`, whose payload goes to the chat as a custom
 * message.
 */
export const chatViewBindings = (state: RoomState, chat: Chat) => ({
  ...quickComments(state, chat),
  msgList: chat.lines.msgList,
  sysMsgList: chat.events.sysMsgList,
  sysChatList: chat.events.sysChatList,
  sysChatLentg: chat.events.sysChatLentg,
  speakAtive: chat.hot.speakAtive,
  imUser: state.imUser,
  liveGoodsVo: state.liveGoodsVo,
  atmosphereVo: state.atmosphereVo,
  convertConfigLiveVo: state.convertConfigLiveVo,
  onDoOpenGoods: chat.addCustomMessage,
  onHandleSpeakBegin: chat.hot.handleSpeakBegin,
  onHandleSpeakEnd: chat.hot.handleSpeakEnd,
})

export const inputBindings = (state: RoomState, chat: Chat) => ({
  ...quickComments(state, chat),
  unsentComment: state.unsentComment,
  onBindconfirm: chat.bindconfirm,
  onClose: chat.closeInput,
})

export const settingsBindings = (state: RoomState) => ({
  isClean: state.isClean,
  livePullStreamVo: state.livePullStreamVo,
  livePullActive: state.livePullActive,
  liveInfoVo: state.liveInfoVo,
  convertConfigLiveVo: state.convertConfigLiveVo,
  // Flips the shared flag, which the header receives as well, so both children change together.
  onChangeClean: () => (state.isClean = !state.isClean),
})

export const headerBindings = (state: RoomState) => ({
  liveId: state.liveId,
  isClean: state.isClean,
  imUser: state.imUser,
  liveTotalCount: state.liveTotalCount,
  anchorQueryVo: state.anchorQueryVo,
  convertConfigLiveVo: state.convertConfigLiveVo,
  nextLivePreviewVo: state.nextLivePreviewVo,
  commentTopVo: state.commentTopVo,
  stickerVos: state.stickerVos,
  // Closing writes 0 into the object that the header was given, so the change comes back to it
  // through its own prop.
  onCloseGg: () => (state.convertConfigLiveVo._pushStatus = 0),
  onCloseYg: () => (state.nextLivePreviewVo.pushStatus = 0),
  onUpdateNextLive: (flag: number) => (state.nextLivePreviewVo.isReservation = flag),
})
