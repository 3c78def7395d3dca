/*
 * Checks the life of a user's own post through the endpoints: editing, review, taking back and the
 * refusals. The tests go through a client logged in as the writer, and `submit` sends back what
 * `check` returned with a few fields changed, so they also prove that the two shapes fit together.
 */
import { expect, test } from 'vitest'
import type { PageResult } from '@/framework/page-result'
import type { CircleMaterial } from '@/service/circle'
import { createClient } from '../../gateway/test-client.ts'
import { reviewSection } from './review.ts'

function startWriting() {
  const { send, logIn, world } = createClient()
  logIn('10000006023')
  const call = (path: string, fields?: object) =>
    send(`POST /pym-moments/api/auth/material/user/${path}`, fields)
  const read = (id: number) => call('check', { id }).data as CircleMaterial
  const submit = (id: number, fields = {}) => call('submit', { ...read(id), isDraft: 0, ...fields })
  return { call, read, submit, logIn, world }
}

test('editing keeps the likes, and taking a post back clears them', () => {
  const { call, read, submit, world } = startWriting()
  expect(submit(18).data).toEqual({ needPop: true })
  expect(read(18)).toMatchObject({ state: 2, likeNum: 73 })
  // Called as the panel would, with the id as a string.
  reviewSection.calls!['reject-post']!(world, { id: '18', reason: '太模糊' })
  expect(read(18)).toMatchObject({ state: -1, reason: '太模糊' })
  // A rejected post can't be revoked, so it has to go back into review first. Revoking then sets
  // its time to now, which puts it ahead of the older drafts 903 and 904.
  submit(18)
  call('revoke', { id: 18 })
  const drafts = call('draft').data as PageResult<CircleMaterial>
  expect(drafts.list[0]).toMatchObject({ id: 18, state: 1, likeNum: 0 })
})

test("incomplete posts and other people's posts are refused", () => {
  const { call, submit, logIn } = startWriting()
  // Splitting ",/a.jpg" at the comma gives an empty first image, which is refused.
  expect(submit(903, { image: ',/a.jpg' }).msg).toBe('图片不正确')
  expect(submit(903, { content: ' ' }).msg).toBe('请填写内容')
  // The same post without text is accepted as a draft, because its title and images remain.
  expect(submit(903, { content: '', isDraft: 1 }).code).toBe(0)
  expect(call('delete', { id: 18 }).msg).toBe('只能删除草稿')
  logIn('10000006022')
  expect(call('delete', { id: 903 }).msg).toBe('素材不存在')
})
