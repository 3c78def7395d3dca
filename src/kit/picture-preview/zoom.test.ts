/*
 * Runs `zoom` on a square picture in a tall frame, one gesture per row, from the fingers' old
 * position to their new one.
 */
import { expect, test } from 'vitest'
import { unzoomed, zoom } from './zoom'
import type { Fingers, View } from './zoom'

const frame = { width: 400, height: 800 }
const square = { width: 400, height: 400 }

const fingers = (x: number, y: number, spread: number): Fingers => ({ x, y, spread })

// The edge limits follow from the fitted size. At scale 3 the picture is 1200 wide and high, so x
// may reach (1200 - 400) / 2 = 400 and y only (1200 - 800) / 2 = 200.
test.each<[string, View, Fingers, Fingers, View]>([
  [
    'the touched point stays under the fingers',
    unzoomed,
    fingers(100, 0, 50),
    fingers(100, 0, 100),
    { scale: 2, x: -100, y: 0 },
  ],
  [
    'one finger pans the zoomed picture',
    { scale: 4, x: 0, y: 0 },
    fingers(0, 0, 1),
    fingers(30, -40, 1),
    { scale: 4, x: 30, y: -40 },
  ],
  [
    'the picture stops at its edges',
    { scale: 3, x: 0, y: 0 },
    fingers(0, 0, 1),
    fingers(900, -900, 1),
    { scale: 3, x: 400, y: -200 },
  ],
  [
    'zooming out stops at the frame size',
    { scale: 2, x: 150, y: 0 },
    fingers(0, 0, 100),
    fingers(0, 0, 10),
    unzoomed,
  ],
  [
    'zooming in stops at the maximum scale',
    unzoomed,
    fingers(0, 0, 10),
    fingers(0, 0, 900),
    { scale: 4, x: 0, y: 0 },
  ],
])('%s', (_rule, view, from, to, expected) => {
  const { scale, x, y } = zoom(view, from, to, square, frame)
  expect({ scale, x: x + 0, y: y + 0 }).toEqual(expected) // no minus zero
})
