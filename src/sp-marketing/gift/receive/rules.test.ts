import { expect, test } from 'vitest'
import type { GiveGiftsGoods, ReceiveGiftsDetail } from '@/service/give-gifts'
import { resultTitle, sameGoods, visibleThumbs } from './rules'

const giveGiftsDetails = [
  { skuId: 11, thumb: 'cup', goodsQty: 3 },
  { skuId: 12, thumb: 'bag', goodsQty: 1 },
] as GiveGiftsGoods[]

const detail = (fields: object) => ({ giveGiftsDetails, ...fields }) as ReceiveGiftsDetail

test.each([
  [{ giftsType: 1 }, [1, 3, 4]],
  [{ giftsType: 1, mysterious: 1 }, []],
  [{ giftsType: 2 }, [1, 4]],
])('a package %j shows its goods in the draw states %j', (fields, states) => {
  const showsGoods = (drawState: number) => visibleThumbs(detail({ ...fields, drawState })).length
  expect([0, 1, 2, 3, 4].filter(showsGoods)).toEqual(states)
})

test('a package of the same goods is offered only when they are no mystery', () => {
  expect(sameGoods(detail({}))).toEqual([
    { skuId: 11, nums: 3 },
    { skuId: 12, nums: 1 },
  ])
  expect(sameGoods(detail({ mysterious: 1 }))).toBeUndefined()
})

test.each([
  [{ giftsType: 1, mysterious: 1 }, '神秘商品'],
  [{ giftsType: 1, giftLevel: 1 }, '2件商品'],
  [{ giftsType: 2, levelMode: 1, giftLevel: 2 }, '二等奖'],
  [{ giftsType: 2, levelMode: 1, giftLevel: 4 }, '2件商品'],
  [{ giftsType: 2, levelMode: 0, giftLevel: 1 }, '手气最佳'],
  [{ giftsType: 2, levelMode: 0, giftLevel: 2 }, '2件商品'],
])('the result %j is called %s', (result, name) => {
  expect(resultTitle({ giveGiftsDetails, ...result })).toBe(`恭喜您获得${name}！`)
})
