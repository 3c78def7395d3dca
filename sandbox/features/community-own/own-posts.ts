/*
 * Lets users list, open, save, take back and delete their own posts. A saved post becomes a draft,
 * or goes to review, or is approved at once when review is switched off. Taking it back makes it a
 * draft again, and only drafts can be deleted, so a public post must be revoked before it can go.
 * Handlers change the stored post object in place, after their checks have passed.
 */
import type {
  DelMaterial,
  getMyPage,
  getRevoke,
  MaterialSubmitRequest,
  OffShelfRevoke,
  SendArticle,
  ShowMaterial,
} from '@/service/circle'
import { POST_STATE } from '@/service/circle/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cursorPage } from '../../gateway/paging.ts'
import { addPost, findPost, postsOf, removePost } from '../community/book.ts'
import { isPublic, noReactions } from '../community/post.ts'
import type { Post } from '../community/post.ts'
import { describePost, mentionedProducts } from '../community/views.ts'
import { review } from './review.ts'
import { checkComplete, checkDraft, readContent } from './submission.ts'

const { APPROVED, DRAFT, IN_REVIEW } = POST_STATE

/**
 * A post that doesn't exist and one that belongs to somebody else get the same refusal, so the
 * reply doesn't tell them apart.
 */
function requireOwnPost({ world, account, fields }: Call<{ id?: number | string }>) {
  const post = findPost(world, fields.id ?? '')
  if (post?.uid !== account.uid) throw new Refusal('素材不存在')
  return post
}

/**
 * Adds the review state and the rejection reason to the ordinary description, for the owner's
 * eyes.
 */
const describe = ({ world }: Call<unknown>, post: Post) => ({
  ...describePost(world, post, post.uid),
  state: post.state,
  reason: post.reason,
})

function ownPage(call: Call, isListed: (post: Post) => boolean) {
  const page = cursorPage(postsOf(call.world, call.account.uid).filter(isListed), call.fields.pk)
  return { ...page, list: page.list.map((post) => describe(call, post)) }
}

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/material/user/home_page'(call: Call): Answer<typeof getMyPage> {
    // A missing or zero state lists everything but drafts. A negative state such as -1 is truthy
    // and still filters.
    const wanted = Number(call.fields.state)
    return ownPage(call, ({ state }) => (wanted ? state === wanted : state !== DRAFT))
  },

  'POST /pym-moments/api/auth/material/user/draft': (call: Call): Answer<typeof getRevoke> =>
    ownPage(call, ({ state }) => state === DRAFT),

  'POST /pym-moments/api/auth/material/user/check'(call: Call): Answer<typeof ShowMaterial> {
    const post = requireOwnPost(call)
    // `productIds` goes out as `goodsId`, the name that `submit` reads, so an edit form can send
    // these fields back.
    const { productIds: goodsId, topicIds, columnId } = post
    const productInfos = mentionedProducts(call.world, post)
    return { ...describe(call, post), goodsId, topicIds, columnId, productInfos }
  },

  /** An edited post keeps its reactions. */
  'POST /pym-moments/api/auth/material/user/submit'(
    call: Call<MaterialSubmitRequest>,
  ): Answer<typeof SendArticle> {
    const { world, fields, account, now } = call
    // Reading and checking come before the post is touched, so a refused edit changes nothing.
    const content = readContent(world, fields)
    if (fields.isDraft) checkDraft(content)
    else checkComplete(content)
    const submitted = review(world).isSkipped ? APPROVED : IN_REVIEW
    const state = fields.isDraft ? DRAFT : submitted
    if (fields.id) {
      const post = requireOwnPost(call)
      // Keeps the known length while the video stays the same, since not every URL tells it:
      // sample 904 has its 6 seconds set by hand.
      const duration = post.videoUrl === content.videoUrl ? post.duration : content.duration
      // Clears the old rejection reason and moves the post to the front. `content` holds no
      // reaction fields, which is why the likes survive.
      Object.assign(post, content, { duration, state, time: now, reason: undefined })
    } else addPost(world, account.uid, content, state)
    // True only when the post now waits for review, so not for drafts or while review is skipped.
    return { needPop: state === IN_REVIEW }
  },

  'POST /pym-moments/api/auth/material/user/revoke'(call: Call): Answer<typeof OffShelfRevoke> {
    const post = requireOwnPost(call)
    // Drafts and rejected posts are refused here.
    if (!isPublic(post) && post.state !== IN_REVIEW) throw new Refusal('当前状态不能下架')
    // Unlike an edit, this resets the reactions, so a post published again starts from zero.
    Object.assign(post, noReactions(), { state: DRAFT, time: call.now })
  },

  'POST /pym-moments/api/auth/material/user/delete'(call: Call): Answer<typeof DelMaterial> {
    const post = requireOwnPost(call)
    if (post.state !== DRAFT) throw new Refusal('只能删除草稿')
    removePost(call.world, post)
  },
}
