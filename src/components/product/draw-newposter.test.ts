/*
 * Runs drawProductInfo against a fake canvas context that records texts by their y position and
 * bars by x and width. Text widths follow a fixed rule, so each expected position can be worked
 * out by hand. Both records are emptied before each test, since the context is shared.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { drawProductInfo } from './draw-newposter'
import type { PosterProduct } from './draw-newposter'

type Mark = [text: string, x: number, size?: number]

let texts: Record<number, Mark[]>
let bars: [x: number, width: number][]

/** Chinese characters are as wide as they are high, all others half as wide. */
const context = vi.hoisted(() => {
  // Throws when the font has no pixel size, so measuring before any style is set fails the test.
  const sizeOf = (font: string) => Number(/(\d+)px/.exec(font)![1])
  return {
    font: '',
    sizeOf,
    measureText(text: string) {
      // At size 48, "699" is 3 × 0.5 × 48 = 72 wide; at size 24, "￥" is 24 wide.
      const widths = [...text].map((character) => (character > '\xff' ? 1 : 0.5))
      return { width: widths.reduce((sum, width) => sum + width, 0) * sizeOf(this.font) }
    },
    fillText(text: string, x: number, y: number) {
      ;(texts[y] ??= []).push([text, x, sizeOf(this.font)])
    },
    fillRect(x: number, y: number, width: number) {
      // Leaves out the poster's background, which is filled from y = 0.
      if (y) bars.push([x, width])
    },
    drawImage() {},
  }
})

vi.mock('@/kit/canvas', async (original) => ({
  ...(await original()),
  loadPicture: async () => ({}),
  // Draws at once on the fake context and gives no URL, so only the recorded marks can be checked.
  drawPicture: async (_size: object, draw: (pen: typeof context) => void) => draw(context),
}))

beforeEach(() => {
  texts = {}
  bars = []
})

/**
 * 02:30 in UTC, which the sale texts below show as 10:30.
 */
const startTime = Date.UTC(2024, 4, 6, 2, 30)
const product = { title: '包', price: 99, startTime, endTime: startTime + 86_400_000 }
const draw = (changes: Partial<PosterProduct>, rest = {}) =>
  drawProductInfo({
    product: { ...product, ...changes },
    user: { uid: 7 },
    qrcodeImgUrl: '',
    avaratImg: '',
    ...rest,
  })

// In the last row the old price is 24 + 11 × 12 = 156 wide and takes 222 with the margin, sign and
// gap. The 14 characters of the price add 294 at size 42, which makes 516 and is too wide, but 280
// at size 40, which makes 502 and fits below 513.
test.each<[object, Mark[], number[]]>([
  [
    { price: 699, maxPrice: 699, marketPrice: 899, maxMarketPrice: 899 },
    [
      ['￥', 32, 24],
      ['699', 56, 48],
      ['￥899', 126, 24],
    ],
    [128, 69],
  ],
  [
    { price: 99, maxPrice: 199, marketPrice: 299, maxMarketPrice: 299 },
    [
      ['￥', 32, 24],
      ['99-199', 56, 48],
      ['￥299', 210, 24],
    ],
    [213, 69],
  ],
  [
    { price: 1299.5, maxPrice: 12999.5, marketPrice: 15999, maxMarketPrice: 25999 },
    [
      ['￥', 32, 24],
      ['1299.5-12999.5', 56, 40],
      ['￥15999-25999', 332, 24],
    ],
    [330, 161],
  ],
])('the prices %j are drawn side by side', async (prices, marks, bar) => {
  await draw(prices)
  expect(texts[600]).toEqual(marks)
  expect(bars).toEqual([bar])
})

// In the first row "500" with its padding is 4 × 12 = 48 wide, which puts the unit at 48 + 45 = 93
// and the old price at 48 + 85 + 60 = 193.
test.each<[object, Mark[], number[]?]>([
  [
    { pointsDeductionType: 1, points: 500, marketPrice: 99 },
    [
      ['500', 32],
      ['积分', 93],
      ['￥99', 193],
    ],
    [193, 69],
  ],
  [
    {
      pointsDeductionType: 1,
      points: 5000,
      discountPoints: 3000,
      limitedTimeStatus: 1,
      startingPrice: 1,
    },
    [
      ['3000', 32],
      ['积分', 115],
      ['起', 170],
      ['5000积分', 205],
    ],
    [205, 117],
  ],
  [
    { points: 1200, discountPoints: 50, limitedTimeStatus: 1, price: 19 },
    [
      ['50', 32],
      ['积分+￥', 81],
      ['19', 175],
      ['1200积分 + ￥19', 253],
    ],
    [253, 201],
  ],
  [
    { points: 500, price: 199, marketPrice: 399, startingPrice: 1 },
    [
      ['500', 32],
      ['积分+￥', 93],
      ['199', 181],
      ['起', 239],
      ['￥399 起', 277],
    ],
    [277, 117],
  ],
  [
    { pointsDeductionType: 1, points: 500 },
    [
      ['500', 32],
      ['积分', 93],
    ],
  ],
])('the points %j are drawn side by side', async (pointsGoods, marks, bar) => {
  await draw({ shopType: 4, pointsGoods })
  // The joined unit of points and money is written at y = 598, the rest at 600. Both are merged
  // and sorted by x to read as one line.
  const line = [...(texts[600] ?? []), ...(texts[598] ?? [])].map(([text, x]) => [text, x])
  expect(line.sort((a, b) => Number(a[1]) - Number(b[1]))).toEqual(marks)
  expect(bars).toEqual(bar ? [bar] : [])
})

const line = (length: number) => '包'.repeat(length)

// At size 24, 19 characters take 456 of the 473 available and a 20th would not fit. With 39, the
// second line has 20 left and is cut to 18 and the ellipsis.
test.each([
  [19, 695, { 655: line(19) }],
  [38, 722, { 655: line(19), 685: line(19) }],
  [39, 722, { 655: line(19), 685: `${line(18)}…` }],
])('below a title of %i characters the sale period is at y = %i', async (length, saleAt, lines) => {
  await draw({ title: line(length) })
  // Keeps only the first text at each y, which is enough for the title, the period and the sharer.
  const written = Object.entries(texts).map(([y, marks]) => [y, marks[0]![0]])
  expect(Object.fromEntries(written)).toMatchObject({
    ...lines,
    [saleAt]: '5月6日10:30 - 5月7日10:30 抢购',
    827: '用户7 为您推荐',
  })
})

test('a limited-time points price shows its own period', async () => {
  // The period of the points price is one minute long, so its end differs from that of the sale, a
  // day later.
  const times = { pointsDiscountStartTime: startTime, pointsDiscountEndTime: startTime + 60_000 }
  await draw({ shopType: 4, pointsGoods: { limitedTimeStatus: 1, ...times } })
  expect(texts[695]![0]![0]).toBe('5月6日10:30 - 5月6日10:31 抢购')
})

// Comparing the whole record proves that nothing is written at the price's y positions. At size
// 22, 20 characters and the ellipsis take 462 of 481.
test('a cart poster shows the share text and no price', async () => {
  const user = { userName: '一二三四五六七', uid: 7 }
  await draw({}, { posteType: 'cart-order-share', posteShareText: line(30), user })
  expect(texts).toEqual({
    585: [['包', 32, 30]],
    635: [[`${line(20)}…`, 32, 22]],
    777: [['一二三四五... 为您推荐', 105, 22]],
    812: [['优选好物！', 80, 16]],
  })
})
