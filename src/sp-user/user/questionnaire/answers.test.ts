/*
 * Checks the pure functions behind the questionnaire form: choosing options, counting them,
 * reading a saved answer and writing the submission. `choice` builds a question with options, and
 * `entry` pairs any question with an answer that is empty but for the given fields. No page is
 * opened and no request is made.
 */
import { expect, test } from 'vitest'
import { QUESTION_TYPE, SELECTION, TEXT_LINES } from '@/service/questionnaire'
import type { QuestionItem } from '@/service/questionnaire'
import { chooseIt, countProblem, emptyAnswer, savedAnswer, writeSubmitList } from './answers'
import type { Answer } from './answers'

const { TEXT_CHOICE, TEXT, UPLOAD, SCORE } = QUESTION_TYPE

/**
 * Option 12 is there because its digits are the ids of the other two, so an id that is taken apart
 * shows up as a wrong choice.
 */
const choice = (fields: Partial<QuestionItem> = {}): QuestionItem => ({
  id: 1,
  title: '你平时最常背哪些包型？',
  questionType: TEXT_CHOICE,
  optionQuantity: 2,
  selectionList: [{ id: 1 }, { id: 2 }, { id: 12 }],
  ...fields,
})

const entry = (question: Partial<QuestionItem>, answer: Partial<Answer> = {}) => ({
  question: { id: 1, title: '', questionType: TEXT, ...question },
  answer: { ...emptyAnswer(), ...answer },
})

// With a quantity of 2, a tap on 12 while 1 and 2 are chosen changes nothing, but a tap on a
// chosen option still removes it. A single choice can be replaced, never emptied.
test.each([
  [SELECTION.SINGLE, [1], 2, [2]],
  [SELECTION.SINGLE, [1], 1, [1]],
  [SELECTION.AT_MOST, [1], 2, [1, 2]],
  [SELECTION.AT_MOST, [1, 2], 12, [1, 2]],
  [SELECTION.EXACTLY, [1, 2], 1, [2]],
])('with selection type %i and %j chosen, a tap on %i leaves %j', (type, before, id, after) => {
  expect(chooseIt(choice({ selectionType: type }), before, id)).toEqual(after)
})

test('an exact count is asked for by the start of the question’s title', () => {
  const problem = (selectionType: number, selectIds: number[], optionQuantity: unknown = 2) =>
    countProblem([entry(choice({ selectionType, optionQuantity } as QuestionItem), { selectIds })])
  // The title is cut after eight characters, so 包型？ is missing.
  expect(problem(SELECTION.EXACTLY, [1])).toBe('【你平时最常背哪些】\n 需要选择2个哦')
  expect(problem(SELECTION.EXACTLY, [1, 2])).toBeUndefined()
  // The quantity may come as a string; compared without conversion, '2' would never equal the
  // length 2.
  expect(problem(SELECTION.EXACTLY, [1, 2], '2')).toBeUndefined()
  expect(problem(SELECTION.AT_MOST, [1])).toBeUndefined()
})

test.each([[12], ['12'], [[12]]])('the saved choice %j selects that option alone', (selectIds) => {
  expect(savedAnswer(choice({ selectIds })).selectIds).toEqual([12])
})

test('the submission has a field only where its kind of question has one', () => {
  const list = writeSubmitList([
    entry(choice(), { selectIds: [12, 1], supplements: { 12: '雾霾蓝', 2: '不再选择' } }),
    entry({ selectionType: TEXT_LINES.SEVERAL }, { text: '很好' }),
    entry({ selectionType: TEXT_LINES.SEVERAL }),
    entry({ selectionType: TEXT_LINES.ONE }),
    entry({ questionType: UPLOAD }),
    entry({ questionType: SCORE }, { score: 9 }),
  ])
  // `toEqual` treats an undefined field like a missing one, so the rows name only fields with a
  // value or null. The second 很好-type question has undefined because its kind was typed somewhere,
  // while the one-line question gets null because none of its kind was.
  const blank = { questionId: 1, selectIds: [], contentList: [], numberScore: null }
  // Chosen as 12, 1 but sent in the order of the options; the text for option 2 is dropped because
  // 2 isn't chosen.
  const contentList = [{ selectId: 1 }, { selectId: 12, selectContent: '雾霾蓝' }]
  expect(list).toEqual([
    { ...blank, selectIds: [1, 12], contentList },
    { ...blank, selectContent: '很好' },
    blank,
    { ...blank, selectContent: null },
    { ...blank, uploadImg: null },
    { ...blank, numberScore: 9 },
  ])
})
