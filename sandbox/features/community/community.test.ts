/*
 * Runs the community endpoints through a test client and checks the rules that span several
 * requests: paging, likes, comments, search history and column marks. Each test calls `start` for
 * a client of its own, then sends requests and compares the answers. Expected numbers and ids rest
 * on the sample posts, so a change to the samples can break them.
 */
import { expect, it } from 'vitest'
import type { PageResult } from '@/framework/page-result'
import type { CircleColumn, CircleComment, CircleMaterial } from '@/service/circle'
import { POST_STATE } from '@/service/circle/codes'
import { createClient } from '../../gateway/test-client.ts'
import { findPost, publicPosts } from './book.ts'

function start() {
  const { send, logIn, world } = createClient()
  // A test can log in as someone else later: the world stays, so the second reader sees what the
  // first one did.
  logIn('10000006020')
  const post = (path: string, fields = {}) => send(`POST /pym-moments/api/auth/${path}`, fields)
  const feed = (fields = {}) =>
    post('columns/new_list/search', fields).data as PageResult<CircleMaterial>
  return { world, logIn, post, feed }
}

it('pages through every post once, also when one above the cursor is withdrawn', () => {
  const { world, feed } = start()
  const expected = publicPosts(world).map(({ id }) => id)
  let page = feed()
  const ids = page.list.map(({ id }) => id)
  // Withdrawn between the first page and the second. With a cursor that counted posts, the rest
  // would move up by one and a post would be skipped.
  findPost(world, ids[0]!)!.state = POST_STATE.DRAFT
  while (page.have) {
    page = feed({ pk: page.pk })
    ids.push(...page.list.map(({ id }) => id))
  }
  expect(ids).toEqual(expected)
})

it('counts a repeated like once, for every reader', () => {
  const { post, feed, logIn } = start()
  const shown = () => feed({ title: '四种颜色' }).list[0]!
  post('columns/likes', { id: 9 })
  post('columns/likes', { id: 9 })
  // Post 9 starts with an empty `likedBy`, so 215 is its 214 sample likes plus one; a second entry
  // would give 216.
  expect(shown()).toMatchObject({ likeNum: 215, isLike: 1, isSelf: false })
  logIn('10000006021')
  expect(shown()).toMatchObject({ likeNum: 215, isLike: 0, isSelf: true })
})

it('refuses empty comments, closed posts and the deletion of what others wrote', () => {
  const { post } = start()
  const send = (materialId: number, content: string) =>
    post('columns/comment/send', { materialId, content })
  expect(send(3, ' ').msg).toBe('请输入评论内容')
  expect(send(5, '好看').msg).toBe('评论功能暂未开启')
  send(3, '好看')
  const { list } = post('columns/comment/list', { materialId: 3 }).data as { list: CircleComment[] }
  // Post 3 has two sample comments by others, which are refused with 500. The third is the one
  // just sent, and its deletion succeeds with 0.
  expect(list.map(({ id }) => post('columns/comment/delete', { id }).code)).toEqual([500, 500, 0])
})

it('records a keyword once, the newest first', () => {
  const { post, feed } = start()
  // The empty title is a plain feed request and leaves no entry; the second 围巾 moves the first one
  // to the front.
  for (const title of ['围巾', '香水', '', '围巾']) feed({ title })
  expect(post('material/user/history', { type: 0 }).data).toEqual(['围巾', '香水'])
})

it('marks a column until the user has opened it', () => {
  const { post } = start()
  const isMarked = () =>
    (post('columns/new_list').data as CircleColumn[])[0]!.subColumns![0]!.redPoint
  expect(isMarked()).toBe(true)
  post('columns/new_list/column', { columnId: 11 })
  expect(isMarked()).toBe(false)
})
