/*
 * Checks what deleting an identity card does to the default card.
 */
import { expect, test } from 'vitest'
import { answer, elements, logIn, openPage, sentData, tap, texts } from '@tests/support'
import CardList from '../card-list.vue'

/** Only the default card is sure to say whether it is one. */
const cards = ['甲', '乙', '丙'].map((realName, id) => ({
  id,
  realName,
  idcard: '9901',
  ...(realName === '丙' && { isDefault: 1 }),
}))

// row is a position on the page, where the default card comes first: 0 is 丙 and 2 is 乙.
test.each([
  ['the default card passes its role to the next', 0, [{ id: '0' }]],
  ['another card leaves the default alone', 2, []],
])('deleting %s', async (_, row, defaults) => {
  logIn()
  answer('/idcard/list', cards)
  await openPage(CardList, '/sp-order/cross-border/card-list')
  expect(texts('.address-lines b')).toEqual(['丙', '甲', '乙'])
  await tap('管理')
  await tap('删除', elements('.qov-card')[row])
  await tap('确定')
  expect(sentData('/remove')).toHaveLength(1)
  // After 丙 is deleted, 甲 becomes the default. Its id is 0, so a valid id must not be mistaken for
  // a missing one.
  expect(sentData('/set_default')).toEqual(defaults)
})
