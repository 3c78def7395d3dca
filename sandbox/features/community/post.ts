import { POST_STATE, POST_TYPE } from '@/service/circle/codes'

export interface Comment {
  id: number
  uid: number
  content: string
  time: number
  /** Pinned by the shop: its writer can't delete it. */
  isPinned?: boolean
}

/** What the author writes. */
export interface PostContent {
  /** A `POST_TYPE`. */
  type: number
  title: string
  /** Plain text, as the publish page sends it. */
  content: string
  /** Replaces `content` on the detail page; only the shop's editors write it. */
  richText?: string
  images: string[]
  videoUrl: string
  /** The share picture: the first picture, or a video's cover. */
  cover: string
  /** In seconds. */
  duration?: number
  /** Null until the author has chosen. */
  allowsDownload: boolean | null
  productIds: number[]
  topicIds: number[]
  columnId: number | null
}

export interface Post extends PostContent {
  id: number
  uid: number
  /** A `POST_STATE`. */
  state: number
  /** Why it was rejected. */
  reason?: string
  /** When it was last saved or approved. */
  time: number
  /** The category chip and the navigation entry that the shop filed it under. */
  category?: string
  navId?: number
  isClosedToComments?: boolean
  comments: Comment[]
  likedBy: number[]
  collectedBy: number[]
  wantedBy: number[]
  /** Likes and collects of people without an account in the sandbox. */
  otherLikes: number
  otherCollects: number
  shares: number
  downloads: number
}

export const noReactions = () => ({
  comments: [],
  likedBy: [],
  collectedBy: [],
  wantedBy: [],
  otherLikes: 0,
  otherCollects: 0,
  shares: 0,
  downloads: 0,
})

export const isPublic = (post: Post) => post.state === POST_STATE.APPROVED

export const isVideo = (post: PostContent) => post.type === POST_TYPE.VIDEO

export const countsOf = (post: Post) => ({
  likeNum: post.otherLikes + post.likedBy.length,
  collectNum: post.otherCollects + post.collectedBy.length,
  commentNum: post.comments.length,
  shareNum: post.shares,
  downloadNum: post.downloads,
})
