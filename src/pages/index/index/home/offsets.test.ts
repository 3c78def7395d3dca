/*
 * Checks the estimated heights and the lookup of the section at an offset. With the rpx conversion
 * mocked to one to one, the expected values are plain sums of the configured heights and the fixed
 * ones.
 */
import { expect, test, vi } from 'vitest'
import { merge } from '@/components/home/home-style'
import { estimateGoodsHeight, estimateSlotsTop, sectionAt } from './offsets'

// One rpx is one pixel.
vi.mock('@/kit/rpx', () => ({ rpxToPx: (units: number) => units }))

const bar = 90
const style = (changes = {}) => merge(JSON.stringify(changes))
/**
 * With the default banner margin below, this gives 680 + 20 + 80 + 30 = 810. The navigation's 134
 * and the channels' 300 bring it to 1244.
 */
const decorated = {
  banner: { height: 680, mt: 20 },
  notice: { enable: true, height: 80 },
  msmt: 30,
}
const navigations = [{ id: 1, navName: '包袋' }]

test.each([
  ['only a banner', {}, { channelsHeight: 0 }, 680 + bar],
  [
    'a notice, navigation and channels',
    decorated,
    { navigations, channelsHeight: 300 },
    1244 + bar,
  ],
  [
    'a strip and a picture, with heights that are strings',
    { animation: { enable: true }, picHolder: { enable: true, height: '200' }, msmt: '10' },
    { navigations: [], channelsHeight: 0 },
    680 + 162 + 200 + 10 + bar,
  ],
  [
    'an overlaid header, and blocks that are off',
    { noTitle: true, picHolder: { height: 200 }, notice: { height: 80 } },
    { channelsHeight: 0 },
    680,
  ],
])('the slots begin below %s', (_, changes, config, top) => {
  expect(estimateSlotsTop(style(changes), config, bar)).toBe(top)
})

// Several slots have tabs of 148, a single one 104. Each product adds 700, or 621 as a card, and
// without goods the minimum of 680 applies.
test.each([
  [3, 3, false, 148 + 3 * 700],
  [1, 3, true, 104 + 3 * 621],
  [2, 0, false, 148 + 680],
])('%i slots with %i goods, as cards: %s', (slots, goods, enable, height) => {
  expect(estimateGoodsHeight(style({ card: { enable } }), slots, goods)).toBe(height)
})

const floor = (index: number, top: number) => ({ index, top })
const known = { slots: 800, floors: 3000, eachFloor: [floor(1, 4200), floor(0, 3050)] }

// A section begins exactly at its offset. From 3000 to 3049 `floors` alone yields "floor0", before
// that floor's own top is reached. Unknown floors leave the slots active, and unknown slots leave
// nothing.
test.each([
  ['', 799, known],
  ['activity', 800, known],
  ['activity', 2999, known],
  ['floor0', 3000, known],
  ['floor0', 4199, known],
  ['floor1', 4200, known],
  ['activity', 5000, { slots: 800, floors: 0, eachFloor: [] }],
  ['', 5000, { ...known, slots: 0 }],
])('"%s" is at %i', (section, offset, offsets) => {
  expect(sectionAt(offset, offsets)).toBe(section)
})
