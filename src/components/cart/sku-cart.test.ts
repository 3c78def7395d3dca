/*
 * Mounts a single cart line with changed data, and checks the texts it shows and where its links
 * lead. Most cases only compare text. The others tap a link, and look for an emitted event, an
 * opened page or a toast.
 */
import { addresses, mount, tap, toasts } from '@tests/support'
import { line, pick } from '@tests/support/fixtures/cart'
import { expect, test } from 'vitest'
import { topPage } from '@/kit/pages/stack'
import type { CartLine } from '@/service/cart'
import SkuCart from './sku-cart.vue'

const show = (changes: Partial<CartLine>) => mount(SkuCart, { props: { sku: line(1, changes) } })

const reduction = (id: number) => ({ id, activityTypeName: '满减', discountContent: `满${id}减1` })
const friend = { userName: '林木' }

// The same endTime counts down to the end of a sale or, with status 20, to its start. One
// reduction shows its terms, several show only their type names. A threshold given as text loses
// its trailing zero, and null leaves it out. The limits are the text '0', which is truthy in
// JavaScript but must not put a limit between title and price.
test.each<[string, Partial<CartLine>]>([
  ['距活动结束仅剩', { endTime: 1 }],
  ['距活动开始仅剩', { status: 20, endTime: 1 }],
  ['满减满7减1去凑单', { fullDiscountActivityList: [reduction(7)] }],
  ['满减满减去查看', { fullDiscountActivityList: [reduction(7), reduction(8)] }],
  ['超值换购下单满99.5元可换购', { promotionActivityVo: { id: 7, payAmount: '99.50' as never } }],
  ['超值换购去换购', { promotionActivityVo: { id: 7, payAmount: null as never } }],
  ['草帽小号￥9.90X2', { promotionGoods: [pick] }],
  ['商品1￥100.00', { singleLimit: '0', limitNum: '0' } as never],
  ['礼品券当前商品单笔订单可用1张礼品券查看', { couponGiftList: [{}] }],
])('%s', (text, changes) => {
  // White space is removed first, so the rows do not depend on the layout of the template.
  expect(show(changes).root.textContent.replace(/\s/g, '')).toContain(text)
})

test.each([
  [3, false],
  [4, true],
])('%i friends have shared the product', (count, hasMore) => {
  const { root } = show({ cartShareUserList: Array(count).fill(friend) })
  const row = root.querySelector('.cart-friends-row')!
  expect(row.textContent).toContain(`${count}位好友为您分享！`)
  // At most three avatars are shown, however many friends there are. The icon appears from the
  // fourth friend on.
  expect(row.querySelectorAll('.is-avatar')).toHaveLength(3)
  expect(Boolean(row.querySelector('.icon'))).toBe(hasMore)
})

test('one reduction opens directly, several are listed first', async () => {
  const list = [reduction(7), reduction(8)]
  const { emitted } = show({ fullDiscountActivityList: list })
  await tap(/去查看/)
  // With several reductions the line opens nothing itself and hands the whole list to its parent.
  expect(emitted).toContainEqual(['viewActivities', list])
  show({ fullDiscountActivityList: [reduction(7)] })
  await tap(/去凑单/)
  // The only address so far, so the tap on the list above has opened no page.
  expect(addresses()).toEqual(['/sp-marketing/max-out/index?activityId=7'])
})

test('the exchange goods open only from the threshold on', async () => {
  const promotionActivityVo = { id: 7, payAmount: 200 }
  // One piece makes 100 of the 200 needed, so a toast appears instead of the page.
  show({ promotionActivityVo })
  await tap(/去换购/)
  expect(toasts()).toEqual(['下单满200元才能换购哦～'])

  // These characters have a meaning in addresses or in JSON, and the title must arrive unchanged.
  const title = '50% & "轻"=包#+'
  // 2 × 100 equals the threshold, which is enough.
  show({ promotionActivityVo, nums: 2, title })
  await tap(/去换购/)
  const { route, query } = topPage()!
  expect([route, query.id, query.cartId]).toEqual([
    'sp-marketing/product/promotion-goods',
    '7',
    '1',
  ])
  // The query still holds the encoded text, so it is decoded once before parsing. The exact
  // comparison also shows that only these six fields of the line are passed on.
  expect(JSON.parse(decodeURIComponent(query.sku!))).toEqual({
    title,
    nums: 2,
    skuId: 100,
    price: 100,
    status: 30,
    promotionActivityVo,
  })
})
