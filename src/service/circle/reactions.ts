/*
 * Sends what a user does to a post: likes, collects, wants, shares, downloads and comments. Likes
 * and collects are undone through endpoints of their own rather than by a flag, so the caller must
 * know the present state to pick the right function. Except for the comment list, answers are
 * typed `unknown`, so no new count can be read from them.
 */
import { service } from '@/framework'
import type { CircleComment, CircleId } from './records'

export { handleTaskReport as memberTaskReport } from '../integral/tasks'

export const getLike = (data: { id: CircleId }) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/columns/likes', data })

/** Takes a like back. */
export const cancel = (data: { id: CircleId }) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/columns/not_likes', data })

/**
 * Wraps a bare id for `getLike`, so both forms send the same request.
 */
export const neeedLikes = (id: CircleId) => getLike({ id })

export const cancelLikes = (id: CircleId) => cancel({ id })

export const needCollect = (id: CircleId) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/columns/collect', data: { id } })

export const cancelCollect = (id: CircleId) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/columns/not_collect', data: { id } })

/** Tells the shop that the user wants what a post without products shows. */
export const want = (data: { id: CircleId }) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/columns/wants', data })

/** Reports one share. */
export const share = (data: { id: CircleId }) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/columns/shares', data })

/** Reports one download. */
export const materialDownNum = (id: CircleId) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/columns/downs', data: { id } })

/**
 * `list` can be missing, as it is in the empty fallback, so callers need a default for it.
 */
export const getUserComment = (data: { materialId: number }) =>
  service.postJson<{ list?: CircleComment[] }>({
    url: '/pym-moments/api/auth/columns/comment/list',
    data,
    fallback: {},
  })

export const UserSendComment = (data: { materialId: number; content: string }) =>
  service.postJson<unknown>({ url: '/pym-moments/api/auth/columns/comment/send', data })

export const DelUserComment = (data: { id: CircleId }) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/columns/comment/delete', data })
