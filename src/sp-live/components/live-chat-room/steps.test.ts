/*
 * Checks both ends of the random range for chosen distances, including the rows' borders, the gaps
 * that fall to `otherwise`, and a target below the current number.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { hotCommentSteps, nextCount, salesSteps } from './steps'

afterEach(() => vi.restoreAllMocks())

test.each([
  ['hot comments', 9, [1, 1], hotCommentSteps],
  ['hot comments', 10, [2, 5], hotCommentSteps],
  ['hot comments', 100, [15, 40], hotCommentSteps],
  ['hot comments', 200, [30, 50], hotCommentSteps],
  ['sales', 1, [1, 1], salesSteps],
  ['sales', 1399, [80, 100], salesSteps],
  ['sales', 5000, [300, 500], salesSteps],
  ['sales', 8000, [1000, 2000], salesSteps],
  ['sales', -7, [-7, -7], salesSteps],
])('%s that are %i short move by %j', (_name, distance, range, table) => {
  // The two values stand for the lowest and highest draw: for 2 to 5, they give 2 + 0 and 2 + 3.
  const steps = [0, 0.999_999].map((random) => {
    vi.spyOn(Math, 'random').mockReturnValue(random)
    return nextCount(50, 50 + distance, table) - 50
  })
  expect(steps).toEqual(range)
})
