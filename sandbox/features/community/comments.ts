/*
 * Answers the requests that list, add and delete the comments under a post. Comments live in the
 * post's own `comments` array, so whatever is sent or deleted here shows in the next list and in
 * the comment count of the feeds. Listing joins each comment with its writer's profile. Deleting
 * is given only a comment's id, so it has to look through the posts to find it.
 */
import type { DelUserComment, getUserComment, UserSendComment } from '@/service/circle'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import { authorOf } from './authors.ts'
import { publicPosts, requirePublicPost } from './book.ts'
import { displayTime } from './views.ts'

/**
 * Measured on the trimmed text in UTF-16 units: 500 pass, 501 are refused, and many emoji count as
 * two.
 */
const LONGEST_COMMENT = 500

/** Above the ids of the samples. */
const ids = table('communityCommentIds', () => ({ last: 100_000 }))

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/columns/comment/list'({
    world,
    fields,
  }: Call<{ materialId: number }>): Answer<typeof getUserComment> {
    const list = requirePublicPost(world, fields.materialId).comments.map((comment) => {
      const { name, photo, ...frame } = authorOf(world, comment.uid)
      return {
        ...frame,
        id: comment.id,
        userId: comment.uid,
        userName: name,
        userPhoto: photo,
        content: comment.content,
        updateTime: displayTime(comment.time),
        isDel: Number(Boolean(comment.isPinned)),
      }
    })
    return { list }
  },

  'POST /pym-moments/api/auth/columns/comment/send'({
    world,
    account,
    fields,
    now,
  }: Call<{ materialId: number; content?: string }>): Answer<typeof UserSendComment> {
    const post = requirePublicPost(world, fields.materialId)
    const content = fields.content?.trim()
    // Checked before the text, so a closed post gives this message even for an empty comment.
    if (post.isClosedToComments) throw new Refusal('评论功能暂未开启')
    if (!content) throw new Refusal('请输入评论内容')
    if (content.length > LONGEST_COMMENT) throw new Refusal(`评论不能超过${LONGEST_COMMENT}个字`)
    // Appending keeps the list in the order of writing. The counter is raised first, so the first
    // comment sent gets 100001.
    post.comments.push({ id: ++ids(world).last, uid: account.uid, content, time: now })
  },

  'POST /pym-moments/api/auth/columns/comment/delete'({
    world,
    account,
    fields,
  }: Call): Answer<typeof DelUserComment> {
    // `comments` is the post's own array, so the splice below changes the stored post.
    for (const { comments } of publicPosts(world)) {
      const index = comments.findIndex(
        ({ id, uid, isPinned }) => id === Number(fields.id) && uid === account.uid && !isPinned,
      )
      if (index >= 0) return void comments.splice(index, 1)
    }
    // One message covers an unknown id, another user's comment and a pinned one.
    throw new Refusal('评论不存在或不能删除')
  },
}
