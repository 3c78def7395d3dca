/*
 * Checks that entering the timeline replaces order 1 with 2, and that choosing 2 again clears it
 * only elsewhere.
 */
import { expect, test } from 'vitest'
import { withLayout, withSort } from './view'

test('only the timeline always has an order', () => {
  const timeline = withLayout({ layout: 'grid', sort: 1 }, 'timeline')
  expect(timeline).toEqual({ layout: 'timeline', sort: 2 })
  // `toBe` asks for the very same object, not an equal one.
  expect(withSort(timeline, 2)).toBe(timeline)
  expect(withSort(withLayout(timeline, 'grid'), 2)).toEqual({ layout: 'grid', sort: '' })
})
