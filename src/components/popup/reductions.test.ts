import { createApp, h } from 'vue'
import type { Component } from 'vue'
import { expect, test, vi } from 'vitest'
import { installFramework } from '@/framework/install'
import { requestHooks } from '@/utils/init-hooks'
import ActivityPopup from './activity-popup.vue'
import DiscountPopup from './discount-popup.vue'

const [$push, onClose] = [vi.fn(), vi.fn()]
const reduction = { id: 7, activityTypeName: '满减', discountContent: '满599减60' }

async function show(popup: Component, list: object[]) {
  const root = document.createElement('div')
  const app = createApp({ render: () => h(popup, { ref: 'popup', onClose }) })
  installFramework(app, { hooks: requestHooks })
  Object.assign(app.config.globalProperties, { $push })
  const view = app.mount(root)
  ;(view.$refs.popup as { show(options: object): void }).show({ list })
  await view.$nextTick()
  return root
}

test('a reduction leads to what else takes part in it', async () => {
  const root = await show(ActivityPopup, [reduction])
  root.querySelector<HTMLElement>('.qov-cell')!.click()
  expect($push.mock.calls).toEqual([['/sp-marketing/max-out/index?activityId=7']])
  expect(onClose).not.toHaveBeenCalled()
  const other = await show(ActivityPopup, [reduction])
  other.querySelector<HTMLElement>('.qov-popup-mask')!.click()
  expect(onClose).toHaveBeenCalledTimes(1)
})

test('only goods that save something are shown with what they save', async () => {
  const goods = [{ thumbs: ['a.webp', 'b.webp'], payAmt: 899, discountAmt: 60 }]
  const rest = { reducePriceActivityJoinGoodsDetails: goods, discountAmtContent: '还差99元' }
  const root = await show(DiscountPopup, [
    { ...reduction, ...rest, discountAmt: 60 },
    { ...reduction, ...rest, discountAmt: 0 },
  ])
  const [saving, missing] = [...root.querySelectorAll('li')]
  expect(saving!.textContent.replace(/\s/g, '')).toBe('满减满599减60减￥60小计￥899，减￥60')
  expect(saving!.querySelectorAll('.qov-image')).toHaveLength(2)
  expect(missing!.textContent.replace(/\s/g, '')).toBe('满减满599减60还差99元')
})
