/*
 * Checks what the cart calls send and how fetched cart lines are completed. The calls run through
 * `./index` after a login, and the request tests then compare the newest recorded request with the
 * expected one.
 */
import { beforeEach, expect, test } from 'vitest'
import { globalData } from '@/framework/app'
import { answer, logIn, sent } from '@tests/support'
import { addToCart, getCartList, remove, takeAlongBuy, verifyAccount } from './index'

const lastRequest = () => sent().at(-1)!

beforeEach(() => logIn())

test('every line has the picture and the name of its SKU', async () => {
  // With no answer set up, the list is empty rather than null.
  expect(await getCartList()).toEqual([])
  const line = { id: 3, thumb: 'a.jpg', skuPropertiesName: '焦糖色' }
  answer('', [{ classification: '精选商品', classificationType: 1, cartDetailList: [line] }])
  const [group] = await getCartList()
  expect(group!.cartDetailList).toEqual([{ ...line, image: 'a.jpg', skuName: '焦糖色' }])
})

test('adding goods sends the live room that they come from', async () => {
  globalData.liveRoomId = 'R1'
  await addToCart({ skuId: 1, nums: 2 })
  expect(lastRequest().data).toEqual({ skuId: 1, nums: 2, liveRoomId: 'R1' })
  // A room passed with the goods wins over the global one, and no `roomId` field is sent.
  await addToCart({ skuId: 1, nums: 2, roomId: 'R2' })
  expect(lastRequest().data).toEqual({ skuId: 1, nums: 2, liveRoomId: 'R2' })
})

test('lists are sent in the format that the back end expects', async () => {
  await remove([1, 2, 3])
  expect(lastRequest().body).toBe('shoppingCartIds=1%2C2%2C3')

  await verifyAccount({ shoppingCartIds: [1], shoppingCartList: [] })
  expect(lastRequest().data).toEqual({ shoppingCartIds: [1], shoppingCartList: [] })
  // An empty list goes out as it is, but one with entries becomes JSON text.
  await verifyAccount({ shoppingCartIds: [1], shoppingCartList: [{ cartId: 1 }] })
  expect(lastRequest().data.shoppingCartList).toBe('[{"cartId":1}]')

  await takeAlongBuy('5,6', '7')
  expect(lastRequest().url).toMatch(/\?recommendPosition=20&goodsExcluds=5,6&confirmSkuIds=7$/)
})
