import { expect, test } from 'vitest'
import { cardStyleOf } from './card-style'

const sent = { seckillBackColor: '#d0351a', seckillCartColor: '' }
const points = { shopType: 4, cardStyleVo: sent }

test.each([
  ['brand-deep', 'on-ink', { cardStyleVo: null }],
  ['#d0351a', 'on-ink', { cardStyleVo: sent }],
  ['brand-deep', 'on-ink', { cardStyleVo: { seckillBackColor: '#00B3B6' } }],
  ['ink', 'gold', points, { isAnniversary: true }],
])('%s below %s for %o', (ground, text, product, situation?) => {
  const { seckillBackColor, seckillCartColor } = cardStyleOf(product, situation)
  const colors = [seckillBackColor, seckillCartColor]
  expect(colors.map((color) => color.replace(/var\(--color-(.+)\)/, '$1'))).toEqual([ground, text])
})

test('the count-down of the anniversary stands on the colour of the product', () => {
  const style = cardStyleOf({ cardStyleVo: sent }, { isAnniversary: true })
  expect([style.saleRowColor, style.dateColor]).toEqual(['#d0351a', '#d0351a'])
})

test('points for a limited time look different', () => {
  const pointsGoods = { limitedTimeStatus: 1 }
  expect(cardStyleOf({ ...points, pointsGoods })).not.toEqual(cardStyleOf(points))
})
