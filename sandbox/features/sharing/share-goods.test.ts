/*
 * Checks goods shares through the test client: a buyer makes a share code from past orders or from
 * cart lines, and a friend then reads the share or fills a cart with it. Each test starts logged
 * in as the buyer, and a later `logIn` decides whose cart the following calls see, so their order
 * matters.
 */
import { expect, it } from 'vitest'
import type { CartGroup, CartLineAnswer } from '@/service/cart'
import type { ShareCartAddResult, SharedGoodsDetail } from '@/service/share-cart'
import { createClient } from '../../gateway/test-client.ts'

const cart = 'POST /pym-marketing/api/auth/shopping_cart'
const share = '/pym-marketing/api/auth/user/goods/share'

const [buyer, friend] = ['10000006022', '10000006021']
const [cups, soldOut, offShelf] = [140701, 101301, 111201]

function startShare() {
  const { send, logIn } = createClient()
  logIn(buyer)
  // This is a function so that each call fetches the cart anew, for whoever is logged in by then.
  const lines = () =>
    (send(`${cart}/list/v2`).data as CartGroup<CartLineAnswer>[]).flatMap(
      ({ cartDetailList }) => cartDetailList,
    )
  return { send, logIn, lines }
}

it("adds a share's available goods to the cart, and reports the others", () => {
  const { send, logIn, lines } = startShare()
  const shareCode = send(`POST ${share}/order`, { skuIds: [cups, soldOut, offShelf] }).data
  logIn(friend)
  const detail = send(`GET ${share}/detail`, { shareCode }).data as SharedGoodsDetail
  // `initGoodsNum` counts goods off sale but not those sold out, hence 1 here, while adding the
  // same goods fails for 2.
  expect(detail).toMatchObject({ userName: '林木', shareGoodsNum: 3, initGoodsNum: 1 })

  const result = send(`POST ${share}/add/shopping/cart`, { shareCode }).data as ShareCartAddResult
  expect(result.failGoodsNum).toBe(2)
  expect(result.goodsAddStateList!.map(({ addState }) => addState)).toEqual([1, 0, 0])
  expect(lines()).toMatchObject([
    { skuId: cups, nums: 3, cartShareUserList: [{ userName: '林木' }] },
  ])
})

it('shares cart lines, and never lists users as their own recommender', () => {
  const { send, logIn, lines } = startShare()
  const [line] = lines()
  const { skuId, nums } = line!
  const shoppingCartIds = [line!.id]
  const shareCode = send(`POST ${share}/shopping/cart`, { shoppingCartIds }).data
  send(`${cart}/add`, { skuId, nums: 1, shareCode })
  expect(lines()[0]).toMatchObject({ nums: nums + 1, cartShareUserList: [] })

  logIn(friend)
  send(`${cart}/add`, { skuId, nums: 2, shareCode })
  // Two adds of one SKU with the same code end as one line of 2 + 1 = 3 pieces that lists the
  // sharer once.
  send(`${cart}/add`, { skuId, nums: 1, shareCode })
  expect(lines()).toMatchObject([{ skuId, nums: 3, cartShareUserList: [{ userName: '林木' }] }])
})
