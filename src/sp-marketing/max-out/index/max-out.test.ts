/*
 * Opens the full-discount page with 2 pieces of SKU 11 as the entry and drives its basket, by
 * calling add on the opened page and by tapping the cart button. The tests cover how SKUs are
 * merged, which computed total stays, and when the cart opens.
 */
import {
  addresses,
  answer,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  text,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { back } from '@/kit/pages/stack'
import { storage } from '@/kit/storage'
import MaxOut from '../index.vue'

const compute = '/amount/compute'
const addCart = '/shopping_cart/add'
const entry = 'skuId=11&nums=2&goodsId=1&price=9'

beforeEach(() => {
  logIn()
  answer('/activity/detail', { id: 6, activityName: '满减' })
})

const open = (query = entry) =>
  openPage(MaxOut, `/sp-marketing/max-out/index?activityId=6&${query}`)

const sku = (skuId: number, num: number) => ({ skuId, num, goodsId: 1, totalAmt: 9 })

test('each SKU is computed and preselected once, with the entry SKU counted in', async () => {
  const { basket } = await open()
  // SKU 22 comes to 1 + 3 = 4, and SKU 11 to 1 from the page plus 2 from the entry, which makes 3.
  for (const added of [sku(22, 1), sku(11, 1), sku(22, 3)]) void basket.add(added)
  await settle()
  expect(sentData(compute).at(-1)).toEqual({
    fullDiscountId: 6,
    buySkuInfos: [sku(22, 4), sku(11, 3)],
  })
  await tap('去购物车')
  // Only the 2 pieces of the entry are sent; what was added on the page is not added again.
  expect(sentData(addCart)).toMatchObject([{ skuId: 11, nums: 2 }])
  expect(storage.get('selectIds')).toBe('22,11')
  expect(addresses()).toEqual([expect.stringContaining('whichPage=cartRef')])
})

test('neither a late nor a failed computation replaces the total', async () => {
  // Holds the computation for the opening, so that its 18 arrives after the newer 27 and has to be
  // dropped.
  const releaseFirst = holdAnswer(compute)
  const { basket } = await open()
  answer(compute, { totalAmt: 27 })
  void basket.add(sku(22, 1))
  await settle()
  await releaseFirst({ totalAmt: 18 })
  answer(compute, networkError)
  void basket.add(sku(22, 1))
  await settle()
  expect(text('.fix-bar')).toContain('27.00')
})

test('a second tap does not add the entry SKU again; a refusal only delays the cart', async () => {
  const release = holdAnswer(addCart)
  await open()
  await tap('去购物车')
  await settle(1500)
  await release(refusal('该商品已下架'))
  await tap('去购物车')
  // The reason for the refusal stays readable for 600 ms, so the cart has not opened yet.
  expect(addresses()[0]).toContain('max-out')
  await settle(600)
  expect(sentData(addCart)).toHaveLength(1)
  expect(addresses()[0]).toContain('whichPage=cartRef')
})

test('the cart does not open for a user who has left', async () => {
  const release = holdAnswer(addCart)
  await open()
  await tap('去购物车')
  // Leaves while the add request is open; its late answer must not bring up the cart.
  back()
  await settle(1000)
  await release(null)
  expect(addresses()).toEqual([])
})
