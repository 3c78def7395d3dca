/*
 * Checks card positions and total height.
 */
import { expect, test } from 'vitest'
import { Waterfall } from './waterfall'

const cards = (heights: number[]) => heights.map((_height) => ({ _height }))

// In the first case the third card goes under the 50 in column 1, making it 110, so the fourth
// goes under the 100 in column 0 and ends at 120.
test.each([
  [2, [100, 50, 60, 20], ['0% 0px', '50% 0px', '50% 50px', '0% 100px'], 120],
  [2, [9, 9, 9, 9, 9], ['0% 0px', '50% 0px', '50% 9px', '0% 9px', '0% 18px'], 27],
  [4, [5, 5, 5, 5, 1], ['0% 0px', '25% 0px', '50% 0px', '75% 0px', '75% 5px'], 6],
  [2, [], [], 0],
])('%i columns with cards as high as %j', (columns, heights, places, totalHeight) => {
  const layout = new Waterfall(columns, cards(heights))
  expect(layout.getList().map(({ _position: { left, top } }) => `${left} ${top}`)).toEqual(places)
  expect(layout.totalHeight).toBe(totalHeight)
})
