/*
 * Tests the product features mostly through the sandbox's gateway, as the app would call them:
 * search, sale times, wishes, purchase limits and a path parameter. The gallery test calls
 * `productDetail` directly, over all products. Each test creates its own client, and a test that
 * compares users or times keeps one client, so that its steps act on the same world.
 */
import { existsSync } from 'node:fs'
import { expect, it } from 'vitest'
import type { PageResult } from '@/framework/page-result'
import type { GuessWord, ProductAnswer, SeckillGoods } from '@/service/product'
import { hour } from '../../durations.ts'
import { createClient } from '../../gateway/test-client.ts'
import { moveClock } from '../../world.ts'
import { products } from '../catalogue/products.ts'
import { productDetail } from './detail.ts'

/**
 * Returns the client with a `search` helper whose defaults can be overridden one field at a time.
 */
function startSearch() {
  const app = createClient()
  const search = (fields: object) =>
    app.send('POST /pym-marketing/api/transform/home/search', {
      keyword: '',
      orderName: 4,
      orderType: 2,
      pageNum: 1,
      pageSize: 10,
      ...fields,
    }).data as PageResult<SeckillGoods>
  return { ...app, search }
}

it('pages through everything that a search has found, in its order', () => {
  const { search } = startSearch()
  const query = { keyword: '包', orderName: 2, orderType: 1 }
  const { total = 0 } = search(query)
  // Six pages of ten hold at most 60 rows, so this test needs a total from 31 to 60; more bags in
  // the catalogue would need more pages.
  const rows = [1, 2, 3, 4, 5, 6].flatMap((pageNum) => search({ ...query, pageNum }).list)
  const prices = rows.map(({ price }) => price!)
  expect(total).toBeGreaterThan(30)
  // Distinct ids equal to the total show that no product is repeated or lost between pages.
  expect(new Set(rows.map(({ id }) => id)).size).toBe(total)
  expect(prices).toEqual(prices.toSorted((one, other) => one - other))
  // The reversed order must start with the price that ended the first one.
  expect(search({ ...query, orderType: 2 }).list[0]!.price).toBe(prices.at(-1))
})

it('starts the results with different bags, ahead of goods that only ship free', () => {
  const { list } = startSearch().search({ keyword: '包' })
  // Compares thumbnails rather than ids, since different products may share a picture.
  expect(new Set(list.slice(0, 5).map(({ thumb }) => thumb)).size).toBe(5)
  expect(list.filter(({ title }) => !title.includes('包'))).toEqual([])
})

it('gives every product a gallery of existing pictures, and no label twice', () => {
  for (const product of products(createClient().world)) {
    // Labels are optional in the answer, so a missing list counts as empty.
    const { images, content, goodsTitleLabels = [] } = productDetail(product, Date.now())
    // Collects picture paths from both the comma-separated gallery and the HTML, each ending at a
    // comma or a quote. The match is asserted, so a product without any picture fails here.
    const files = `${images},${content}`.match(/picture\/[^,"]+/g)!
    // The path is relative to the working directory, so the tests must run from the folder that
    // holds `sandbox`.
    const missing = files.filter((file) => !existsSync(`sandbox/pictures/${file}`))
    const repeated = goodsTitleLabels.filter(({ labelName }) => product.labels.includes(labelName))
    expect([missing, repeated], product.title).toEqual([[], []])
    // The title is passed as the message, so a failure names the product.
    expect(images.split(',').length, product.title).toBeGreaterThan(1)
  }
})

it('finds goods for every suggested word', () => {
  const { send, search } = startSearch()
  const words = send('GET /pym-marketing/api/transform/home/search/keys').data as GuessWord[]
  // Words with `jump` are skipped; the others must each find something.
  for (const { searchKey } of words.filter(({ jump }) => !jump)) {
    expect(search({ keyword: searchKey }).total, searchKey).toBeGreaterThan(0)
  }
})

it('begins and ends a sale by the clock of the sandbox', () => {
  const { send, world } = createClient()
  // Moves the world's clock first, then asks for the detail, so the status is worked out at the
  // new time.
  const statusAfter = (hours: number) => {
    moveClock(world, hours * hour)
    const detail = 'GET /pym-marketing/api/transform/seckill_goods/detail'
    return (send(detail, { goodsId: 1007 }).data as ProductAnswer).status
  }
  // `map` runs the steps in order on one world, which shows the same product passing through three
  // statuses.
  expect([0, 24, 96].map(statusAfter)).toEqual([20, 30, 10])
})

const auth = '/pym-marketing/api/auth'
const xiaoman = '10000006021'
const linmu = '10000006022'

it('keeps the wishes of each user apart', () => {
  const { send, logIn } = createClient()
  const detail = 'GET /pym-marketing/api/transform/seckill_goods/detail'
  // Reads the wish back through the detail call, so storing and showing are tested together.
  const wished = () => (send(detail, { goodsId: 1001 }).data as ProductAnswer).hasWish
  const wish = (act: string) => send(`POST ${auth}/goods/wish/${act}`, { goodsId: 1001 })
  logIn(xiaoman)
  // Array elements are evaluated from left to right: the state before, the answer to adding, the
  // state after.
  expect([wished(), wish('add').data, wished()]).toEqual([0, 1, 1])
  logIn(linmu)
  // This user never wished for the product, so cancelling must neither fail nor touch the first
  // user's wish, which is checked below.
  wish('cancel')
  expect(wished()).toBe(0)
  logIn(xiaoman)
  // Cancelling returns no data, so its code is compared instead.
  expect([wished(), wish('cancel').code, wished()]).toEqual([1, 0, 0])
})

// Each row holds the check's path, the product and the reason that the first user must read. The
// second user must pass the same check.
it.each([
  ['seckill_goods/check/user_limit', 1004, '该商品仅限SVIP会员购买'],
  ['seckill_goods/check/user_limit', 1030, '该商品仅限受邀会员购买'],
  ['confirm_order/pre_check', 1016, '该商品每人限购1件，您已购买1件'],
])('%s of %i allows one user and refuses another with a reason', (check, goodsId, reason) => {
  const { send, logIn } = createClient()
  const ask = () => send(`POST ${auth}/${check}`, { goodsId })
  logIn(xiaoman)
  expect(ask()).toMatchObject({ code: 500, msg: reason })
  logIn(linmu)
  expect(ask().code).toBe(0)
})

it('reads the product id from the path', () => {
  // A new client for each id, so neither answer can depend on the other.
  const ask = (id: number) =>
    createClient().send(`GET /pym-marketing/api/promotion_activity/goods_detail/${id}`).data
  // Product 1014 belongs to an activity; 1015 has none and answers null.
  expect([1014, 1015].map(ask)).toEqual([{ id: 1, name: '满999元半价换购', payAmount: 999 }, null])
})
