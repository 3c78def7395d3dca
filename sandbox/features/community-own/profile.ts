/*
 * Serves the figures on a user's own page and stores the background picture chosen for it. The
 * figures are counted afresh from the user's posts at each request, so they need no upkeep when a
 * post changes; only the background is stored, by uid.
 */
import type { getMyUserCenter, uploadBackgroundImg } from '@/service/circle'
import { POST_STATE } from '@/service/circle/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { sum } from '../../money.ts'
import { table } from '../../world.ts'
import { postsOf } from '../community/book.ts'
import { countsOf, isPublic } from '../community/post.ts'

/** By uid. */
const backgrounds = table('communityBackgrounds', (): Record<number, string> => ({}))

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/material/user/stat'({
    world,
    account: { uid },
  }: Call): Answer<typeof getMyUserCenter> {
    // Holds posts in every state. The reaction sums below cover them all, while `materialNum`
    // counts public posts and `draftNum` drafts, so a post in review or rejected appears in
    // neither number.
    const own = postsOf(world, uid)
    const counts = own.map(countsOf)
    return {
      materialNum: own.filter(isPublic).length,
      draftNum: own.filter(({ state }) => state === POST_STATE.DRAFT).length,
      likeNum: sum(counts, ({ likeNum }) => likeNum),
      commentNum: sum(counts, ({ commentNum }) => commentNum),
      shareNum: sum(counts, ({ shareNum }) => shareNum),
      collectNum: sum(counts, ({ collectNum }) => collectNum),
      downloadNum: sum(counts, ({ downloadNum }) => downloadNum),
      needCompress: true,
      bgImage: backgrounds(world)[uid] ?? '',
    }
  },

  'POST /pym-moments/api/auth/columns/user_config/save'({
    world,
    account,
    fields,
  }: Call): Answer<typeof uploadBackgroundImg> {
    // A blank picture is refused, so a background can be replaced here but not removed.
    if (!fields.bgImage) throw new Refusal('请选择背景图')
    backgrounds(world)[account.uid] = fields.bgImage
  },
}
