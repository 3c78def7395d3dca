/*
 * Drives the column page through its tabs, category chips and paged feed on canned answers. The
 * shared setup gives two columns and an endless feed, and single tests replace an answer before
 * the tap that needs it. Recorded requests prove what was asked for, and button labels prove what
 * the page made of the answers.
 */
import {
  answer,
  answerOnce,
  buttons,
  element,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { callHook } from '@/kit/pages/hooks'
import { topPage } from '@/kit/pages/stack'
import ColumnPage from './second-index.vue'

const feed = '/new_list/search'
const categories = [
  { cateId: 5, cateName: '精选' },
  { cateId: 6, cateName: '手提包' },
]
const post = { id: 1, title: '新月包', likeNum: 999, shareNum: 3 }
/**
 * The complete feed request with nothing chosen; tests override just the keys they expect to be
 * filled.
 */
const noFilter = {
  cateId: '',
  navId: '',
  title: '',
  topicId: '',
  productId: '',
  pk: '',
  columnId: '',
}

/**
 * Calls the hook of the page on top directly, in place of scrolling.
 */
async function reachBottom() {
  callHook(topPage()!.view, 'onReachBottom')
  await settle()
}

const openColumn = (query = '?columnId=11&type=1') =>
  openPage(ColumnPage, `/sp-user/circle/second-index${query}`)

beforeEach(() => {
  logIn()
  answer('/column_nav', {
    columns: [11, 12].map((columnId) => ({ columnId, columnTitle: `栏目${columnId}` })),
  })
  answer('/search_list', [{ columnId: 1, columnName: '穿搭', subColumns: [{ columnId: 12 }] }])
  answer('/new_list/column', { categories })
  // The id grows with the number of requests, so a further page brings a new post; `have` and `pk`
  // keep promising another one.
  answer(feed, () => ({ list: [{ ...post, id: sentData(feed).length }], pk: 'P2', have: true }))
})

// The unusable column id ends at 12, the one sub-column in the search list, and not at 11, which
// comes first in the navigation. Scrolling passes on `pk`, and another chip must clear it again.
test('the first chip starts the feed, and every chip starts at the first page', async () => {
  await openColumn('?columnId=oops')
  await reachBottom()
  await tap('手提包')
  expect(sentData(feed)).toEqual([
    { ...noFilter, columnId: '12', cateId: '5' },
    { ...noFilter, columnId: '12', cateId: '5', pk: 'P2' },
    { ...noFilter, columnId: '12', cateId: '6' },
  ])
})

// The single feed request is the one for column 11. Neither the tab nor reaching the bottom may
// send another.
test('a column without categories shows no posts, not even those of the column before', async () => {
  await openColumn()
  answer('/new_list/column', {})
  await tap('栏目12')
  await reachBottom()
  expect(text()).not.toContain('新月包')
  expect(sentData(feed)).toHaveLength(1)
})

// Column 12 is asked first but answers last, when 11 is open again. Its chip must not replace
// those of 11.
test('the slow answer for a tab that was left is dropped', async () => {
  await openColumn()
  const release = holdAnswer('/new_list/column')
  await tap('栏目12')
  answer('/new_list/column', { categories })
  await tap('栏目11')
  await release({ categories: [{ cateId: 9, cateName: '海边' }] })
  expect(buttons()).toContain('手提包')
  expect(buttons()).not.toContain('海边')
})

// The accepted like turns 999 into 1000, shown as 1k. The next tap follows too quickly and must
// not take the like back; after a second it does send the cancellation, whose refusal leaves the
// button pressed.
test('a like is sent once for two taps, and counts only when accepted', async () => {
  await openColumn()
  const release = holdAnswer('/columns/likes')
  await tap('点赞 999')
  await tap('点赞 999')
  await release(null)
  await tap('点赞 1k')
  expect(sentData('/columns/likes')).toHaveLength(1)
  expect(sentData('/not_likes')).toEqual([])
  await settle(1000)
  answer('/not_likes', refusal('稍后再试'))
  await tap('点赞 1k')
  expect(toast()).toBe('稍后再试')
  expect(element('.is-like').getAttribute('aria-pressed')).toBe('true')
})

// Starting from 3, two shares give 5, but just 4 when `isSelf` is set.
test.each([
  [true, '分享 4'],
  [false, '分享 5'],
])('two shares of a post with isSelf %s read %s and are not reported', async (isSelf, label) => {
  answer(feed, { list: [{ ...post, isSelf }] })
  await openColumn()
  await tap(/^分享/)
  await tap(/^分享/)
  expect(buttons()).toContain(label)
  expect(sentData('/columns/shares')).toEqual([])
})

// The first tap gets no answer although the follow was stored, so the page has to learn the state
// from the column, which now says `isLike` 1. The second tap is refused outright and changes
// nothing.
test('after a lost answer the column tells whether it is followed', async () => {
  answer('/new_list/column', { categories, image: 'a.webp' })
  await openColumn()
  answerOnce('/user/likes', networkError, refusal('请稍后再试'))
  answer('/new_list/column', { categories, image: 'a.webp', isLike: 1 })
  await tap('关注栏目')
  expect(toast()).toBe('当前网络不给力 >_<')
  await settle(1000)
  await tap('已关注')
  expect(toast()).toBe('请稍后再试')
  expect(buttons()).toContain('已关注')
})
