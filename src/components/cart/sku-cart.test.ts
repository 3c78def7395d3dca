import { createApp, h } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { installFramework } from '@/framework/install'
import { readAddress } from '@/kit/pages/address'
import type { CartLine } from '@/service/cart'
import { requestHooks } from '@/utils/init-hooks'
import SkuCart from './sku-cart.vue'
import { line, pick } from './test-lines'

const [$push, $toast, onViewActivities] = [vi.fn(), vi.fn(), vi.fn()]

function show(changes: Partial<CartLine>) {
  const root = document.createElement('div')
  const app = createApp({ render: () => h(SkuCart, { sku: line(1, changes), onViewActivities }) })
  installFramework(app, { hooks: requestHooks })
  Object.assign(app.config.globalProperties, { $push, $toast })
  app.mount(root)
  const tap = (text: string) =>
    [...root.querySelectorAll('button')].find((one) => one.textContent.includes(text))!.click()
  return { root, tap }
}

beforeEach(() => vi.clearAllMocks())

const reduction = (id: number) => ({ id, activityTypeName: '满减', discountContent: `满${id}减1` })
const friend = { userName: '林木' }

test.each<[string, Partial<CartLine>]>([
  ['距活动结束仅剩', {}],
  ['距活动开始仅剩', { status: 20 }],
  ['满减满7减1去凑单', { fullDiscountActivityList: [reduction(7)] }],
  ['满减满减去查看', { fullDiscountActivityList: [reduction(7), reduction(8)] }],
  ['草帽小号￥9.90X2', { promotionGoods: [pick] }],
  ['礼品券当前商品单笔订单可用1张礼品券查看', { couponGiftList: [{}] }],
])('%s', (text, changes) => {
  expect(show(changes).root.textContent.replace(/\s/g, '')).toContain(text)
})

test.each([
  [3, false],
  [4, true],
])('%i friends have recommended it', (count, hasMore) => {
  const { root } = show({ cartShareUserList: Array(count).fill(friend) })
  const row = root.querySelector('.cart-friends-row')!
  expect(row.textContent).toContain(`${count}位好友为您分享！`)
  expect(row.querySelectorAll('.is-avatar')).toHaveLength(3)
  expect(Boolean(row.querySelector('.icon'))).toBe(hasMore)
})

test('one reduction opens at once, several are listed first', () => {
  show({ fullDiscountActivityList: [reduction(7)] }).tap('去凑单')
  expect($push.mock.calls).toEqual([['/sp-marketing/max-out/index?activityId=7']])
  const list = [reduction(7), reduction(8)]
  show({ fullDiscountActivityList: list }).tap('去查看')
  expect(onViewActivities.mock.calls).toEqual([[list]])
})

test('goods are taken along from the threshold on', () => {
  const promotionActivityVo = { id: 7, payAmount: 200 }
  show({ promotionActivityVo }).tap('去换购')
  expect($toast.mock.calls).toEqual([['下单满200元才能换购哦～']])

  const title = '50% & "轻"=包#+'
  show({ promotionActivityVo, nums: 2, title }).tap('去换购')
  const { path, query } = readAddress($push.mock.lastCall![0])
  expect([path, query.id, query.cartId]).toEqual([
    '/sp-marketing/product/promotion-goods',
    '7',
    '1',
  ])
  expect(JSON.parse(decodeURIComponent(query.sku!))).toEqual({
    title,
    nums: 2,
    skuId: 100,
    price: 100,
    status: 30,
    promotionActivityVo,
  })
})
