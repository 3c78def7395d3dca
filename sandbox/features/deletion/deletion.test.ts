/*
 * Tests the deletion of an account through the same calls that the user and the panel make. The
 * second test is one long story: its steps build on each other, and the ids 1 to 3 follow from the
 * order of the submissions.
 */
import { expect, it } from 'vitest'
import { createClient } from '../../gateway/test-client.ts'
import { reviewSection } from './review-section.ts'

const logoff = 'POST /pym-user/api/auth/user/logoff'

it('refuses an account with open orders', () => {
  const { send, logIn } = createClient()
  logIn('10000006022')
  expect(send(`${logoff}/submit_apply`, { reason: '不用了' }).msg).toContain('未完成的订单')
})

it('takes one application at a time, until it is given up, rejected or approved', () => {
  const { send, logIn, world } = createClient()
  const apply = () => send(`${logoff}/submit_apply`, { reason: '不用了' }).msg
  // The newest application comes first, so this reads the latest unread one.
  const status = () => (send(`${logoff}/alert`).data as { status: number }[])[0]?.status
  logIn('青禾')

  expect([apply(), apply(), status()]).toEqual([undefined, '注销申请正在审核中', 0])
  send(`${logoff}/cancel`, { id: 1 })
  expect(status()).toBe(3)

  apply()
  reviewSection.calls!['reject-deletion']!(world, { id: '2' })
  expect([send(`${logoff}/cancel`, { id: 2 }).code, status()]).toEqual([500, 2])
  send(`${logoff}/read`, { id: 2 })
  // The rejected application is hidden once read, which leaves the one given up earlier, with
  // status 3.
  expect(status()).not.toBe(2)

  apply()
  reviewSection.calls!['approve-deletion']!(world, { id: '3' })
  expect(send(`${logoff}/alert`).code).toBe(500101)
  const login = { mobile: '青禾', password: 'qov123456' }
  expect(send('POST /pym-user/api/login/password', login).msg).toBe('账号或密码错误')
})
