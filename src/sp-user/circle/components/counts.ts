import type { CircleMaterial } from '@/service/circle'

/** A like or a collect that the back end has accepted: `actionType` 1 sets it, 0 takes it back. */
export interface Reaction {
  actionType: number
  actionAttr: 'like' | 'collet'
}

type Count = 'likeNum' | 'collectNum' | 'commentNum' | 'shareNum' | 'downloadNum'

/** 999, 1k, 1.5k, 1.2万. A count that is rounded up to a whole unit keeps its decimal: 2.0k. */
export function formatNumber(value?: number | string | null): string {
  const count = Number(value) || 0
  if (count < 1000) return String(count)
  const [unit, suffix] = count < 10_000 ? [1000, 'k'] : [10_000, '万']
  const rounded = Math.round((count * 10) / unit) / 10
  return (rounded === Math.floor(count / unit) ? rounded : rounded.toFixed(1)) + suffix
}

export function changeCount(post: CircleMaterial, count: Count, by: number) {
  post[count] = Math.max(0, (Number(post[count]) || 0) + by)
}

export function applyReaction(post: CircleMaterial, { actionType, actionAttr }: Reaction) {
  const isLike = actionAttr === 'like'
  post[isLike ? 'isLike' : 'isCollect'] = actionType
  changeCount(post, isLike ? 'likeNum' : 'collectNum', actionType ? 1 : -1)
}

/** In a list, the author's own shares count once. */
export function countShare(post: CircleMaterial, isOwn = Boolean(post.isSelf)) {
  if (isOwn && post.isShare) return
  if (isOwn) post.isShare = 1
  changeCount(post, 'shareNum', 1)
}

/** In a list, the author's own downloads count once. */
export function countDownload(post: CircleMaterial, isOwn = Boolean(post.isSelf)) {
  if (isOwn && post.isDownload) return
  if (isOwn) post.isDownload = 1
  changeCount(post, 'downloadNum', 1)
}
