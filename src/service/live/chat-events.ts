import type { JoinTerms } from './game-records'
import type { LiveLottery } from './lottery'
import type { LuckyBag } from './lucky-bag'
import type {
  ExplainedGoods,
  LiveAtmosphere,
  LiveEngagementStats,
  NextLivePreview,
  QuickComment,
} from './records'
import type { RedPacketRain } from './red-packet'

export interface PinnedComment {
  avatar?: string
  nickName?: string
  commentContent?: string
}

/** A comment that many viewers send. Its counter climbs from `originCount` to `count`. */
export interface HotComment {
  msg: string
  count: number
  originCount?: number
}

/** The fields of the events that the back end sends to everybody in a room, by their names. */
export interface RoomEvents {
  data_changes: Partial<LiveEngagementStats>
  atmosphere_changes: Partial<LiveAtmosphere>
  comment_setting: { isQuickCommentEnabled?: number }
  /** `timeOnScreen` is in seconds. */
  comment_on_screen: PinnedComment & { timeOnScreen?: number }
  live_preview: NextLivePreview
  hot_sales: Partial<Pick<ExplainedGoods, 'goodsId' | 'sales' | 'stock'>>
  goods_stats: { explanationGoodsCount?: number }
  quick_comments: { liveQuickCommentsVos?: QuickComment[] }
  hot_comments: { items?: HotComment[] }
  sticker_change: { stickerPaths?: { stickerPath: string }[] }
  lucky_bag: Omit<LuckyBag, 'id'> & Pick<JoinTerms, 'condition'> & { luckyBagId: number }
  red_packet_rain: Pick<RedPacketRain, 'state' | 'startTime'> & { redPacketRainId: number }
  lottery: LiveLottery
  lottery_preheat: LiveLottery
  watch_gift: object
}

/** The same for the events that concern only the viewer who receives them. */
export interface OwnEvents {
  lottery_add_chance: { addChance: number }
  lucky_bag: Pick<LuckyBag, 'isJoin'>
  red_packet_rain: Pick<RedPacketRain, 'isQualification' | 'isJoin'>
  watch_gift: object
}

/** The attributes of a room's chat group, by their keys. */
export interface GroupAttributes {
  live_status: { live_id: number; live_status?: number; all_mute?: number }
  announcement: { pushStatus: number; publicNotice: string }
  goods_explain_card: Partial<ExplainedGoods>
}
