/*
 * Checks that in the production environment neither requests, whether they succeed or fail, nor
 * the logger write to the console.
 */
import { answer, logIn, networkError, refusal, settle } from '@tests/support'
import { expect, onTestFinished, test, vi } from 'vitest'
import { config, service } from '@/framework'
import { logger } from './logger'

test('a production build prints no responses and no log records', async () => {
  // `config` is a shared object changed in place, so it has to be set back when the test ends.
  Object.assign(config, { env: 'prod' })
  const spies = [vi.spyOn(console, 'info'), vi.spyOn(console, 'error')]
  onTestFinished(() => void Object.assign(config, { env: 'test' }))

  logIn()
  answer({ '/a': { userPhone: '10000006021' }, '/b': refusal('余额不足'), '/c': networkError })
  // Two of the three requests are meant to fail, which `Promise.all` would turn into a failure of
  // the test.
  await Promise.allSettled(['/a', '/b', '/c'].map((url) => service.get({ url })))
  logger.logEvent({ event: 'create-order' })
  // Gives output that comes late the time to show up.
  await settle(50)
  expect(spies.flatMap((spy) => spy.mock.calls)).toEqual([])
})
