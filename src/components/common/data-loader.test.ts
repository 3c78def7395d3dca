/*
 * Drives `DataLoader` with a mocked `func` and checks three things together: the state text, the
 * values given to `onInput`, and what `onload` and `reload` resolve to. Results are queued or held
 * back before a load begins, so that each state can be seen in turn.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { mount, settle, tap } from '@tests/support'
import DataLoader from './data-loader.vue'

const func = vi.fn<(params: unknown) => unknown>()
const onInput = vi.fn()
vi.spyOn(console, 'error').mockImplementation(() => {})

const open = (props: object) => mount(DataLoader, { props: { func, onInput, ...props } })

beforeEach(() => {
  // `mockReset` also drops queued results and the implementation, which would otherwise leak into
  // the next test; `onInput` has only calls to forget.
  func.mockReset()
  onInput.mockClear()
})

test('loads once, and again on `reload`', async () => {
  func.mockResolvedValueOnce([]).mockResolvedValueOnce(['a'])
  const checkEmpty = (goods: unknown) => !(goods as string[]).length
  const { view: loader, root } = open({ params: 7, checkEmpty })
  await nextTick()
  expect(root.textContent).toBe('努力加载中')
  await settle()
  expect(root.textContent).toBe('暂无数据')
  // The automatic load has already run, so `onload` doesn't call `func` again. `reload` does, and
  // first emits `undefined` to withdraw the old result.
  await loader.onload()
  expect(func.mock.calls).toEqual([[7]])

  const reloading = loader.reload()
  await nextTick()
  expect(root.textContent).toBe('努力加载中')
  expect(await reloading).toEqual(['a'])
  await nextTick()
  expect(root.textContent).toBe('')
  expect(onInput.mock.calls).toEqual([[[]], [undefined], [['a']]])
})

test('a failed load can be tried again with a tap', async () => {
  func.mockRejectedValueOnce('offline').mockResolvedValueOnce('a')
  const { root } = open({})
  await settle()
  expect(root.textContent).toBe('出错啦，点击重新加载')
  await tap('出错啦，点击重新加载')
  expect(root.textContent).toBe('')
  // The failed load emits nothing.
  expect(onInput.mock.calls).toEqual([['a']])
})

test('with `catchErr` the caller gets the failure and no error state shows', async () => {
  func.mockRejectedValueOnce('offline')
  // Without `autoLoad: false` the load at mounting would use up the single queued rejection before
  // `onload` is called.
  const { view: loader, root } = open({ autoLoad: false, catchErr: true })
  await expect(loader.onload()).rejects.toBe('offline')
  await nextTick()
  expect(root.textContent).toBe('')
})

test('only the newest load counts; older results and failures are dropped', async () => {
  const ends: { resolve: (result: unknown) => void; reject: (failure: unknown) => void }[] = []
  func.mockImplementation(() => new Promise((resolve, reject) => ends.push({ resolve, reject })))
  const { view: loader, root } = open({ catchErr: true })
  // Three loads overlap: the automatic one is `ends[0]`, the two reloads are `ends[1]` and
  // `ends[2]`. They end newest first. The overtaken reload resolves to `undefined` in spite of
  // `catchErr`.
  const runs = [loader.reload()]
  await nextTick()
  runs.push(loader.reload())
  await nextTick()
  ends[2]!.resolve('new')
  ends[1]!.reject('offline')
  ends[0]!.resolve('old')
  expect(await Promise.all(runs)).toEqual([undefined, 'new'])
  expect(onInput).toHaveBeenLastCalledWith('new')
  expect(root.textContent).toBe('')
})
