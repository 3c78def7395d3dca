import { onMounted, reactive, ref, watch } from 'vue'
import { CHANGE_PLAY_TYPE_EVENT, LIVE_PLAYER_EVENT } from '@/constants/live-event'
import { $toast } from '@/framework/utils/common'
import { usePage } from '@/kit/pages/own-page'
import {
  getLiveDetail,
  getLiveExtraInfo,
  getLiveUserInfo,
  getNewstStatus,
  getTotalCount,
  hasEnded,
  LIVE_STATUS,
} from '@/service/live'
import { login } from '@/service/user'
import { ignoreFailure } from '@/utils/ignore-failure'
import { newestRun } from '@/utils/newest-run'
import type { RoomBus } from '../room-bus'
import { isBelowAnotherRoom } from '../room-pages'
import type { Chat } from './chat/use-chat'
import { applyDetail, applyExtraInfo } from './room-answers'
import type { RoomState } from './room-state'

/** Loads the room, and keeps the player and the chat connection in step with its status. */
export function useRoom(state: RoomState, roomBus: RoomBus, chat: Chat) {
  const page = usePage()!
  const hasFailed = ref(false)

  /** A late answer must not take the app's one connection from a room that was opened since. */
  function connect() {
    if (!isBelowAnotherRoom(roomBus.room)) chat.initChatRoom()
  }

  async function loadViewer() {
    state.imUser = await getLiveUserInfo(state.liveId)
    state.isMute = Boolean(state.imUser.isMute)
    if (state.imUser.isBlock) await chat.leaveAsBlocked()
    else connect()
  }

  async function loadExtraInfo() {
    applyExtraInfo(state, await getLiveExtraInfo(state.liveId))
    chat.showExtraInfo()
  }

  async function loadDetail() {
    const detail = await getLiveDetail(state.liveId)
    if (!detail.liveInfoVo) throw new Error('the answer holds no room')
    applyDetail(state, detail)
    page.title = detail.liveInfoVo.liveName
  }

  /** A retry asks only for the parts that are missing. */
  async function load() {
    hasFailed.value = false
    void getTotalCount(state.liveId).then((stats) => (state.liveTotalCount = stats), ignoreFailure)
    void login().then((user) => (state.qovUser = { ...user }), ignoreFailure)
    try {
      if (!state.liveInfoVo.id) await loadDetail()
    } catch {
      return void (hasFailed.value = true)
    }
    const parts = await Promise.allSettled([
      state.imUser.uid || loadViewer(),
      state.hasExtraInfo || loadExtraInfo(),
    ])
    hasFailed.value = parts.some(({ status }) => status === 'rejected')
  }

  async function reread() {
    if (!state.liveInfoVo.id) return
    // The anchor's page, which the room leads to, follows and unfollows too.
    const { uid, isFollowAnchor } = state.imUser
    if (uid)
      getLiveUserInfo(state.liveId).then((viewer) => {
        // What the user has done here meanwhile is newer than this answer.
        if (state.imUser.isFollowAnchor === isFollowAnchor) state.imUser = viewer
      }, ignoreFailure)
    const isNewest = newestRun(state, 'status')
    const before = state.liveInfoVo.liveStatus
    const status = await getNewstStatus(state.liveId).catch(ignoreFailure)
    if (!isNewest()) return
    // A status that the chat has brought meanwhile is newer than this answer.
    if (state.liveInfoVo.liveStatus === before) state.liveInfoVo.liveStatus = status ?? before
    connect() // a room above this one may have taken the connection
  }

  function updatePlayer() {
    const { liveStatus } = state.liveInfoVo
    const liveUrl = state.livePullStreamVo[state.livePullActive]?.url
    if (hasEnded(liveStatus) || liveStatus === LIVE_STATUS.PAUSED) {
      roomBus.emit(LIVE_PLAYER_EVENT, { type: 'destoryLivePlay' })
    }
    const hasStream = liveStatus === LIVE_STATUS.LIVING && liveUrl && !state.imUser.isBlock
    roomBus.emit(CHANGE_PLAY_TYPE_EVENT, {
      type: 'live',
      ...(hasStream ? { liveUrl } : { hideLive: true }),
    })
  }

  function switchStream(index: number) {
    state.livePullActive = index
    const url = state.livePullStreamVo[index]?.url
    roomBus.emit(LIVE_PLAYER_EVENT, { type: 'switchStream', url })
  }

  watch(() => state.liveInfoVo.liveStatus, updatePlayer)
  roomBus.on('live-control-event', () => void reread())
  roomBus.on(CHANGE_PLAY_TYPE_EVENT, ({ type }) => (state.playType = type ?? state.playType))
  onMounted(() => (state.liveId ? load() : $toast('参数错误')))

  return reactive({ hasFailed, load, updatePlayer, switchStream })
}
