/*
 * Checks the result page of a questionnaire: its heading, the vote counts, the prize draw, and
 * where going back leads. `open` answers the loading request with a submitted questionnaire, in
 * which the given fields override the defaults, and then opens the page. Tests that build a page
 * stack push the lower pages before or after that call, depending on which side of the result they
 * belong.
 */
import {
  addresses,
  answer,
  element,
  holdAnswer,
  logIn,
  openPage,
  sent,
  settle,
  tap,
  text,
  texts,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { back, push } from '@/kit/pages/stack'
import Result from '../questionresult.vue'

const address = '/sp-user/user/questionresult?quesId=3'

async function open(fields: object) {
  answer('/questionnaire/getById', { title: '投票', status: 1, isSubmit: 0, ...fields })
  await openPage(Result, address)
}

beforeEach(() => logIn())

test.each([
  [{}, ['提交成功']],
  [{ isSubmit: 1, submitNum: 3 }, ['提交成功']],
  [{ isSubmit: 1 }, []],
  [{ status: 2, submitNum: 1 }, ['提交失败']],
  [{ status: 2, submitNum: 2 }, []],
])('the result %o is headed %j', async (fields, heading) => {
  await open(fields)
  expect(texts('.question-outcome h2')).toEqual(heading)
})

test('votes are the real and the added ones, for text and picture choices only', async () => {
  const selectionList = [
    { id: 1, selectContent: '绿', selectNum: 2, virtualNum: 40, percent: '9%' },
  ]
  const questionList = [1, 2, 6].map((id) => ({ id, questionType: id, selectionList }))
  await open({ isCheck: 1, questionList })
  // 42 is 2 real votes plus 40 added ones. Three questions share the options, but the one of type
  // 6 shows no counts.
  expect(texts('.vote-counts li')).toEqual(['绿42票9%', '绿42票9%'])
})

test.each([
  [[{ awardType: 3 }], '恭喜您中奖', '/sp-user/user/mygift?activeHeadTab=1'],
  [[], '很遗憾，您没有中奖', address],
])('the draw is made once, and with the prizes %j says %s', async (prizes, title, end) => {
  await open({ awardType: 1, canLottery: 0 })
  // The answer is held so that the second tap falls into a running draw; the third comes after the
  // answer but before the outcome shows.
  const release = holdAnswer('/questionnaire/lottery')
  await tap(element('.campaign-entry'))
  await tap(element('.campaign-entry'))
  await release(prizes)
  await settle(2300)
  await tap(element('.campaign-entry'))
  // The outcome appears between 2300 and 2500 ms after the answer, so both waits depend on the
  // page's delay.
  expect(text('body')).not.toContain(title)
  await settle(200)
  await tap(title)
  expect(sent('/questionnaire/lottery')).toHaveLength(1)
  // One request is from opening the page and the other follows the draw.
  expect(sent('/questionnaire/getById')).toHaveLength(2)
  expect(addresses()).toEqual([end])
})

test('going back to a result from a second vote shows the new votes', async () => {
  await open({ successMsg: '感谢投票' })
  await push('/sp-user/user/questionnaire')
  answer('/questionnaire/getById', { status: 1, successMsg: '感谢再次投票' })
  back(1, 'system')
  await settle()
  expect(text()).toContain('感谢再次投票')
})

// The questionnaire lies directly below the result, and the arrow passes over it to 关于's page,
// `about`.
test('the back arrow skips the page below', async () => {
  await push('/sp-user/user/about')
  await push('/sp-user/user/questionnaire')
  await open({})
  await tap('返回')
  expect(addresses()).toEqual(['/sp-user/user/about'])
})
