/*
 * Checks how counts, pictures and durations are shown, by running sample values through the
 * display helpers.
 */
import { expect, test } from 'vitest'
import { formatNumber } from './counts'
import { fitPicture, formatDuration } from './post-media'

test.each([
  [null, '0'],
  [999, '999'],
  [1000, '1k'],
  [1150, '1.2k'],
  [1999, '2.0k'],
  [2040, '2k'],
  [9999, '10.0k'],
  [10_000, '1万'],
  [12_345, '1.2万'],
  [99_999, '10.0万'],
])('the count %j reads %s', (count, text) => expect(formatNumber(count)).toBe(text))

// 1000 by 500 shrinks by 344/1000 to 344 by 172; 300 by 200 is under the limit and keeps its size.
test.each([
  [1000, 500, 344, 172],
  [500, 1000, 172, 344],
  [800, 800, 344, 344],
  [300, 200, 300, 200],
])('a picture of %i by %i is shown %i by %i', (width, height, ...fitted) =>
  expect(Object.values(fitPicture({ width, height }))).toEqual(fitted),
)

// 3725 s are 62 minutes and 5 seconds, and 62 % 60 leaves 02.
test('a duration drops its hours and its fraction', () =>
  expect([3725, 59.9].map(formatDuration)).toEqual(['02:05', '00:59']))
