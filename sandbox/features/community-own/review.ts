/*
 * Gives the panel a queue for judging users' posts and a switch that turns review off. The section
 * draws each waiting post with its forms, and a form's action ends in the key of the handler in
 * `calls` that it triggers. A verdict is merged into the stored post, which then drops out of the
 * queue because its state is no longer IN_REVIEW.
 */
import { POST_STATE } from '@/service/circle/codes'
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { authorOf } from '../community/authors.ts'
import { posts } from '../community/book.ts'
import type { Post } from '../community/post.ts'

/**
 * Read by the `submit` endpoint when a post is saved, so the two share this one switch.
 */
export const review = table('postReview', () => ({ isSkipped: false }))

const waiting = (world: World) => posts(world).filter(({ state }) => state === POST_STATE.IN_REVIEW)

/**
 * Searches only the waiting posts, so a second click on a decided post, an unknown id or a missing
 * one does nothing.
 */
function decide(world: World, id: string | undefined, verdict: Partial<Post>) {
  const post = waiting(world).find((one) => one.id === Number(id))
  if (post) Object.assign(post, verdict)
}

const showPost = (world: World, { id, uid, title, content, cover }: Post) =>
  html`<li>
    <small>${authorOf(world, uid).name} · ${title}</small>
    ${content} <img src="${cover}" width="44" alt="" />
    <form action="/sandbox/approve-post"><button name="id" value="${id}">通过</button></form>
    <form action="/sandbox/reject-post">
      <input name="reason" aria-label="驳回原因" value="图片不够清晰，请重新拍摄" />
      <button name="id" value="${id}">驳回</button>
    </form>
  </li>`

/**
 * Approval sets the time to now, so the post appears as newly published; rejection leaves the time
 * alone. An empty reason is replaced by the default text.
 */
export const reviewSection: Section = {
  title: '素材审核',
  show: (world) =>
    html`${showList(
        waiting(world).map((post) => showPost(world, post)),
        '用户发布的素材会在这里等待审核。',
      )}
      <form action="/sandbox/toggle-post-review">
        <button>${review(world).isSkipped ? '恢复人工审核' : '改为免审核'}</button>
      </form>`,
  calls: {
    'approve-post': (world, { id }) =>
      decide(world, id, { state: POST_STATE.APPROVED, time: now(world) }),
    'reject-post': (world, { id, reason }) =>
      decide(world, id, { state: POST_STATE.REJECTED, reason: reason || '内容不符合社区规范' }),
    'toggle-post-review'(world) {
      // Affects later submissions only: posts already waiting stay in the queue until they are
      // decided.
      review(world).isSkipped = !review(world).isSkipped
    },
  },
}
