/*
 * Opens the topic page by its address and checks what it sends: two searches, the second caused by
 * scrolling to the bottom, and one completion report with the sharer's id from the query.
 */
import { answer, fill, logIn, openPage, sentData, settle } from '@tests/support'
import { expect, test } from 'vitest'
import { callHook } from '@/kit/pages/hooks'
import { topPage } from '@/kit/pages/stack'
import TopicPage from './topic.vue'

test('a topic without categories loads, and its next page ignores an unconfirmed keyword', async () => {
  logIn()
  answer('/new_list/topic', { topicId: 7, title: '周末' })
  answer('/new_list/search', { list: [], pk: 'P2', have: true })
  await openPage(TopicPage, '/sp-user/circle/topic?id=7&fromUid=6021')
  await fill({ 请输入您要找的素材: '草帽' })
  // The keyword is typed but not confirmed, so page two repeats the empty title and adds only the
  // cursor P2.
  callHook(topPage()!.view, 'onReachBottom')
  await settle()
  expect(sentData('/new_list/search')).toMatchObject([
    { topicId: '7', title: '', pk: '' },
    { topicId: '7', title: '', pk: 'P2' },
  ])
  expect(sentData('/complete/report')).toEqual([
    { matter: 6, busObj: '{"type":1}', fromUid: '6021' },
  ])
})
