/*
 * Drives the launch checks with prepared server answers, then looks at the requests sent, the open
 * dialog and the addresses visited. A run goes through version, account deletion, parcels to send
 * back and unpaid pickups in that order, and is suspended while a dialog is open. So a test ends
 * the update offer or taps a button to move it on, and an empty request list shows that an earlier
 * step still holds it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  addresses,
  answer,
  dialog,
  holdAnswer,
  logIn,
  refusal,
  sent,
  settle,
  tap,
} from '@tests/support'
import { logout } from '@/service/user'
import { checkLogoff } from '@/service/user/logoff'
import { launchCheck, launchChecksEnded } from './launch-check'
import { checkUpdate, currentOffer } from './update/check-update'

async function launch(options?: { skipUpdate: boolean }) {
  // Not awaited, because the run ends only after its dialogs are answered, which the test does
  // later.
  void launchCheck(options)
  await settle(1500)
}

beforeEach(() => {
  // By default both reminders are due: two parcels to send back and one unpaid pickup.
  logIn()
  answer('/order_receiver', 2)
  answer('/order_pickup', ['P1'])
})

test('each check waits for the answer to the one before', async () => {
  answer('/getLatestVersion', { version: '99.0.0' })
  answer('/logoff/alert', [{ id: 1, status: 2, remark: '还有未完成的订单' }])
  await launch()
  expect(sent('/logoff/alert')).toEqual([])

  currentOffer()!.end()
  await settle()
  expect([dialog()?.title, sent('/order_receiver')]).toEqual(['注销失败', []])
  await tap('知道了')
  expect(dialog()?.content).toContain('您还有2个未寄回')
  expect(sent('/order_pickup')).toEqual([])
  await tap('暂不处理')
  expect(dialog()?.content).toContain('上门取件')
})

test('they also wait for an update dialog that the user has asked for', async () => {
  answer('/getLatestVersion', { version: '99.0.0' })
  void checkUpdate(true)
  await launch()
  expect(sent('/logoff/alert')).toEqual([])
  currentOffer()!.end()
  await settle()
  expect(sent('/logoff/alert')).toHaveLength(1)
})

test('a failed installation ends the checks, so that other popups can open', async () => {
  answer('/getLatestVersion', { version: '99.0.0' })
  const onEnd = vi.fn()
  void launchCheck().then(onEnd)
  await settle(1500)
  // The run still resolves, because runChecks catches the failure.
  currentOffer()!.end(Promise.resolve(false))
  await settle()
  expect([onEnd.mock.calls.length, sent('/logoff/alert')]).toEqual([1, []])
})

test("the checks after a login wait for the launch's slow version check", async () => {
  const release = holdAnswer('/getLatestVersion')
  await launch()
  await launch({ skipUpdate: true })
  await release({ version: '99.0.0' })
  await settle(1500)
  expect(dialog()).toBeUndefined()

  // The installation never finishes here, yet the checks go on once the offer has been answered.
  currentOffer()!.end(new Promise(() => {}))
  await settle()
  expect(dialog()?.content).toContain('您还有2个未寄回')
})

test('no reminder covers a deletion review that has come back', async () => {
  answer('/logoff/alert', [{ id: 1, status: 0 }])
  await launch({ skipUpdate: true })
  await tap('放弃注销')
  await tap('否')
  expect([dialog()?.title, sent('/order_receiver')]).toEqual(['注销审核中', []])
  await tap('放弃注销')
  await tap('是')
  expect(dialog()?.content).toContain('您还有2个未寄回')
})

test('other popups also wait for the review of a new deletion', async () => {
  answer('/order_receiver', 0)
  answer('/order_pickup', [])
  // This uses up the launch's own run, which has nothing to show, so that only logoffCheckEnded
  // can hold back the second call.
  void launchChecksEnded()
  await settle(1500)

  answer('/logoff/alert', [{ id: 1, status: 0 }])
  void checkLogoff()
  const onEnd = vi.fn()
  void launchChecksEnded().then(onEnd)
  await settle()
  expect(onEnd).not.toHaveBeenCalled()
  await tap('放弃注销')
  await tap('是')
  expect(onEnd).toHaveBeenCalled()
})

test('a dismissed reminder stays away for the gap; a count of 0 is asked for again', async () => {
  answer('/order_pickup', [])
  await launch({ skipUpdate: true })
  await tap('暂不处理')
  await launch({ skipUpdate: true })
  expect(dialog()).toBeUndefined()
  // Only a reminder that is shown stores its time. The empty pickup list stored none, so both runs
  // ask for it.
  expect([sent('/getLatestVersion').length, sent('/order_pickup').length]).toEqual([0, 2])

  // Passes the whole reminder gap of the test environment, so the first reminder is due again.
  await settle(60_000)
  await launch()
  await tap('前往查看')
  expect(addresses()).toEqual(['/pages/order/list?state=80'])
})

test.each([
  [['P1'], '/sp-order/pickup/detail?pickNo=P1'],
  [['P1', 'P2'], '/pages/order/list?state=80'],
])('the unpaid pickups %j lead to %s', async (pickups, address) => {
  // The count may come as text: '0' is truthy, and only its conversion to a number skips the
  // reminder.
  answer('/order_receiver', '0')
  answer('/order_pickup', pickups)
  await launch()
  await tap('前往查看')
  expect(addresses()).toEqual([address])
})

test.each([
  ['a failed version check', () => answer('/getLatestVersion', refusal())],
  ['a guest', logout],
])('%s gets no further checks', async (_name, arrange) => {
  arrange()
  await launch()
  expect([sent('/logoff/alert'), dialog(), addresses()]).toEqual([[], undefined, []])
})

test("a reminder that arrives after a change of user isn't shown", async () => {
  const release = holdAnswer('/order_receiver')
  await launch()
  // The run keeps the uid that it started with, so the answer for the former user is dropped and
  // the pickups aren't requested.
  logIn({ uid: 8 })
  await release(2)
  expect([dialog(), sent('/order_pickup')]).toEqual([undefined, []])
})
