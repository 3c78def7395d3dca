/*
 * Answers what the live page asks about a room: status, details and streams, the viewer's own
 * standing, statistics and the extras around the picture. The handlers look the room up with
 * `requireRoom` and mostly shape its fields through `views.ts`, without changing the room. The
 * director and the viewers' actions write those same fields, so a fresh request reflects their
 * latest changes.
 */
import type {
  getLiveUserInfo,
  getNewstStatus,
  requestLiveDetail,
  requestLiveExtraInfo,
  requestTotalCount,
} from '@/service/live'
import { hasEnded } from '@/service/live/codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import { anchorOf, followers } from './anchors.ts'
import { findRoom, requireRoom } from './book.ts'
import { signatureOf } from './chat/signature.ts'
import { coverOf, explainedGoodsOf, infoOf, statsOf, streamsOf } from './views.ts'

type RoomCall = Call<{ liveId: string }>

/**
 * The same for all rooms. `likesIcons` is one comma-separated string and `reportContent` is JSON
 * text, so neither goes out as an array.
 */
const roomSettings = () => ({
  likesIcons: [1, 2, 3, 4, 5, 6, 7].map((number) => picture(`live/like-${number}.svg`)).join(),
  publicNotice: '欢迎来到直播间！请理性消费，不要私下转账，谨防受骗。',
  reportContent: JSON.stringify(['虚假宣传', '价格欺诈', '低俗内容', '引导私下交易', '其他问题']),
  isInviteRankings: 1,
  isActiveRankings: 1,
  isOnlineRankings: 1,
  commentExitTime: 3,
  luckyBagClosedTime: 60,
})

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/live/find_live_status': ({
    world,
    fields,
  }: RoomCall): Answer<typeof getNewstStatus> => requireRoom(world, fields.liveId).status,

  'POST /pym-live/api/auth/live/find_info'({
    world,
    account,
    fields,
  }: RoomCall): Answer<typeof requestLiveDetail> {
    const room = requireRoom(world, fields.liveId)
    // A blocked viewer still gets the room's details, but an empty list of streams.
    const isBlocked = room.blocked.includes(account.uid)
    return { liveInfoVo: infoOf(room), livePullStreamVo: isBlocked ? [] : streamsOf(room) }
  },

  'POST /pym-live/api/auth/live_user/info'({
    world,
    account: { uid },
    fields,
  }: RoomCall): Answer<typeof getLiveUserInfo> {
    const room = requireRoom(world, fields.liveId)
    // Blocking also withholds the chat signature. `isMute` comes from a list of its own, so a
    // viewer can be muted without being blocked.
    const isBlock = room.blocked.includes(uid)
    return {
      uid: String(uid),
      userSig: isBlock ? '' : signatureOf(world, String(uid)),
      isBlock,
      isMute: room.muted.includes(uid),
      isFollowAnchor: followers(world)[room.anchorId]!.includes(uid),
      isReservation: room.reserved.includes(uid),
    }
  },

  'POST /pym-live/api/auth/live/get_live_engagement_stats': ({
    world,
    fields,
  }: RoomCall): Answer<typeof requestTotalCount> =>
    statsOf(world, requireRoom(world, fields.liveId)),

  'POST /pym-live/api/auth/live/get_live_extra_info'({
    world,
    account,
    fields,
  }: RoomCall): Answer<typeof requestLiveExtraInfo> {
    const room = requireRoom(world, fields.liveId)
    // A room without a next live looks up id 0; when no room is found, `nextLivePreviewVo` is
    // undefined.
    const next = findRoom(world, room.nextLiveId ?? 0)
    // The announcement's status and the sticker objects are built as in the director's pushes. The
    // explained product differs: with none on show `liveGoodsVo` is undefined, where the push
    // sends a card with status 0. In the preview, `isReservation` tells whether this account has
    // reserved the next live, not this one.
    return {
      anchorQueryVo: anchorOf(room.anchorId),
      liveQuickCommentsVo: room.quickComments,
      nextLivePreviewVo: next && {
        livePreviewId: next.id,
        startTime: shopTime(next.startTime),
        pushStatus: 1,
        isReservation: Number(next.reserved.includes(account.uid)),
      },
      shareVo: {
        preLiveShareTitle: `即将开播：${room.name}`,
        liveShareTitle: `${hasEnded(room.status) ? '直播回放' : '正在直播'}：${room.name}`,
        shareDescription: room.description,
        wechatH5ShareImage: coverOf(room),
        miniProgramShareImage: coverOf(room),
      },
      liveAnnouncementPushVo: {
        pushStatus: Number(Boolean(room.announcement)),
        publicNotice: room.announcement,
      },
      convertConfigLiveVo: roomSettings(),
      liveGoodsVo: explainedGoodsOf(world, room),
      liveCommentSettingVo: { isQuickCommentEnabled: Number(room.isQuickCommentEnabled) },
      stickerVos: room.stickers.map((stickerPath) => ({ stickerPath })),
    }
  },
}
