/*
 * Holds the state of a replay page and fills it step by step. On mount, load gets the live's
 * details first, because playback, clip and page share all read them, and then starts the other
 * requests side by side. Playback is started through the room bus: playWhole and playClip emit
 * REPLAY_EVENT, and the listener here takes the play type from that same event, so a change sent
 * from elsewhere in the room keeps the state in step.
 */
import { onMounted, reactive } from 'vue'
import { REPLAY_EVENT } from '@/constants/live-event'
import { $toast } from '@/framework/utils/common'
import {
  completeStats,
  followAnchor,
  getLiveDetail,
  getLiveExtraInfo,
  getLiveGoodsList,
  getLiveUserInfo,
  getTotalCount,
} from '@/service/live'
import type { LiveAnchor, LiveId, LiveInfo, LiveShareSettings, LiveUserInfo } from '@/service/live'
import { ignoreFailure } from '@/utils/ignore-failure'
import type { ShareData } from '@/utils/wx-share'
import { clipOf, coverOf, playing } from '../live-goods/goods-facts'
import type { GoodsClip } from '../live-goods/goods-facts'
import { pageShareOf } from '../live-share/room-links'
import { useRoomBus } from '../room-bus'
import type { PlayType } from '../room-bus'
import { useSlideComments } from './use-slide-comments'

/** Loads an ended live, and tells the player what to play: all of it, or the clip of `goodsId`. */
export function useReplay(
  liveId: LiveId,
  goodsId: number | string,
  updatePageShare: (share: ShareData) => void,
) {
  const roomBus = useRoomBus()
  const comments = useSlideComments(liveId)
  const state = reactive({
    playType: 'live' as PlayType,
    detail: {} as Partial<LiveInfo>,
    replayDetail: undefined as GoodsClip | undefined,
    imUser: {} as Partial<LiveUserInfo>,
    anchorQueryVo: {} as Partial<LiveAnchor>,
    shareVo: {} as LiveShareSettings,
    liveTotalCount: completeStats(),
    hasFailed: false,
  })

  // Reads the details at the time of the call, so they must have been loaded.
  const playWhole = () =>
    roomBus.emit(REPLAY_EVENT, {
      type: 'live',
      liveUrl: state.detail.videoPath,
      poster: coverOf(state.detail),
    })

  /** Without the clip the whole recording plays, rather than nothing. */
  async function playClip() {
    const page = await getLiveGoodsList({ goodsId, liveId, pageNum: 1, pageSize: 10 }).catch(
      ignoreFailure,
    )
    const goods = page?.list?.[0]
    // A failed request and an empty list end up here alike.
    if (!goods) return playWhole()
    state.replayDetail = clipOf(goods, liveId, state.detail)
    roomBus.emit(REPLAY_EVENT, playing(state.replayDetail))
  }

  // Needs the live's name from the details and the share settings from loadExtraInfo, which
  // therefore calls it at its end. Without a name the title is empty.
  function setShareRecord() {
    const title = state.detail.liveName || ''
    const share = pageShareOf('sp-live/live-room/replay', liveId, state.shareVo)
    updatePageShare({ ...share, title, miniTitle: title })
  }

  // Absent parts become empty values, so readers of the state needn't check for them. A rejection
  // goes to the caller.
  async function loadExtraInfo() {
    const info = await getLiveExtraInfo(liveId)
    state.anchorQueryVo = info.anchorQueryVo ?? {}
    state.shareVo = info.shareVo ?? {}
    comments.notice = info.convertConfigLiveVo?.publicNotice ?? ''
    setShareRecord()
  }

  async function loadViewer() {
    // The follow flag from before the request is kept for comparison. If it was false and follow()
    // sets it to true meanwhile, the two differ and the whole answer is dropped.
    const { isFollowAnchor } = state.imUser
    const viewer = await getLiveUserInfo(liveId)
    // What the user has done here meanwhile is newer than this answer.
    if (state.imUser.isFollowAnchor === isFollowAnchor) state.imUser = viewer
  }

  async function load() {
    // Cleared first, so that a repeated load can recover from an earlier failure.
    state.hasFailed = false
    const detail = await getLiveDetail(liveId).catch(ignoreFailure)
    // Without the details nothing below can work, so no further request is made.
    if (!detail?.liveInfoVo) return void (state.hasFailed = true)
    state.detail = detail.liveInfoVo
    // One failure here neither stops the others nor makes load reject. playWhole returns no
    // promise, which allSettled accepts as already fulfilled.
    await Promise.allSettled([
      goodsId ? playClip() : playWhole(),
      loadExtraInfo(),
      loadViewer(),
      getTotalCount(liveId).then((stats) => (state.liveTotalCount = stats)),
      comments.load(0),
    ])
  }

  // The anchor must have been loaded, as the `!` checks nothing at run time. The toast and the
  // flag wait for the request, so a rejected one changes nothing and reaches the caller.
  async function follow() {
    await followAnchor(state.anchorQueryVo.id!, 1, liveId)
    void $toast('关注成功')
    state.imUser.isFollowAnchor = true
  }

  // An event without a type leaves the present one as it is.
  roomBus.on(REPLAY_EVENT, ({ type }) => (state.playType = type ?? state.playType))
  // The anchor's page, which the replay leads to, follows and unfollows too.
  roomBus.on('live-control-event', () => state.imUser.uid && loadViewer().catch(ignoreFailure))
  // The listeners above are registered during setup, before this can emit the first REPLAY_EVENT.
  // Without a live ID nothing is loaded and a toast appears.
  onMounted(() => (liveId ? load() : $toast('参数错误')))

  return { state, comments, load, playWhole, setShareRecord, follow }
}
