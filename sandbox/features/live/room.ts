import type { LiveAtmosphere, LiveStatus, QuickComment } from '@/service/live'

export interface Room {
  id: number
  anchorId: number
  name: string
  description: string
  status: LiveStatus
  startTime: number
  /** The name of a photo in pictures/picture/scenes. */
  cover: string
  /** Names the room's files in pictures/picture/video. */
  film: 'live-beauty' | 'live-style'
  isHls?: boolean
  hasWarmupVideo?: boolean
  /** In the order of their numbers in the room. */
  goodsIds: number[]
  explainedGoodsId?: number
  atmosphere: LiveAtmosphere
  quickComments: QuickComment[]
  isQuickCommentEnabled: boolean
  stickers: string[]
  /** Shown in the header while it is not empty. */
  announcement: string
  /** The live whose card is shown in the header. */
  nextLiveId?: number
  isMuteAll: boolean
  likeCount: number
  /** Viewers and reservations besides those of the sandbox's accounts. */
  otherViewers: number
  otherReservations: number
  /** Lists of uids. */
  reserved: number[]
  muted: number[]
  blocked: number[]
  /** What each account has done in the room, by uid. */
  viewers: Record<number, Viewer>
  comments: Comment[]
}

export interface Viewer {
  likes: number
  /** The uids of those who came by this viewer's link. */
  invited: number[]
}

export interface Comment {
  uid: number
  nick: string
  avatar: string
  text: string
  time: number
  sequence: number
}

export const viewerIn = (room: Room, uid: number) =>
  (room.viewers[uid] ??= { likes: 0, invited: [] })

export const groupOf = (room: Room) => `live-${room.id}`
