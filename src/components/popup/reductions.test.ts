/*
 * Tests the two sheets that list price reductions, one for campaigns and one for the discounts of
 * an order. Both are opened through the same helper, which passes the list to the sheet's `show`.
 */
import { expect, test } from 'vitest'
import { addresses, element, elements, mount, settle, tap } from '@tests/support'
import ActivityPopup from './activity-popup.vue'
import DiscountPopup from './discount-popup.vue'

const reduction = { id: 7, activityTypeName: '满减', discountContent: '满599减60' }

async function show(popup: typeof ActivityPopup | typeof DiscountPopup, list: object[]) {
  const mounted = mount(popup)
  // The cast lets one helper serve both sheets, whose list items have different types.
  mounted.view.show({ list: list as never[] })
  await settle()
  return mounted
}

test('a campaign row opens its page; only dismissing the sheet emits `close`', async () => {
  const { emitted } = await show(ActivityPopup, [reduction])
  await tap(element('.qov-cell'))
  expect(addresses()).toEqual(['/sp-marketing/max-out/index?activityId=7'])
  // Leaving through a row is not a dismissal, so no `close` may follow.
  expect(emitted).toEqual([])

  const other = await show(ActivityPopup, [reduction])
  await tap(element('.qov-popup-mask'))
  expect(other.emitted).toEqual([['close']])
})

test('goods are listed only for a discount that applies', async () => {
  const goods = [{ thumbs: ['a.webp', 'b.webp'], payAmt: 899, discountAmt: 60 }]
  const rest = { reducePriceActivityJoinGoodsDetails: goods, discountAmtContent: '还差99元' }
  // Both rows carry the same goods and hint, so only `discountAmt` decides. "0.00" is a truthy
  // string and must still count as no discount.
  await show(DiscountPopup, [
    { ...reduction, ...rest, discountAmt: 60 },
    { ...reduction, ...rest, discountAmt: '0.00' },
  ])
  const [saving, missing] = elements('li')
  expect(saving!.textContent.replace(/\s/g, '')).toBe('满减满599减60减￥60小计￥899，减￥60')
  // One picture for each of the two `thumbs`.
  expect(saving!.querySelectorAll('.qov-image')).toHaveLength(2)
  expect(missing!.textContent.replace(/\s/g, '')).toBe('满减满599减60还差99元')
})
