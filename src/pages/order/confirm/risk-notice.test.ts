/*
 * Checks whom the notice addresses, which levels it names and when it counts as high.
 */
import { expect, it } from 'vitest'
import { riskNotice } from './risk-notice'

it.each([
  ['high', 'high', '您和您朋友的收货地址暂时为高风险', true],
  ['high', 'middle', '您和您朋友的收货地址暂时为中和高风险', true],
  [undefined, 'middle', '您朋友的收货地址暂时为中风险', false],
  ['middle', undefined, '您的收货地址暂时为中风险', false],
])('warns a buyer in %s with a friend in %s', (buyer, friend, start, isHigh) => {
  expect(riskNotice(buyer, friend)).toEqual({ text: expect.stringMatching(`^${start}`), isHigh })
})

// A level missing from the table yields undefined, not an empty notice.
it('says nothing of an unknown level', () => {
  expect(riskNotice('low')).toBeUndefined()
})
