import { reactive } from 'vue'
import type { UserInfo } from '@/service/user'
import { completeStats } from '@/service/live'
import type {
  ExplainedGoods,
  LiveAnchor,
  LiveAtmosphere,
  LiveInfo,
  LiveSettings,
  LiveShareSettings,
  LiveUserInfo,
  NextLivePreview,
  PinnedComment,
  QuickComment,
} from '@/service/live'
import type { GoodsClip } from '../live-goods/goods-facts'
import type { PlayType } from '../room-bus'

export interface RoomSettings extends Omit<LiveSettings, 'likesIcons'> {
  likesIcons?: string[]
  /** The announcement in the header, shown while `_pushStatus` is 1. */
  _pushStatus?: number
  _publicNotice?: string
}

export interface StreamChoice {
  name: string
  url: string
  isDefault: boolean
}

export type RoomState = ReturnType<typeof createRoomState>

/** Only the overlay writes it; its children get the fields as props. Records start empty. */
export const createRoomState = (liveId: string) =>
  reactive({
    liveId,
    playType: 'live' as PlayType,
    /** The product whose explanation plays while `playType` is "replay". */
    replayDetail: undefined as GoodsClip | undefined,
    liveInfoVo: {} as Partial<LiveInfo>,
    atmosphereVo: {} as Partial<LiveAtmosphere>,
    anchorQueryVo: {} as Partial<LiveAnchor>,
    liveQuickCommentsVo: [] as QuickComment[],
    nextLivePreviewVo: {} as Partial<NextLivePreview>,
    convertConfigLiveVo: {} as RoomSettings,
    shareVo: {} as LiveShareSettings,
    liveCommentSettingVo: {} as { isQuickCommentEnabled?: number },
    liveGoodsVo: {} as Partial<ExplainedGoods>,
    stickerVos: [] as { stickerPath: string }[],
    commentTopVo: {} as PinnedComment,
    livePullStreamVo: [] as StreamChoice[],
    livePullActive: 0,
    liveTotalCount: completeStats(),
    qovUser: {} as Partial<UserInfo>,
    imUser: {} as Partial<LiveUserInfo>,
    isMute: false,
    isClean: false,
    isShowFloatInput: false,
    /** A typed comment that could not be sent; the input starts with it. */
    unsentComment: '',
    /** True once the extra information has come. */
    hasExtraInfo: false,
  })
