/*
 * Moves the system clock and counts the requests that two simultaneous calls of reportHome send.
 */
import { expect, test, vi } from 'vitest'
import { answerOnce, logIn, networkError, sent } from '@tests/support'
import { reportHome } from './visitor'

test('a visit is reported once in three minutes, and again after a failure', async () => {
  logIn()
  answerOnce('/visitor/report', networkError)
  const start = Date.now()
  const reportsAt = async (time: number) => {
    const before = sent('/visitor/report').length
    vi.setSystemTime(start + time)
    await Promise.all([reportHome(), reportHome()])
    return sent('/visitor/report').length - before
  }
  const reports = []
  // The report at 0 fails and stores nothing, so 1 reports again. At 180,000 just 179,999 ms have
  // passed; 180,001 completes the interval.
  for (const time of [0, 1, 180_000, 180_001]) reports.push(await reportsAt(time))
  expect(reports).toEqual([1, 1, 0, 1])
})
