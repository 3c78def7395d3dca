/*
 * Checks that a later run outdates an earlier one only for the same owner and the same subject.
 */
import { expect, test } from 'vitest'
import { newestRun } from './newest-run'

test('only the newest run of a subject counts, whatever the order of the answers', () => {
  const page = {}
  // Becomes outdated at once, because the next line starts a second run of "goods" for the same
  // page.
  const first = newestRun(page, 'goods')
  const second = newestRun(page, 'goods')
  const price = newestRun(page, 'price')
  const otherPage = newestRun({}, 'goods')
  expect([first(), second(), price(), otherPage()]).toEqual([false, true, true, true])
})
