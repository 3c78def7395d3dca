/*
 * Tests the rules for submitting, withdrawing and enrolling through the endpoints, as a client
 * would call them. The cases rest on the sample records and topics, so the record ids and the
 * expected messages depend on those.
 */
import { expect, test } from 'vitest'
import { day } from '../../durations.ts'
import { createClient } from '../../gateway/test-client.ts'
import { moveClock } from '../../world.ts'

/**
 * Each call makes its own client and logs in the user of most sample records.
 */
function start() {
  const { world, send, logIn } = createClient()
  logIn('10000006022')
  const post = (name: string, fields: object) =>
    send(`POST /pym-activity/api/auth/information_collection/user_record/${name}`, fields)
  return { world, logIn, post }
}

const answers = (...texts: string[]) => texts.map((submitContent) => ({ submitContent }))

// Record 2 belongs to another user, hence the message that it doesn't exist.
test.each([
  [
    'submit',
    { infoId: 1, userQuestionList: answers('杭州', '干', '1996-04-12') },
    '提交次数已达上限',
  ],
  ['submit', { recordId: 4, userQuestionList: answers('杭州', '5') }, '「参加人数」超出范围'],
  ['submit', { recordId: 5, userQuestionList: answers('故事') }, '该记录不能修改'],
  ['withdraw', { recordId: 1 }, '该记录不能撤回'],
  ['enroll', { recordId: 2 }, '记录不存在'],
  ['enroll', { recordId: 4 }, '不在报名时间内'],
  ['enroll', { recordId: 6 }, '没有报名资格'],
])('%s refuses %j', (name, fields, message) => {
  expect(start().post(name, fields).msg).toBe(message)
})

test('an edited record is reviewed again, and cannot be edited once the grab has opened', () => {
  const { world, post } = start()
  const edit = () => post('submit', { recordId: 4, userQuestionList: answers('杭州', '3') }).msg
  // Without this edit the record would still be in its sample state, passed.
  edit()
  expect(post('detail', { recordId: 4 }).data).toMatchObject({ checkState: 10 })
  // The same edit is refused now only because the clock has moved.
  moveClock(world, day)
  expect(edit()).toBe('该记录不能修改')
})

// The first enrolment takes the last place, so a user who has also passed comes too late.
test('all accounts share the places', () => {
  const { logIn, post } = start()
  expect(post('enroll', { recordId: 1 }).code).toBe(0)
  logIn('10000006023')
  expect(post('enroll', { recordId: 2 }).msg).toBe('名额已抢光')
})
