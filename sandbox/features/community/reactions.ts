/*
 * Records what readers do with a public post: like, collect, want, share and download. The first
 * three keep a list of uids on the post, so they can be told apart by user; shares and downloads
 * are bare counters.
 */
import type {
  cancel,
  cancelCollect,
  getLike,
  materialDownNum,
  needCollect,
  share,
  want,
} from '@/service/circle'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { requirePublicPost } from './book.ts'

type PostCall = Call<{ id: string }>

const postOf = ({ world, fields }: PostCall) => requirePublicPost(world, fields.id)

/** Repeating it changes nothing. */
function mark(call: PostCall, list: 'likedBy' | 'collectedBy' | 'wantedBy', isOn: boolean) {
  const post = postOf(call)
  // Taking the user out first prevents duplicates: when 6022 likes a post liked by [6021, 6022],
  // the list is cut to [6021] and then restored. Removing a mark that was never set leaves the
  // same uids.
  const others = post[list].filter((uid) => uid !== call.account.uid)
  post[list] = isOn ? [...others, call.account.uid] : others
}

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/columns/likes': (call: PostCall): Answer<typeof getLike> =>
    mark(call, 'likedBy', true),

  'POST /pym-moments/api/auth/columns/not_likes': (call: PostCall): Answer<typeof cancel> =>
    mark(call, 'likedBy', false),

  'POST /pym-moments/api/auth/columns/collect': (call: PostCall): Answer<typeof needCollect> =>
    mark(call, 'collectedBy', true),

  'POST /pym-moments/api/auth/columns/not_collect': (
    call: PostCall,
  ): Answer<typeof cancelCollect> => mark(call, 'collectedBy', false),

  'POST /pym-moments/api/auth/columns/wants': (call: PostCall): Answer<typeof want> =>
    mark(call, 'wantedBy', true),

  'POST /pym-moments/api/auth/columns/shares'(call: PostCall): Answer<typeof share> {
    // Unlike a mark, every call counts, also a repeated one by the same user.
    postOf(call).shares++
  },

  'POST /pym-moments/api/auth/columns/downs'(call: PostCall): Answer<typeof materialDownNum> {
    const post = postOf(call)
    // Null, where the author hasn't chosen yet, refuses as well.
    if (!post.allowsDownload) throw new Refusal('作者未开放下载')
    post.downloads++
  },
}
