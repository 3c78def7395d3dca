/*
 * Checks the wish form: how the three category levels depend on one another, and how loading and
 * submitting recover from failure. The tree has two separate branches, so the options of a level
 * show which branch it was narrowed to. `choose` reads the options before it taps one, which lets
 * a single call both act and check.
 */
import {
  addresses,
  answer,
  answerOnce,
  element,
  elements,
  fill,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  texts,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { storage } from '@/kit/storage'
import UploadWishshop from '../upload-wishshop.vue'

const tree = [
  { id: 1, pid: 0, level: 1, cateName: '服饰' },
  { id: 2, pid: 0, level: 1, cateName: '美妆' },
  { id: 11, pid: 1, level: 2, cateName: '包袋' },
  { id: 21, pid: 2, level: 2, cateName: '彩妆' },
  { id: 111, pid: 11, level: 3, cateName: '托特' },
  { id: 211, pid: 21, level: 3, cateName: '唇妆' },
]

beforeEach(() => {
  logIn()
  storage.set('guide_key', 'true')
  answer('list_all', tree)
})

/** Resolves with the options that the level offered. */
async function choose(level: number, name: string) {
  await tap(elements('.wish-category-row .qov-cell')[level - 1]!)
  const options = texts('[role=radio]')
  await tap(name)
  await settle(1000)
  return options
}

test('a choice narrows the next level and clears those below; only the first is required', async () => {
  await openPage(UploadWishshop)
  expect(await choose(2, '包袋')).toEqual(['包袋', '彩妆'])
  await tap('提交')
  expect(toast()).toBe('请选择一级分类！')

  await choose(1, '美妆')
  // The third level still offers what belongs to 包袋, because choosing a first level narrows only
  // the second. Choosing 彩妆 afterwards clears 托特, hence `level3` is sent as 0.
  expect(await choose(3, '托特')).toEqual(['托特'])
  expect(await choose(2, '彩妆')).toEqual(['彩妆'])
  await fill({ 商品名称: '唇釉' })
  await tap('提交')
  expect(sentData('wish/add')).toEqual([
    { name: '唇釉', description: '', reason: '', imgList: '[]', level1: 2, level2: 21, level3: 0 },
  ])
})

test('failures can be retried, and a second tap sends no second wish', async () => {
  answerOnce('list_all', networkError)
  await openPage(UploadWishshop)
  await choose(1, '服饰')
  // The first round is refused, the second succeeds. Each taps the busy button while the answer is
  // held back, so two requests in total prove that this tap sends nothing.
  for (const result of [refusal('请稍后再试'), null]) {
    const release = holdAnswer('wish/add')
    await tap('提交')
    await settle(2000)
    await tap(element('.submit-footer .is-busy'))
    await release(result)
  }
  expect(sentData('wish/add')).toHaveLength(2)
  await tap('我知道了')
  expect(addresses()).toEqual([])
})
