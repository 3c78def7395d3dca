/*
 * Drives the list through a host component that stores its result, and checks the requests it
 * sends, the rows it shows and the `loadFinish` events. `func` plays the server, with answers
 * queued in the order of the requests. The cases cover both kinds of paging, retrying, reloading
 * while requests are under way, and refilling after a row is removed.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h, nextTick } from 'vue'
import type { PageResult } from '@/framework/page-result'
import { callHook } from '@/kit/pages/hooks'
import { topPage } from '@/kit/pages/stack'
import { deferred, mount, settle, tap } from '@tests/support'
import CommonList from './common-list.vue'

type Result = Partial<PageResult<string>> | string[]

const func = vi.fn<(request: object) => unknown>()
vi.spyOn(console, 'error').mockImplementation(() => {})

/**
 * The host plays the part of `v-model`: `onInput` stores the result and `value` passes it back. It
 * also renders the rows as joined text, so `textContent` shows rows and footer together.
 */
function open(props: object) {
  const component = defineComponent({
    data: () => ({ result: undefined as Result | undefined, ends: [] as boolean[] }),
    render() {
      // Without paging the result is a plain array, otherwise a page with a `list`.
      const rows = () => (Array.isArray(this.result) ? this.result : this.result?.list)
      const bound = {
        ref: 'list',
        value: this.result,
        func,
        onInput: (result: Result) => (this.result = result),
        onLoadFinish: (isEnd: boolean) => this.ends.push(isEnd),
        ...props,
      }
      return h(CommonList, bound, () => rows()?.join(''))
    },
  })
  const { root, view: page, unmount } = mount(component)
  const list = page.$refs.list as InstanceType<typeof CommonList>
  return { page, list, root, unmount }
}

const requests = () => func.mock.calls.map(([request]) => request)

/**
 * Queues an answer that the test settles later. The next request without an answer takes the
 * oldest one queued.
 */
function holdResult() {
  const pending = deferred<Result>()
  func.mockReturnValueOnce(pending.promise)
  return pending
}

// A reset also drops queued answers, which clearing the calls alone would leave for the next test.
beforeEach(() => void func.mockReset())

// A total of 0 counts as no total: with `pageSize` 1, the one-row pages are full and loading goes
// on until the empty third answer.
test.each([
  {
    rule: 'cursor paging continues while there is more',
    props: { listType: 'pk', params: { kind: 1 } },
    answers: [
      { list: ['a', 'b'], pk: 'P1', have: true },
      { list: ['c'], pk: 'P2', have: false },
    ],
    requested: [
      { pk: '', kind: 1 },
      { pk: 'P1', kind: 1 },
    ],
    shown: 'abc到底啦～',
  },
  {
    rule: 'a cursor in `params` wins',
    props: { listType: 'pk', params: { pk: 'own' }, isShowEmpty: false },
    answers: [{ list: [], have: false }],
    requested: [{ pk: 'own' }],
    shown: '',
  },
  {
    rule: 'number paging ends at the total',
    props: { listType: 'page', pageSize: 2 },
    answers: [
      { list: ['a', 'b'], total: 4 },
      { list: ['c', 'd'], total: 4 },
    ],
    requested: [
      { pageNum: 1, pageSize: 2 },
      { pageNum: 2, pageSize: 2 },
    ],
    shown: 'abcd到底啦～',
  },
  {
    rule: 'without a total, a short page ends the list',
    props: { listType: 'page', params: { pageSize: 1 } },
    answers: [{ list: ['a'], total: 0 }, { list: ['b'] }, {}],
    requested: [
      { pageNum: 1, pageSize: 1 },
      { pageNum: 2, pageSize: 1 },
      { pageNum: 3, pageSize: 1 },
    ],
    shown: 'ab到底啦～',
  },
  {
    rule: 'an empty page ends the list below its total',
    props: { listType: 'page', noFinish: true },
    answers: [
      { list: ['a'], total: 3 },
      { list: [], total: 3 },
    ],
    requested: [
      { pageNum: 1, pageSize: 10 },
      { pageNum: 2, pageSize: 10 },
    ],
    shown: 'a',
  },
  { rule: 'no paging', props: {}, answers: [['a', 'b']], requested: [{}], shown: 'ab到底啦～' },
  { rule: 'an empty result', props: {}, answers: [[]], requested: [{}], shown: '暂无数据' },
])('$rule', async ({ props, answers, requested, shown }) => {
  for (const answer of answers) func.mockResolvedValueOnce(answer)
  const { page, list, root } = open(props)
  // Loads once more than there are answers, to show that a finished list sends no further request.
  for (let turn = 0; turn <= answers.length; turn++) await list.onload()
  expect(requests()).toEqual(requested)
  expect(page.ends).toEqual(answers.map((_, index) => index === answers.length - 1))
  expect(root.textContent).toBe(shown)
})

// Only the `endless` list reacts to the page's bottom, so two arrivals make two requests, and none
// follows after it is unmounted.
test('an endless list grows at the end of its page, while it is there', async () => {
  func.mockResolvedValue({ list: ['a'], total: 9 })
  const { root: plain } = open({ listType: 'page', pageSize: 1 })
  const { root, unmount } = open({ listType: 'page', pageSize: 1, endless: true })
  const reachBottom = () => Promise.all(callHook(topPage()!.view, 'onReachBottom'))
  await reachBottom()
  await reachBottom()
  expect([plain.textContent, root.textContent]).toEqual(['', 'aa'])

  unmount()
  await reachBottom()
  expect(func).toHaveBeenCalledTimes(2)
})

test('a failed page keeps the loaded rows, and a tap retries it', async () => {
  func.mockResolvedValueOnce({ list: ['a'], total: 2 }).mockRejectedValueOnce('offline')
  const { list, root } = open({ listType: 'page', pageSize: 1 })
  await list.onload()
  await list.onload()
  expect(root.textContent).toBe('a出错啦，点击重新加载')

  func.mockResolvedValueOnce({ list: ['b'], total: 2 })
  await tap('出错啦，点击重新加载')
  expect(root.textContent).toBe('ab到底啦～')
  // The retry asks for page 2 again, because a failure doesn't advance the progress.
  expect(requests()[2]).toEqual(requests()[1])
})

test('responses to requests from before a reload are dropped', async () => {
  const [old, failing, newest] = [holdResult(), holdResult(), holdResult()]
  const { page, list, root } = open({ listType: 'page', pageSize: 1 })
  const runs = [list.onload()]
  await nextTick()
  runs.push(list.reload())
  await nextTick()
  // Three calls in one turn share a single request, so with `old` and `failing` there are three in
  // all.
  runs.push(list.reload(), list.reload(), list.onload())
  await nextTick()
  expect(func).toHaveBeenCalledTimes(3)

  newest.resolve({ list: ['new'], total: 2 })
  await settle()
  expect(root.textContent).toBe('new')
  // Neither the late rows nor the late failure may change what is shown, and only the newest
  // answer reports `loadFinish`.
  old.resolve({ list: ['old'] })
  failing.reject('offline')
  await Promise.all(runs)
  expect(root.textContent).toBe('new')
  expect(page.ends).toEqual([false])
})

test('a removed row is refilled before the next page loads', async () => {
  const { page, list, root } = open({ listType: 'pk', params: { kind: 1 } })
  // `ab1` stands for the rows a and b with the next cursor 1.
  for (const [rows, pk] of ['ab1', 'cd2', 'ef3'].map((page) => [page.slice(0, 2), page[2]])) {
    func.mockResolvedValueOnce({ list: [...rows!], pk, have: true })
    await list.onload()
  }
  ;(page.result as PageResult<string>).list.splice(1, 1)
  await nextTick()
  expect(root.textContent).toBe('acdef')

  const refill = holdResult()
  func.mockResolvedValueOnce({ list: ['h'], pk: '5', have: true })
  // The last page was requested with cursor 2, so the refill sends 2 again. Its f is already shown
  // and only g is added. The waiting `onload` then continues from the refill's cursor 4, not from
  // 3.
  const runs = [list.refreshLastOfPrePage(), list.onload()]
  await nextTick()
  expect(func).toHaveBeenCalledTimes(4)
  refill.resolve({ list: ['f', 'g'], pk: '4', have: true })
  await Promise.all(runs)
  expect(root.textContent).toBe('acdefgh')
  expect(requests().slice(3)).toEqual([
    { pk: '2', kind: 1 },
    { pk: '4', kind: 1 },
  ])

  // A failed refill rejects for its caller and leaves the rows alone.
  func.mockRejectedValueOnce('offline')
  await expect(list.refreshLastOfPrePage()).rejects.toBe('offline')
  expect(root.textContent).toBe('acdefgh')

  func.mockResolvedValueOnce({ list: ['a'], pk: '1', have: true })
  await list.reload()
  func.mockResolvedValueOnce({ list: ['b'], have: false })
  await list.refreshLastOfPrePage()
  // After a reload only the first page is loaded, so the refill repeats its empty cursor and not
  // one from before.
  expect(requests().at(-1)).toEqual({ pk: '', kind: 1 })
  expect(root.textContent).toBe('ab到底啦～')

  // The last answer ended the list, so there is nothing to refill from.
  func.mockClear()
  await list.refreshLastOfPrePage()
  expect(func).not.toHaveBeenCalled()
})
