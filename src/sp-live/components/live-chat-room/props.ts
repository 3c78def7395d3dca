/*
 * Declares what the chat room takes from its parent: the message lists, the bubbles, the hot
 * comment and parts of the room's state. `chatViewBindings` supplies the values under these same
 * names, so a renamed prop must be renamed there too.
 */
import type { PropType } from 'vue'
import type { ExplainedGoods, LiveAtmosphere, LiveUserInfo } from '@/service/live'
import type {
  ActiveHotComment,
  ChatBubble,
  ChatLine,
  ChatSystemLine,
} from '../live-control/chat/records'
import type { RoomSettings } from '../live-control/room-state'
import { quickCommentProps } from '../quick-comments'

/**
 * `as const` keeps each `required: true` a literal, from which Vue infers that the prop is
 * present. The `Partial` types allow an empty object, such as a room without a product.
 */
export const chatRoomProps = {
  ...quickCommentProps,
  msgList: { type: Array as PropType<ChatLine[]>, required: true },
  /** Only the newest is in view. */
  sysMsgList: { type: Array as PropType<ChatSystemLine[]>, required: true },
  sysChatList: { type: Array as PropType<ChatBubble[]>, required: true },
  /** How many of the bubbles have slid in. */
  sysChatLentg: { type: Number, required: true },
  speakAtive: { type: Object as PropType<ActiveHotComment>, required: true },
  imUser: { type: Object as PropType<Partial<LiveUserInfo>>, required: true },
  liveGoodsVo: { type: Object as PropType<Partial<ExplainedGoods>>, required: true },
  atmosphereVo: { type: Object as PropType<Partial<LiveAtmosphere>>, required: true },
  convertConfigLiveVo: { type: Object as PropType<RoomSettings>, required: true },
} as const
