/*
 * Answers the requests that read posts: the searchable feed, the user's collection, one post in
 * detail, a topic's head and the hot topics. Both feeds start from the public posts, narrow them
 * by the request's fields and cut out one page behind a cursor. Posts leave through
 * `describePost`, which adds what depends on the reader. Reading changes nothing except that a
 * search is added to the user's history.
 */
import type {
  getMaterial,
  materialCollectList,
  materialDetailList,
  SelectHotTopic,
  topicDetail,
} from '@/service/circle'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { findPost, publicPosts } from './book.ts'
import { categoriesAmong, categoryChips, isInCategory } from './categories.ts'
import { scene } from './column-tree.ts'
import { isPublic } from './post.ts'
import type { Post } from './post.ts'
import { recordSearch } from './search-history.ts'
import { findTopic, topics } from './topic-list.ts'
import { describePost, mentionedProducts } from './views.ts'

const PAGE_SIZE = 10
const HOT_TOPICS = 7

/**
 * Every word of the keyword must occur somewhere in the title, the content or the topic titles, in
 * any order and letter case. Words match as parts of longer ones too.
 */
function hasWords(post: Post, keyword: string) {
  // An unknown topic gives undefined, which `join` turns into an empty string.
  const topicTitles = post.topicIds.map((id) => findTopic(id)?.title)
  const text = [post.title, post.content, ...topicTitles].join(' ').toLowerCase()
  // An empty keyword splits into one empty word, which every text includes, so a feed without a
  // title keeps all posts.
  return keyword
    .toLowerCase()
    .split(/\s+/)
    .every((word) => text.includes(word))
}

/** A topic spans the columns, so the column that it was opened from doesn't narrow it. */
const matches = (
  post: Post,
  { cateId, navId, title = '', topicId, productId, columnId }: Call['fields'],
) =>
  (!cateId || isInCategory(post, Number(cateId))) &&
  (!navId || post.navId === Number(navId)) &&
  (!productId || post.productIds.includes(Number(productId))) &&
  (topicId
    ? post.topicIds.includes(Number(topicId))
    : !columnId || post.columnId === Number(columnId)) &&
  hasWords(post, title)

/** The cursor is the last post's time and id, so that a post added or removed above it shifts nothing. */
function feedPage({ world, account, fields }: Call, posts: Post[]) {
  // Without a cursor every time is below Infinity, so the first page starts at the top. With
  // "5000-9" the page goes on with posts older than 5000, or of that same time with an id above 9.
  // This needs `posts` sorted newest first, and by rising id where times are equal.
  const [time = Infinity, id = 0] = fields.pk ? fields.pk.split('-').map(Number) : []
  const rest = posts.filter(
    (post) => matches(post, fields) && (post.time < time || (post.time === time && post.id > id)),
  )
  // `rest` still includes this page: with 11 posts left `have` is true, with exactly 10 it is
  // false.
  const page = rest.slice(0, PAGE_SIZE)
  const last = page.at(-1)
  return {
    list: page.map((post) => describePost(world, post, account.uid)),
    pk: last ? `${last.time}-${last.id}` : '',
    have: rest.length > PAGE_SIZE,
  }
}

/** What the author has typed is passed on unescaped, as the real back end does. */
const bodyOf = ({ richText, content }: Post) =>
  richText ??
  content
    .split('\n')
    .map((line) => `<p>${line}</p>`)
    .join('')

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/columns/new_list/search'(
    call: Call,
  ): Answer<typeof materialDetailList> {
    const keyword = call.fields.title?.trim()
    // Later pages repeat the title along with a cursor, so only the first page counts as a search.
    if (keyword && !call.fields.pk) recordSearch(call.world, call.account.uid, keyword)
    return feedPage(call, publicPosts(call.world))
  },

  'POST /pym-moments/api/auth/columns/new_list/collect'(
    call: Call,
  ): Answer<typeof materialCollectList> {
    const { world, account } = call
    // The order is that of the posts' times, not of when the user collected them.
    return feedPage(
      call,
      publicPosts(world).filter(({ collectedBy }) => collectedBy.includes(account.uid)),
    )
  },

  'POST /pym-moments/api/auth/columns/material'({
    world,
    account,
    fields,
  }: Call<{ id: string }>): Answer<typeof getMaterial> {
    const post = findPost(world, fields.id)
    // A post that exists but isn't public is answered like a missing one, with null instead of a
    // refusal.
    if (!post || !isPublic(post)) return null
    const products = mentionedProducts(world, post)
    // `content` has to follow the spread, as it replaces the plain text with the HTML body.
    return {
      ...describePost(world, post, account.uid),
      content: bodyOf(post),
      productInfos: products.length ? products : undefined,
    }
  },

  'POST /pym-moments/api/auth/columns/new_list/topic'({
    world,
    fields,
  }: Call<{ topicId: string }>): Answer<typeof topicDetail> {
    const topic = findTopic(fields.topicId)
    if (!topic) throw new Refusal('话题不存在')
    const posts = publicPosts(world).filter(({ topicIds }) => topicIds.includes(topic.id))
    const categories = categoriesAmong(posts)
    // Writers count once however many posts they have: 96 joined plus three posts by two writers
    // makes 98. A single category gives no chips, since there would be nothing to choose between.
    return {
      topicId: topic.id,
      title: topic.title,
      topicBanner: scene(topic.scene),
      joinCount: topic.joined + new Set(posts.map(({ uid }) => uid)).size,
      categories: categories.length > 1 ? categoryChips(categories) : [],
    }
  },

  'POST /pym-moments/api/auth/topic/hot': (): Answer<typeof SelectHotTopic> =>
    topics.slice(0, HOT_TOPICS).map(({ id, title }) => ({ id, title })),
}
