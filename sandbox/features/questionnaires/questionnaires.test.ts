/*
 * Checks voting through the real endpoints: which choices are refused, and what a second vote
 * changes. Each test starts from its own client, and the tables are read directly where the
 * responses don't show enough.
 */
import { expect, test } from 'vitest'
import type { QuestionResult } from '@/service/questionnaire'
import { createClient } from '../../gateway/test-client.ts'
import { giftsOf } from '../gifts/won-gifts.ts'
import { nextDraw } from './book.ts'

function startVoting() {
  const { world, send, logIn } = createClient()
  logIn()
  const post = (name: string, fields: object) =>
    send(`POST /pym-moments/api/auth/questionnaire/${name}`, fields)
  const vote = (qaId: number, ...choices: number[][]) => {
    // The position of a list gives its question id, so the first list answers question 1. This
    // fits the surveys used here, whose questions are numbered from 1.
    const submitList = choices.map((selectIds, index) => ({ questionId: index + 1, selectIds }))
    return post('submit', { qaId, submitList }).msg
  }
  return { world, post, vote }
}

// The last row sends a valid choice to an ended survey, so its message can only come from the
// check of the dates.
test.each([
  [2, [[], [21, 22]], '请回答「你最想要哪个颜色？」'],
  [2, [[11], [21]], '「你平时最常背哪些包型？」的选择有误'],
  [3, [[11, 12]], '「你最想要哪个颜色？」的选择有误'],
  [3, [[21]], '「你最想要哪个颜色？」的选择有误'],
  [5, [[11]], '不在活动时间内'],
])('questionnaire %i refuses %j', (id, choices, message) => {
  expect(startVoting().vote(id, ...choices)).toBe(message)
})

test('a second vote replaces the first where that is allowed, and earns no second draw', () => {
  const { world, post, vote } = startVoting()
  const gifts = giftsOf(world, 6021).length
  expect([vote(3, [12]), vote(3, [13])]).toEqual([undefined, '您已经提交过了'])

  vote(2, [12], [21, 22])
  // Fixes a win, as the draw would otherwise be left to chance.
  nextDraw(world).wins = true
  expect(post('lottery', { qaId: 2 }).data).toHaveLength(1)
  vote(2, [13], [21, 22])
  expect(post('lottery', { qaId: 2 }).msg).toBe('您已经抽过奖了')
  expect(giftsOf(world, 6021)).toHaveLength(gifts + 1)

  const { questionList } = post('getById', { id: 2, type: 2 }).data as QuestionResult
  // The 1 for option 11 is the sample vote of user 6023. The other is the new vote for 13; the
  // replaced vote for 12 no longer counts.
  expect(questionList![0]!.selectionList!.map(({ selectNum }) => selectNum)).toEqual([1, 0, 1, 0])
})
