/*
 * Tests the post form in two layers: first the conversion from stored post to request, then the
 * mounted page with canned answers. The page tests follow publishing, saving drafts and leaving,
 * and judge them mainly by the bodies sent to `/user/submit` and by the pages still open.
 */
import {
  addresses,
  answer,
  dialog,
  fill,
  holdAnswer,
  logIn,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { beforeEach, expect, test, vi } from 'vitest'
import { bus } from '@/kit/bus'
import { back, push } from '@/kit/pages/stack'
import Releaseplanting from '../releaseplanting.vue'
import { emptyForm, storedFields, submitRequest } from './post-form'

const route = '/sp-user/circle/releaseplanting'
/**
 * Has neither a cover nor a `userDown`, which the fallback to a video frame and the question about
 * downloads both depend on.
 */
const video = {
  id: 7,
  classType: 2,
  title: '海边',
  content: '三件套',
  image: '',
  imageShare: '',
  videoUrl: '/oss/picture/a.mp4',
}

beforeEach(() => logIn())

test.each([
  [
    'an empty draft has no empty entries',
    { id: 7, classType: 1, image: '', videoUrl: '' },
    { image: '', imageShare: undefined },
  ],
  [
    'the first picture is shared',
    { id: 7, classType: 1, image: 'a,b' },
    { image: 'a,b', imageShare: 'a', videoUrl: '' },
  ],
  [
    'a video without a cover shares its first frame',
    video,
    { classType: 2, imageShare: '/oss/picture/a.mp4?vframe/jpg/offset/0/w/750', userDown: null },
  ],
  [
    'a cover and a refusal of downloads are kept',
    { ...video, imageShare: 'c', userDown: 0 },
    { imageShare: 'c', userDown: 0 },
  ],
])('%s', (_name, post, sent) => {
  // `storedFields` leaves `isVideo` out, so it is set here from the post's type.
  const form = { ...storedFields(post), isVideo: post.classType === 2 }
  // An empty entry would count as a picture in `isWorthKeeping`.
  expect([...form.pictures, ...form.videos, ...form.covers]).not.toContain('')
  expect(submitRequest(form, 0)).toMatchObject({ id: 7, ...sent })
})

test('a new post has no id, and a new draft an empty one', () => {
  expect([submitRequest(emptyForm(), 0).id, submitRequest(emptyForm(), 1).id]).toEqual([
    undefined,
    '',
  ])
})

// The picture's address contains `?` and `&`, so it is encoded in the route and must come back
// whole in the request.
test('a refusal keeps the form, and a success is sent once however often it is tapped', async () => {
  const changed = vi.fn()
  bus.on('circleIndex', changed)
  await openPage(
    Releaseplanting,
    `${route}?utype=2&gotype=1&img=${encodeURIComponent('/a.jpg?x=1&y=2')}`,
  )
  await fill({ 填写标题: '新包' })
  answer('/user/submit', refusal('请填写内容'))
  await tap('发布')
  expect(toast()).toBe('请填写内容')

  await settle(1000)
  // While the answer is held, `isSending` blocks both buttons; after it, `isPublished` does. That
  // leaves two requests in total: the refused one and the accepted one.
  const release = holdAnswer('/user/submit')
  await tap('发布')
  await tap('存草稿')
  await settle(1000)
  await release({})
  await tap('发布')
  await tap('存草稿')
  expect(sentData('/user/submit')).toMatchObject([{}, { title: '新包', image: '/a.jpg?x=1&y=2' }])
  // Covers the 500 ms that the page waits before it leaves after a success.
  await settle(1500)
  expect(addresses()).toEqual([])
  // The change is announced when the page's scope ends, so two requests still make one event.
  expect(changed).toHaveBeenCalledOnce()
  bus.off('circleIndex', changed)
})

// The other page opens within the 500 ms before leaving. `leave` then finds its own page no longer
// in front and goes nowhere.
test('a page opened right after publishing stays open', async () => {
  answer('/user/submit', {})
  await openPage(Releaseplanting, `${route}?utype=2&gotype=1`)
  await tap('发布')
  void push('/sp-user/user/about')
  await settle(1000)
  expect(addresses()).toEqual([`${route}?utype=2&gotype=1`, '/sp-user/user/about'])
})

// The missing download choice stops publishing before anything is sent, but doesn't stop a draft.
// The first back press opens the dialog, and the second must leave it open because it is
// persistent. The content has no field in the video form, yet has to survive the round trip.
test('an edited video needs its download choice, and asks before leaving', async () => {
  answer('/user/check', video)
  await openPage(Releaseplanting, `${route}?id=7&utype=3&gotype=2`)
  await tap('发布')
  expect(toast()).toBe('请选择是否允许下载视频')
  back(1, 'system')
  await settle()
  back(1, 'system')
  await settle()
  expect(dialog()).toMatchObject({ title: '保存为草稿' })
  await tap('保存至草稿')
  expect(sentData('/user/submit')).toMatchObject([{ id: 7, isDraft: 1, content: '三件套' }])
})

// The first save returns no id, so the second looks it up by the title sent before, not the one
// typed since. Draft 9 has another title; 3 and 8 match, and the higher id wins.
test('a form that stays open after saving replaces its own draft', async () => {
  const draft = { classType: 1, title: '新包', imageShare: '' }
  answer('/user/submit', {})
  answer('/user/draft', {
    list: [
      { ...draft, id: 9, title: '旧包' },
      { ...draft, id: 3 },
      { ...draft, id: 8 },
    ],
  })
  await openPage(Releaseplanting, `${route}?utype=2&gotype=1`)
  await fill({ 填写标题: '新包' })
  await tap('存草稿')
  await tap('取消')
  await fill({ 填写标题: '新包到了' })
  await settle(1000)
  await tap('存草稿')
  expect(sentData('/user/submit')).toMatchObject([{ id: '' }, { id: 8, title: '新包到了' }])
})

// With the form on screen, saving would send empty fields under id 7. A failed load must therefore
// offer a reload instead of the form.
test('a post that has not loaded cannot be overwritten', async () => {
  answer('/user/check', refusal('请稍后再试'))
  await openPage(Releaseplanting, `${route}?id=7&utype=2`)
  expect(text()).toContain('点击重新加载')
  expect(text()).not.toContain('存草稿')
})
