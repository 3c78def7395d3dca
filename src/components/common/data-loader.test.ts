import { createApp, nextTick } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import DataLoader from './data-loader.vue'

const func = vi.fn<(params: unknown) => unknown>()
const hand = vi.fn()
vi.spyOn(console, 'error').mockImplementation(() => {})

function open(props: object) {
  const root = document.createElement('div')
  const loader = createApp(DataLoader, { func, onInput: hand, ...props }).mount(root)
  return { loader: loader as InstanceType<typeof DataLoader>, root, text: () => root.textContent }
}

beforeEach(() => {
  func.mockReset()
  hand.mockClear()
})

test('loads once, and again when it is told to', async () => {
  func.mockResolvedValueOnce([]).mockResolvedValueOnce(['a'])
  const checkEmpty = (goods: unknown) => !(goods as string[]).length
  const { loader, text } = open({ params: 7, checkEmpty })
  await nextTick()
  expect(text()).toBe('努力加载中')
  await vi.waitFor(() => expect(text()).toBe('暂无数据'))
  await loader.onload()
  expect(func.mock.calls).toEqual([[7]])

  expect(await loader.reload()).toEqual(['a'])
  await nextTick()
  expect(text()).toBe('')
  expect(hand.mock.calls).toEqual([[[]], [undefined], [['a']]])
})

test('a failed load can be tried again with a tap', async () => {
  func.mockRejectedValueOnce('offline').mockResolvedValueOnce('a')
  const { text, root } = open({})
  await vi.waitFor(() => expect(text()).toBe('出错啦，点击重新加载'))
  root.querySelector('button')!.click()
  await vi.waitFor(() => expect(text()).toBe(''))
  expect(hand.mock.calls).toEqual([['a']])
})

test('a caller who wants the failure gets it, and nothing else shows it', async () => {
  func.mockRejectedValueOnce('offline')
  const { loader, text } = open({ autoLoad: false, catchErr: true })
  await expect(loader.onload()).rejects.toBe('offline')
  await nextTick()
  expect(text()).toBe('')
})

test('only the newest load counts, whatever becomes of the others', async () => {
  const ends: { resolve: (result: unknown) => void; reject: (failure: unknown) => void }[] = []
  func.mockImplementation(() => new Promise((resolve, reject) => ends.push({ resolve, reject })))
  const { loader, text } = open({ catchErr: true })
  const runs = [loader.reload()]
  await nextTick()
  runs.push(loader.reload())
  await nextTick()
  ends[2]!.resolve('new')
  ends[1]!.reject('offline')
  ends[0]!.resolve('old')
  expect(await Promise.all(runs)).toEqual([undefined, 'new'])
  expect(hand).toHaveBeenLastCalledWith('new')
  expect(text()).toBe('')
})
