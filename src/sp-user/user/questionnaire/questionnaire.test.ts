/*
 * Runs the questionnaire page against prepared answers and judges it mostly by the page stack and
 * the requests sent. Before each test the user is logged in and `form` is the answer to loading; a
 * test that needs another form replaces that answer before it opens the page. The tests follow a
 * form from loading, where it may give way to the result page, through submitting to looking at
 * saved answers and voting again.
 */
import {
  addresses,
  answer,
  field,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  rawAnswer,
  sent,
  sentData,
  settle,
  tap,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { back, push } from '@/kit/pages/stack'
import Questionnaire from '../questionnaire.vue'

const route = '/sp-user/user/questionnaire'
const result = '/sp-user/user/questionresult?quesId=3'

/**
 * The ids are the array indexes, so 绿 has id 0 and a check for truthiness would lose it.
 */
const selectionList = ['绿', '白', '黑'].map((selectContent, id) => ({ id, selectContent }))
const colours = { id: 1, title: '颜色', questionType: 1, selectionType: 3, optionQuantity: 2 }
const name = { id: 2, title: '称呼', questionType: 3, selectionType: 1 }
const form = { status: 1, isSubmit: 1, questionList: [{ ...colours, selectionList }, name] }

beforeEach(() => {
  logIn()
  answer('/questionnaire/getById', form)
})

// Status 0 keeps the form open even with `isSubmit` 0, whereas with status 1 the same `isSubmit`
// leads to the result.
test.each([
  [{}, `${route}?id=3`],
  [{ status: 0, isSubmit: 0 }, `${route}?id=3`],
  [{ status: 2 }, result],
  [{ isResult: 1 }, result],
  [{ isSubmit: 0 }, result],
])('a questionnaire with %o ends up at %s', async (fields, address) => {
  answer('/questionnaire/getById', { ...form, ...fields })
  await openPage(Questionnaire, `${route}?id=3`)
  expect(addresses()).toEqual([address])
})

test.each([
  [rawAnswer({ code: 500, success: false, msg: '问卷不存在' }), 0],
  [networkError, 1],
])('only a refusal closes the page (%#)', async (failure, pages) => {
  answer('/questionnaire/getById', failure)
  await openPage(Questionnaire, `${route}?id=3`)
  await settle(1000)
  expect(addresses()).toHaveLength(pages)
})

test('nothing is sent until an exact count is met', async () => {
  // The id can also come inside `scene`, encoded: `id%3D3` decodes to `id=3`, which is why `qaId`
  // is '3' below.
  await openPage(Questionnaire, `${route}?scene=id%3D3`)
  await tap('黑')
  await tap('提交')
  expect(toast()).toContain('需要选择2个哦')
  expect(sent('/submit')).toEqual([])

  await tap('绿')
  await settle(1000)
  await tap('提交')
  // The taps were 黑 (2) and then 绿 (0), but the ids go out in the order of the options. The text
  // is null because nothing was typed.
  expect(sentData('/submit')).toMatchObject([
    { version: 2, qaId: '3', submitList: [{ selectIds: [0, 2] }, { selectContent: null }] },
  ])
  expect(addresses()).toEqual([result])
})

test.each([
  ['a first vote', {}, result],
  ['a second vote, of which nothing tells', { isResult: 1 }, `${route}?id=3&result=2`],
])('%s whose answer was lost', async (_case, fields, address) => {
  answer('/questionnaire/getById', { ...form, questionList: [name], ...fields })
  await openPage(Questionnaire, `${route}?id=3&result=2`)
  // Set after the page has loaded, so that only the submission is lost and the next load reports a
  // result. For a first vote `isResult` is new and proves that the vote arrived; for a second it
  // was 1 already, so the form stays.
  answer({ '/submit': networkError, '/questionnaire/getById': { ...form, isResult: 1 } })
  await tap('提交')
  expect(addresses()).toEqual([address])
})

test('a page that was covered when its form was accepted gives way when it shows again', async () => {
  answer('/questionnaire/getById', { ...form, questionList: [name] })
  await openPage(Questionnaire, `${route}?id=3`)
  const release = holdAnswer('/submit')
  // Not awaited, because the answer is held back until `release`.
  void tap('提交')
  await settle()
  await push('/sp-user/upgrade/upgrade-popup')
  // The form is accepted while the popup covers it, so the page can be replaced only once `back`
  // uncovers it.
  await release()
  back()
  await settle()
  expect(addresses()).toEqual([result])
})

test('my answers are read-only, until voting again empties them', async () => {
  const questionList = [
    { ...colours, selectionList, selectIds: [0, 1] },
    { ...name, selectContent: '阿岚' },
  ]
  answer('/questionnaire/check', { ...form, isReSubmit: 1, questionList })
  await openPage(Questionnaire, `${route}?id=3&result=1`)
  const chosen = () => document.querySelectorAll('[aria-checked=true]').length
  await tap('绿')
  await tap('提交')
  // The tap on 绿, which was chosen, would have left one option if the page could be edited.
  expect([chosen(), field('请输入内容').value, sent('/submit')]).toEqual([2, '阿岚', []])

  await tap('重新投票')
  await tap('黑')
  // Only 黑 is chosen now; with the saved choices kept it would be three.
  expect([chosen(), field('请输入内容').value]).toEqual([1, ''])
})
