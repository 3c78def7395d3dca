/*
 * Checks which colours cardStyleOf picks: the sent ones, the default where a sent one is missing
 * or turned down, and the fixed style of a points product.
 */
import { expect, test } from 'vitest'
import { cardStyleOf } from './card-style'

const sent = { seckillBackColor: '#d0351a', seckillCartColor: '' }
/**
 * The points style wins over both the sent colours and isAnniversary, which is why the last row
 * expects ink and gold.
 */
const points = { shopType: 4, cardStyleVo: sent }

test.each([
  ['brand-deep', 'on-ink', { cardStyleVo: null }],
  ['#d0351a', 'on-ink', { cardStyleVo: sent }],
  ['brand-deep', 'on-ink', { cardStyleVo: { seckillBackColor: '#00B3B6' } }],
  ['ink', 'gold', points, { isAnniversary: true }],
])('the background %s and the text %s for %o', (background, text, product, options?) => {
  const { seckillBackColor, seckillCartColor } = cardStyleOf(product, options)
  const colors = [seckillBackColor, seckillCartColor]
  expect(colors.map((color) => color.replace(/var\(--color-(.+)\)/, '$1'))).toEqual([
    background,
    text,
  ])
})

test('the count-down of the anniversary takes the colour of the product', () => {
  const style = cardStyleOf({ cardStyleVo: sent }, { isAnniversary: true })
  expect([style.saleRowColor, style.dateColor]).toEqual(['#d0351a', '#d0351a'])
})

// Both styles share the background and text colours, so only a comparison of the whole objects
// shows the difference.
test('a limited-time points price has its own style', () => {
  const pointsGoods = { limitedTimeStatus: 1 }
  expect(cardStyleOf({ ...points, pointsGoods })).not.toEqual(cardStyleOf(points))
})
