import type { PageResult } from '@/framework/page-result'
import type { ATMOSPHERE_FIELDS, LiveStatus } from './codes'

/** A number in records, and a text when it comes from a page's query. */
export type LiveId = number | string

export interface LivePage<Row> extends PageResult<Row> {
  /** The number of pages. */
  pages: number
}

/** The room's switches (1 is on) and thresholds. */
export type LiveAtmosphere = Record<(typeof ATMOSPHERE_FIELDS)[number], number>

export interface LiveInfo extends Partial<LiveAtmosphere> {
  id: number
  liveName: string
  liveStatus: LiveStatus
  chatRoomId: string
  isMuteAll?: number
  /** 0 hides the like button. */
  isLikeEnabled?: number
  /** Like "2030-05-01 20:00:00". */
  startTime: string
  coverImagePath?: string
  backgroundImagePath?: string
  /** The recording of the whole live. */
  videoPath?: string
  /** What `warmupContent` is: 0 a picture, 1 a video. */
  warmupType?: number
  warmupContent?: string
  isReplayRecording?: number
  recordingStatus?: number
}

export interface LiveDetailAnswer {
  liveInfoVo?: LiveInfo
  /** `text` names the definition, `value` is the stream's URL. */
  livePullStreamVo?: { text: string; value?: string; isDefault?: boolean }[]
}

export interface LiveDetail extends LiveDetailAnswer {
  _atmosphereVo: LiveAtmosphere
}

export interface LiveAnchor {
  id: number
  anchorName: string
  anchorAvatar: string
}

export interface QuickComment {
  commentType: number
  /** The text, or the sticker's URL. */
  commentContent: string
}

export interface NextLivePreview {
  livePreviewId: number
  startTime?: string
  /** 1 while the card is shown to viewers. */
  pushStatus?: number
  isReservation?: number
  _startTime?: string
}

export interface LiveShareSettings {
  preLiveShareTitle?: string
  liveShareTitle?: string
  shareDescription?: string
  wechatH5ShareImage?: string
  miniProgramShareImage?: string
}

export interface LiveSettings {
  /** URLs separated by commas. */
  likesIcons?: string
  /** Opens the chat as a "公告" line. */
  publicNotice?: string
  /** A JSON list of the reasons for reporting the room. */
  reportContent?: string
  isInviteRankings?: number
  isActiveRankings?: number
  isOnlineRankings?: number
  /** How long a hot comment stays, in seconds. */
  commentExitTime?: number
  /** How long a drawn lucky bag stays, in seconds. */
  luckyBagClosedTime?: number
}

/** The product that the anchor is explaining, while `explanationStatus` is 1. */
export interface ExplainedGoods {
  goodsId: number
  title: string
  thumb: string
  price: number
  maxPrice?: number
  sales: number
  stock: number
  explanationStatus: number
  /** The product's number in the room. */
  seq: number
}

export interface LiveExtraInfo {
  anchorQueryVo?: LiveAnchor
  liveQuickCommentsVo?: QuickComment[]
  nextLivePreviewVo?: NextLivePreview
  shareVo?: LiveShareSettings
  liveAnnouncementPushVo?: { pushStatus: number; publicNotice: string }
  convertConfigLiveVo?: LiveSettings
  liveGoodsVo?: ExplainedGoods
  liveCommentSettingVo?: { isQuickCommentEnabled: number }
  stickerVos?: { stickerPath: string }[]
}

/** The `…Str` fields are for display, and may be shortened. */
export interface LiveEngagementStats {
  likeCount: number
  likeStr: string
  viewingCount: number
  viewStr: string
  viewingAvatar: string[]
  explanationGoodsCount: number
  reservationCount: number
  reservationStr: string
  reservationAvatar: string[]
}

/** The viewer within one room. */
export interface LiveUserInfo {
  /** With `userSig`, the login of the chat service. */
  uid: string
  userSig: string
  isBlock?: boolean
  isMute?: boolean
  isFollowAnchor?: boolean
  isReservation?: boolean | number
}
