/*
 * Tests the cart through its endpoints, as a client would, from adding goods to the checks before
 * an order. Each test calls `startCart` for a client of its own and reads the cart back after its
 * changes. The user of a plain `logIn()` starts with no items, so the expected lists hold only
 * what the test has added. Time passes by moving the world's clock, which ends a sale without
 * waiting.
 */
import { describe, expect, it } from 'vitest'
import type { CartDiscountSummary, CartGroup, CartLineAnswer } from '@/service/cart'
import { hour } from '../../durations.ts'
import { createClient } from '../../gateway/test-client.ts'
import { moveClock } from '../../world.ts'

/**
 * A prefix for most calls below; the verify call appends `_confirm` to it, not a further path
 * segment.
 */
const cart = 'POST /pym-marketing/api/auth/shopping_cart'

/**
 * This SKU and the next must belong to one product, or changing the SKU from one to the other
 * would be refused.
 */
const bag = 100101
const otherBag = 100102
/** Its sale ends half an hour after the shop opens. */
const ending = 101001
const members = 100401
const soldOut = 101301
const [scarf, serum, tote, nailPolish] = [110901, 131701, 101701, 132601]

function startCart() {
  const { send, logIn, world } = createClient()
  logIn()
  // Sends a request on each call, so the helpers built on it show the cart as it is at that
  // moment.
  const groups = () => send(`${cart}/list/v2`).data as CartGroup<CartLineAnswer>[]
  const lines = () => groups().flatMap(({ cartDetailList }) => cartDetailList)
  return {
    groups,
    lines,
    send,
    logIn,
    add: (skuId: number, nums = 1) => send(`${cart}/add`, { skuId, nums }),
    idOf: (skuId: number) => lines().find((line) => line.skuId === skuId)!.id,
    show: () => lines().map(({ skuId, nums }) => [skuId, nums]),
    count: () => send(`${cart}/goods_num`).data,
    passHours: (hours: number) => moveClock(world, hours * hour),
  }
}

describe('the cart', () => {
  it('keeps one line for each SKU, when adding and when changing the SKU', () => {
    const { add, send, idOf, show, count } = startCart()
    add(bag, 2)
    add(otherBag)
    // Merges into the older line, 2 + 3 = 5, without moving it to the top.
    add(bag, 3)
    expect(show()).toEqual([
      [otherBag, 1],
      [bag, 5],
    ])
    // Lines are counted, not pieces: there are six pieces in these two lines.
    expect(count()).toBe(2)

    const id = idOf(otherBag)
    send(`${cart}/change_sku`, { shoppingCartId: id, skuId: bag })
    expect(show()).toEqual([[bag, 6]])
    // The line that was changed survives with its id, and the one that already had the SKU is
    // gone.
    expect(idOf(bag)).toBe(id)
  })

  it('moves goods to the invalid group when their sale ends, and stops counting them', () => {
    const { add, groups, count, passHours, send, show } = startCart()
    const list = () =>
      groups().map(({ classificationType, cartDetailList }) => [
        classificationType,
        cartDetailList.map(({ skuId }) => skuId),
      ])
    add(ending)
    add(members)
    add(bag)
    expect(list()).toEqual([
      [1, [bag, ending]],
      [2, [members]],
    ])
    // One hour is past the half hour that this sale lasts.
    passHours(1)
    expect(list()).toEqual([
      [1, [bag]],
      [2, [members]],
      [3, [ending]],
    ])
    expect(count()).toBe(2)
    expect(add(ending).msg).toBe('该商品已下架')

    // Clearing removes only the invalid group, so the other two lines stay.
    send(`${cart}/clear`)
    expect(show()).toHaveLength(2)
  })

  it('adds all goods of an earlier order, or none', () => {
    const { send, idOf, show, passHours } = startCart()
    const buyAgain = () =>
      send(`${cart}/batch/add`, {
        shoppingCars: [bag, ending].map((skuId) => ({ skuId, nums: 1 })),
      })
    // The request is sent before `idOf` looks for the lines, so both exist by then.
    expect(buyAgain().data).toEqual([idOf(bag), idOf(ending)])
    passHours(1)
    // The bag is still on sale, but its quantity must stay 1 because the other SKU is refused. The
    // ended SKU is listed last as it is now in the invalid group.
    buyAgain()
    expect(show()).toEqual([
      [bag, 1],
      [ending, 1],
    ])
  })

  it('belongs to one user', () => {
    const { add, idOf, logIn, send, show } = startCart()
    add(bag)
    const id = idOf(bag)
    logIn('10000006023')
    expect(show()).not.toContainEqual([bag, 1])
    expect(send(`${cart}/change_num`, { shoppingCartId: id, nums: 9 }).code).not.toBe(0)
    // Removing another user's line raises no error; that it had no effect shows only after logging
    // in as the owner again.
    send(`${cart}/remove`, { shoppingCartIds: String(id) })
    logIn()
    expect(show()).toEqual([[bag, 1]])
  })

  it.each([
    [bag, 1, undefined],
    [bag, 1000, '库存不足'],
    [soldOut, 1, '库存不足'],
    [101601, 2, '单次限购1件'],
    [112601, 1, '2件起购'],
    [112601, 3, '2倍起卖'],
    [102301, 1, '不在售卖时间'],
  ])('verifies SKU %i, quantity %i: %s', (skuId, nums, blocker) => {
    const { add, idOf, send } = startCart()
    add(skuId, nums)
    const { msg } = send(`${cart}_confirm/verify`, { shoppingCartIds: [idOf(skuId)] })
    // Without a blocker the expected value is undefined, so there must be no message at all.
    // Otherwise the product's title precedes the reason, hence the partial match.
    expect(msg).toEqual(blocker && expect.stringContaining(blocker))
  })

  it.each<[string | undefined, number, number]>([
    ['再买 ￥41 可减 ￥40', serum, 1],
    ['已满 ￥1398，已减 ￥120，再买 ￥399 可再减 ￥60', bag, 2],
    ['再买 1 件 可享85折', tote, 1],
    ['已享85折，已减 ￥50.7', tote, 2],
    ['第二件半价，已减 ￥34.5', nailPolish, 3],
    [undefined, scarf, 5],
  ])('shows the discount "%s" for SKU %i, quantity %i', (text, skuId, num) => {
    const { send } = startCart()
    // The scarf has no discount and is bought along to show that it does not count towards one. In
    // the last row both entries are scarves and the answer is null.
    const { data } = send('POST /pym-activity/api/auth/full/discount/activity/cart/goods/join', {
      buySkuInfos: [scarf, skuId].map((one) => ({ skuId: one, num: one === skuId ? num : 1 })),
    })
    const summary = data as CartDiscountSummary | null
    expect(summary?.discountAmtContentStr!.replace(/<.*?>/g, '')).toBe(text)
  })

  it('reports the SKUs with too little stock', () => {
    const { send } = startCart()
    const check = (num: number) =>
      send('POST /pym-marketing/api/auth/goods_stock/check', { buySkus: [{ skuId: bag, num }] })
        .data
    expect(check(1)).toEqual({ allStockEnough: true, skuList: [] })
    expect(check(1000)).toMatchObject({ allStockEnough: false, skuList: [{ skuId: bag }] })
  })
})
