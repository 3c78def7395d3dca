/*
 * Mounts the post detail page on canned answers and drives it by taps and back steps. The page
 * stack, the recorded requests and the toasts show the outcome. The video tests cover the order in
 * which the detail and its controls overlay open and close; the others cover wanting, liking and
 * commenting.
 */
import {
  addresses,
  answer,
  answerOnce,
  buttons,
  element,
  fill,
  holdAnswer,
  logIn,
  openPage,
  rawAnswer,
  sentData,
  settle,
  tap,
  texts,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { back, push } from '@/kit/pages/stack'
import Detail from './detail.vue'

const route = '/sp-user/circle/detail'
const overlay = '/sp-user/circle/app-video-control'
const video = { id: 2, classType: 2, videoUrl: 'v.mp4' }
/**
 * Queries are cut off because the overlay's address carries the whole post as JSON.
 */
const routes = () => addresses().map((address) => address.split('?')[0])

beforeEach(() => logIn({ uid: 6021 }))

// The scene decodes to `cid=2`, which must serve as the post's id. One `back()` closes the
// overlay, and the detail follows after the 100 ms of `leaveSoon`.
test('a video gets one overlay, and its page leaves with it', async () => {
  answer('/columns/material', video)
  await openPage(Detail, `${route}?scene=cid%3D2`)
  expect(sentData('/columns/material')).toEqual([{ id: '2' }])
  expect(routes()).toEqual([route, overlay])
  back()
  await settle(100)
  expect(routes()).toEqual([])
})

// The new page is on top when the 100 ms have passed, so `leaveSoon` must not call `back()`, which
// would close that page. Once it is gone the detail is in front again without its overlay, and
// leaves too.
test('a page opened just after the overlay has closed is not closed in place of the detail', async () => {
  answer('/columns/material', video)
  await openPage(Detail, `${route}?id=2`)
  back()
  void push('/sp-user/user/about')
  await settle(1000)
  expect(routes()).toEqual([route, '/sp-user/user/about'])
  back()
  await settle(100)
  expect(routes()).toEqual([])
})

// The answer is held until the page has left the stack. An overlay pushed then would have no
// detail beneath it.
test('a video that arrives after its page has closed opens no overlay', async () => {
  const release = holdAnswer('/columns/material')
  await openPage(Detail, `${route}?id=2`)
  back()
  await release(video)
  expect(routes()).toEqual([])
})

test('a post without products is wanted once', async () => {
  answer('/columns/material', { id: 5, classType: 1, productInfos: [] })
  await openPage(Detail, `${route}?id=5`)
  await tap('我想要')
  // The long pause rules out that the second tap is dropped merely as part of a double tap.
  await settle(3000)
  await tap('我想要')
  expect(toast()).toBe('已经收到你的期望！')
  expect(sentData('/columns/wants')).toEqual([{ id: '5' }])
})

// The expired login must not leave the like button busy or the login request spent: the same tap
// has to open the login page a second time.
test('a like asks for a login again after an expired one was dismissed', async () => {
  answer('/columns/material', { id: 5, classType: 1 })
  await openPage(Detail, `${route}?id=5`)
  answerOnce('/columns/likes', rawAnswer({ code: 500101 }))
  await tap('点赞 0')
  back(1, 'system')
  await settle(1000)
  await tap('点赞 0')
  expect(routes()).toEqual([route, '/sp-user/user/login'])
})

// An emoji takes two UTF-16 units, so the limit has to count whole characters: 61 of them are cut
// to 56, and none is split. Missing content reads as an empty text. Of the two comments by user
// 6021, just the one with `isDel` 1 gets the button.
test('comments collapse from 61 characters on, and only a deletable own one offers deletion', async () => {
  answer('/columns/material', { id: 1, classType: 1, isComment: 1, commentNum: 3 })
  const list = [
    { id: 1, userId: 6021, isDel: 0, content: '好'.repeat(60) },
    { id: 2, userId: 6021, isDel: 1, content: '😀'.repeat(61) },
    { id: 3, userId: 6022, isDel: 0, content: null },
  ]
  answer('/comment/list', { list })
  await openPage(Detail, `${route}?id=1`)
  await tap('评论 3')
  expect(texts('.circle-comment-row p')).toEqual(['好'.repeat(60), `${'😀'.repeat(56)}…展开`, ''])
  expect(buttons().filter((name) => name === '删除')).toHaveLength(1)
})

test('a comment is sent once by two quick Enters', async () => {
  answer('/columns/material', { id: 1, classType: 1, isComment: 1, commentNum: 0 })
  answer('/comment/list', { list: [] })
  await openPage(Detail, `${route}?id=1`)
  await tap('评论 0')
  await fill({ '我也来说点什么~': '好看' })
  // The event is dispatched directly, so the second one arrives even if a button would be disabled
  // by then.
  for (let enters = 0; enters < 2; enters++) {
    element('.circle-comment-field').dispatchEvent(new Event('submit'))
    await settle()
  }
  expect(sentData('/comment/send')).toEqual([{ materialId: 1, content: '好看' }])
})
