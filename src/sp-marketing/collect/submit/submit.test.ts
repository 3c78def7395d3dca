/*
 * Exercises the information form: numbers outside their range, files of the wrong kind or size,
 * and a second submission after a refusal. The document picker is mocked, so a test decides which
 * file was chosen. The questions are an optional one with a stored answer, a required number and
 * an optional one left empty.
 */
import {
  addresses,
  answer,
  answerOnce,
  field,
  fill,
  logIn,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { expect, test, vi } from 'vitest'
import { chooseDocument } from '@/kit/documents'
import Submit from '../submit.vue'

vi.mock('@/kit/documents')

/**
 * This text is both the field's placeholder, by which it is found, and the toast for a bad number.
 */
const range = '请输入10～20之间的数值'

const questionList = [
  { questionId: 1, questionType: 5, isAnswer: 0, submitContent: 'a.png,b.png' },
  { questionId: 2, questionType: 6, isAnswer: 1, minimum: 10, maximum: 20 },
  { questionId: 3, questionType: 3, isAnswer: 0 },
]

async function open() {
  logIn()
  const topic = { id: 4, submitType: 1, submitLimitNum: 3, userSubmitRemainNum: 2, questionList }
  answer('/information_collection/detail', topic)
  await openPage(Submit, '/sp-marketing/collect/submit?id=4')
}

test.each(['25', '9', '十二'])('the number %s is cleared, and then missing', async (typed) => {
  await open()
  await fill({ [range]: typed })
  // The range is checked when the field loses focus. The cleared number then counts as unanswered,
  // and it belongs to question 2.
  field(range).dispatchEvent(new Event('blur'))
  await settle()
  expect([toast(), field(range).value]).toEqual([range, ''])
  await tap('提交活动信息')
  expect(toast()).toBe('请填写第2条提问')
})

// The first name has a wrong ending; the second is of an accepted kind, but exactly 50 MB is
// already too large.
test.each([
  ['notes.txt', 1],
  ['slides.pptx', 50 * 1024 * 1024],
])('the file %s of %i bytes is refused', async (name, size) => {
  vi.mocked(chooseDocument).mockResolvedValue({ name, size } as File)
  await open()
  await tap('请上传')
  expect(toast()).toBe('支持格式word，ppt，pdf，文件小于50M')
  expect(sentData('/token')).toEqual([])
})

test('a refused form can be sent again at once', async () => {
  await open()
  // Refuses the first submission alone; the second must send the same body again.
  answerOnce('/user_record/submit', refusal('繁忙'))
  await fill({ [range]: '12' })
  await tap('提交活动信息')
  expect(text()).toContain('是否提交信息，提交后不能更改，剩余可提交2次')
  await tap('确定')
  await settle(1000)
  await tap('提交活动信息')
  await tap('确定')

  // The stored text, the typed number and the untouched question, in the order of the list.
  const userQuestionList = ['a.png,b.png', '12', ''].map((submitContent) => ({ submitContent }))
  const body = { infoId: 4, recordId: '', userQuestionList }
  expect(sentData('/user_record/submit')).toMatchObject([body, body])
  await settle(2500)
  expect(addresses()).toEqual(['/sp-marketing/collect/my'])
})
