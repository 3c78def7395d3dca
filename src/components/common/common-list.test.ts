import { createApp, defineComponent, h, nextTick } from 'vue'
import type { FunctionalComponent } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import type { PageResult } from '@/framework/page-result'
import CommonList from './common-list.vue'

type Result = Partial<PageResult<string>> | string[]

const func = vi.fn<(request: object) => unknown>()
vi.spyOn(console, 'error').mockImplementation(() => {})

const Popup: FunctionalComponent = (_props, { slots }) => slots.default!()

/** A page that shows the rows which it is handed, within a popup. */
function open(props: object) {
  const component = defineComponent({
    data: () => ({ result: undefined as Result | undefined, ends: [] as boolean[] }),
    render() {
      const rows = () => (Array.isArray(this.result) ? this.result : this.result?.list)
      const bound = {
        ref: 'list',
        value: this.result,
        func,
        onInput: (result: Result) => (this.result = result),
        onLoadFinish: (isEnd: boolean) => this.ends.push(isEnd),
        ...props,
      }
      return h(Popup, () => h(CommonList, bound, () => rows()?.join('')))
    },
  })
  const root = document.createElement('div')
  const page = createApp(component).mount(root) as InstanceType<typeof component>
  const list = page.$refs.list as InstanceType<typeof CommonList>
  return { page, list, root, text: () => root.textContent }
}

const requests = () => func.mock.calls.map(([request]) => request)

/** The next answer comes when the test says so. */
function answerLater() {
  let answer!: { resolve: (result: Result) => void; reject: (failure: string) => void }
  const promise = new Promise((resolve, reject) => (answer = { resolve, reject }))
  func.mockReturnValueOnce(promise)
  return answer
}

beforeEach(() => func.mockReset())

test.each([
  {
    rule: 'a cursor leads on as long as there is more',
    props: { listType: 'pk', params: { kind: 1 } },
    answers: [
      { list: ['a', 'b'], pk: 'P1', have: true },
      { list: ['c'], pk: 'P2', have: false },
    ],
    asked: [
      { pk: '', kind: 1 },
      { pk: 'P1', kind: 1 },
    ],
    shown: 'abc到底啦～',
  },
  {
    rule: 'the page has a cursor of its own',
    props: { listType: 'pk', params: { pk: 'own' }, isShowEmpty: false },
    answers: [{ list: [], have: false }],
    asked: [{ pk: 'own' }],
    shown: '',
  },
  {
    rule: 'pages up to the total',
    props: { listType: 'page', pageSize: 2 },
    answers: [
      { list: ['a', 'b'], total: 4 },
      { list: ['c', 'd'], total: 4 },
    ],
    asked: [
      { pageNum: 1, pageSize: 2 },
      { pageNum: 2, pageSize: 2 },
    ],
    shown: 'abcd到底啦～',
  },
  {
    rule: 'without a total up to a page that is shorter than asked for',
    props: { listType: 'page', params: { pageSize: 1 } },
    answers: [{ list: ['a'], total: 0 }, { list: ['b'] }, {}],
    asked: [
      { pageNum: 1, pageSize: 1 },
      { pageNum: 2, pageSize: 1 },
      { pageNum: 3, pageSize: 1 },
    ],
    shown: 'ab到底啦～',
  },
  {
    rule: 'a total that is never reached',
    props: { listType: 'page', noFinish: true },
    answers: [
      { list: ['a'], total: 3 },
      { list: [], total: 3 },
    ],
    asked: [
      { pageNum: 1, pageSize: 10 },
      { pageNum: 2, pageSize: 10 },
    ],
    shown: 'a',
  },
  { rule: 'all at once', props: {}, answers: [['a', 'b']], asked: [{}], shown: 'ab到底啦～' },
  { rule: 'nothing', props: {}, answers: [[]], asked: [{}], shown: '暂无数据' },
])('$rule', async ({ props, answers, asked, shown }) => {
  for (const answer of answers) func.mockResolvedValueOnce(answer)
  const { page, list, text } = open(props)
  for (let turn = 0; turn <= answers.length; turn++) await list.onload()
  expect(requests()).toEqual(asked)
  expect(page.ends).toEqual(answers.map((_, index) => index === answers.length - 1))
  expect(text()).toBe(shown)
  expect(func.mock.contexts[0]).toBe(page)
})

test('a failed page is asked for again with a tap, under the rows that are there', async () => {
  func.mockResolvedValueOnce({ list: ['a'], total: 2 }).mockRejectedValueOnce('offline')
  const { list, text, root } = open({ listType: 'page', pageSize: 1 })
  await list.onload()
  await list.onload()
  expect(text()).toBe('a出错啦，点击重新加载')

  func.mockResolvedValueOnce({ list: ['b'], total: 2 })
  root.querySelector('button')!.click()
  await vi.waitFor(() => expect(text()).toBe('ab到底啦～'))
  expect(requests()[2]).toEqual(requests()[1])
})

test('what was asked for before a reload never gets into the new list', async () => {
  const [old, failing, newest] = [answerLater(), answerLater(), answerLater()]
  const { page, list, text } = open({ listType: 'page', pageSize: 1 })
  const runs = [list.onload()]
  await nextTick()
  runs.push(list.reload())
  await nextTick()
  runs.push(list.reload(), list.reload(), list.onload())
  await nextTick()
  expect(func).toHaveBeenCalledTimes(3)

  newest.resolve({ list: ['new'], total: 2 })
  await vi.waitFor(() => expect(text()).toBe('new'))
  old.resolve({ list: ['old'] })
  failing.reject('offline')
  await Promise.all(runs)
  expect(text()).toBe('new')
  expect(page.ends).toEqual([false])
})

test('a row that was taken out is made up for before the next page comes', async () => {
  const { page, list, text } = open({ listType: 'pk', params: { kind: 1 } })
  for (const [rows, pk] of ['ab1', 'cd2', 'ef3'].map((page) => [page.slice(0, 2), page[2]])) {
    func.mockResolvedValueOnce({ list: [...rows!], pk, have: true })
    await list.onload()
  }
  ;(page.result as PageResult<string>).list.splice(1, 1)
  await nextTick()
  expect(text()).toBe('acdef')

  const refill = answerLater()
  func.mockResolvedValueOnce({ list: ['h'], pk: '5', have: true })
  const runs = [list.refreshLastOfPrePage(), list.onload()]
  await nextTick()
  expect(func).toHaveBeenCalledTimes(4)
  refill.resolve({ list: ['f', 'g'], pk: '4', have: true })
  await Promise.all(runs)
  expect(text()).toBe('acdefgh')
  expect(requests().slice(3)).toEqual([
    { pk: '2', kind: 1 },
    { pk: '4', kind: 1 },
  ])

  func.mockRejectedValueOnce('offline')
  await expect(list.refreshLastOfPrePage()).rejects.toBe('offline')
  expect(text()).toBe('acdefgh')

  func.mockResolvedValueOnce({ list: ['a'], pk: '1', have: true })
  await list.reload()
  func.mockResolvedValueOnce({ list: ['b'], have: false })
  await list.refreshLastOfPrePage()
  expect(requests().at(-1)).toEqual({ pk: '', kind: 1 })
  expect(text()).toBe('ab到底啦～')

  func.mockClear()
  await list.refreshLastOfPrePage()
  expect(func).not.toHaveBeenCalled()
})
