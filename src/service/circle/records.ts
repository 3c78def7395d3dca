/** A number, or its text from a page query. */
export type CircleId = number | string

export interface TopicName {
  id: number
  title: string
}

export interface MentionedProduct {
  id: number
  thumb: string
  title: string
  /** In yuan. */
  price: number
}

/** An avatar's frame, with its offset as JSON text and its size relative to the avatar. */
interface AvatarFrame {
  frameImage?: string
  skewing?: string | null
  sizeProportion?: number | string | null
}

/** A community post. Each endpoint fills only the fields that its screens need. */
export interface CircleMaterial extends AvatarFrame {
  id: number
  /** A `POST_TYPE`. */
  classType?: number
  title?: string
  /** Rich text on the detail page, plain text elsewhere. */
  content?: string
  /** Separated by commas. */
  image?: string
  imageShare?: string
  contentShare?: string
  coverImage?: string
  videoUrl?: string
  /** In seconds. */
  videoDuration?: number
  /** 1 when the author allows downloads. */
  userDown?: number | null
  /** A `POST_SOURCE`. */
  fromType?: number
  expertName?: string
  expertPhoto?: string
  uid?: number
  isSelf?: boolean | number
  /** The topics in a feed; everywhere else they come as `topicInfos`. */
  topics?: TopicName[]
  topicInfos?: TopicName[]
  columns?: ColumnTab[]
  productInfos?: MentionedProduct[]
  likeNum?: number
  isLike?: number
  collectNum?: number
  isCollect?: number
  commentNum?: number
  /** 1 when comments are open. */
  isComment?: number
  shareNum?: number
  /** Set by the screen once it has counted a share of the user's own post. */
  isShare?: number
  downloadNum?: number
  /** Set by the screen once it has counted a download of the user's own post. */
  isDownload?: number
  isWant?: number
  updateTime?: string
  releaseTime?: string
  /** A `POST_STATE`; own posts only. */
  state?: number
  /** Why the post was rejected. */
  reason?: string
  goodsId?: number[]
  topicIds?: number[]
  columnId?: CircleId | null
}

export interface SubColumn {
  columnId: number
  columnName: string
  columnImage?: string
  redPoint?: boolean | number
}

/** A first-level column. */
export interface CircleColumn {
  columnId: number
  columnName: string
  type?: number
  subColumns?: SubColumn[]
}

export interface ColumnTab {
  columnId: number
  columnTitle: string
}

export interface CircleCategory {
  cateId: number
  cateName: string
}

export interface NavEntry {
  navId?: number
  navName?: string
  navIcon?: string
}

export interface ColumnDetail {
  title?: string
  image?: string
  /** 1 when the user follows the column. */
  isLike?: number
  columns?: ColumnTab[]
  categories?: CircleCategory[]
  navs?: NavEntry[]
}

export interface CircleTopic {
  topicId: number
  title?: string
  topicBanner?: string
  joinCount?: number
  categories?: CircleCategory[]
}

export interface TopicRow extends TopicName {
  logo?: string
  joinCount?: number
}

export interface CircleComment extends AvatarFrame {
  id: number
  userId: number
  userName?: string
  userPhoto?: string
  content?: string
  updateTime?: string
  /** Its writer may delete it only while this is 0. */
  isDel?: number
}

export interface CircleUserStats {
  materialNum?: number
  likeNum?: number
  commentNum?: number
  shareNum?: number
  collectNum?: number
  downloadNum?: number
  draftNum?: number
  /** Whether picked videos are compressed; true when absent. */
  needCompress?: boolean
  bgImage?: string
}
