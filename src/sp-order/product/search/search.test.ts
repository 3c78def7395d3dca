/*
 * Drives the search page through its field, buttons and rows, and checks both what it shows and
 * what it sends. Before each test a reply for `/search` is registered and the page is opened, so a
 * test sets up just the other endpoints it needs. `answer` sets replies, `type` and `tap` act as
 * the user, `settle` lets time pass, and `sentData` lists the requests to a path. Tests that need
 * other data at opening time push a second search page after registering it.
 */
import {
  answer,
  element,
  fill,
  logIn,
  openPage,
  sentData,
  settle,
  tap,
  texts,
} from '@tests/support'
import type { SentRequest } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { back, push, topPage } from '@/kit/pages/stack'
import { storage } from '@/kit/storage'
import { sleep } from '@/kit/timers'
import SearchPage from '../search.vue'

const searchPage = '/sp-order/product/search'
const historyKey = 'qov-search-index-product'

const product = (title: string) => ({ id: 1, title, price: 99 })
const found = (title: string) => ({ list: [product(title)], total: 1 })

const input = () => element<HTMLInputElement>('input')
const type = (text: string) => fill(input(), text)
const keywords = (path: string) => sentData(path).map(({ keyword }) => keyword)
const searches = () => sentData('/search')

async function search(text: string) {
  await type(text)
  await tap('搜索')
}

beforeEach(async () => {
  // The title echoes the keyword with `！` behind it, so a product can't be confused with a
  // suggestion of the same text.
  answer('/search', ({ data }) => found(`${data.keyword}！`))
  await openPage(SearchPage, searchPage)
})

test('a late answer to an earlier word replaces nothing', async () => {
  // The first word is answered after 1000 ms and the longer one after 100, so the older reply
  // arrives last.
  const delay = ({ data }: SentRequest) => sleep(data.keyword === '包' ? 1000 : 100)
  answer('/search_top', (request) =>
    delay(request).then(() => [{ searchKey: `${request.data.keyword}一` }]),
  )
  answer('/search', (request) => delay(request).then(() => found(`${request.data.keyword}二`)))
  await type('包')
  // 250 ms outlasts the 200 ms typing pause, so the request for 包 is already under way when the
  // next word is typed.
  await settle(250)
  await type('包袋')
  await settle(2000)
  expect(texts('.search-suggestion-row')).toEqual(['包袋一'])

  await search('包')
  await search('包袋')
  await settle(2000)
  expect(texts('.goods-item h2')).toEqual(['包袋二'])
})

test('suggestions are debounced, and not requested for an empty field', async () => {
  for (const text of ['b', 'ba', 'bao']) {
    await type(text)
    // One millisecond short of the pause. Each new text restarts the wait, so nearly 600 ms pass
    // without a request.
    await settle(199)
  }
  expect(keywords('/search_top')).toEqual([])
  await settle(1)
  expect(keywords('/search_top')).toEqual(['bao'])
  await type('baoz')
  // The blank text follows within the pause, so it has to cancel the pending request for `baoz` as
  // well as send none itself.
  await type(' ')
  await settle(1000)
  expect(keywords('/search_top')).toEqual(['bao'])
})

// Matching ignores case, so `A.B(` is a hit for `a.b(`, but `a-b(` is not, because the dot is no
// wildcard. An unescaped `[` would not even be a valid pattern.
test.each([
  ['a.b(', 'xA.B(c) a-b( a.b(', ['a.b(', 'a.b(']],
  ['<b>', '包<B>袋', ['<b>']],
  ['[', '包袋', []],
])('"%s" is highlighted literally in "%s"', async (word, searchKey, marked) => {
  answer('/search_top', [{ searchKey }])
  await type(word)
  await settle(200)
  expect(texts('.is-typed')).toEqual(marked)
  // The marks come back in the case that was typed, so the whole row can be compared only without
  // regard to case.
  expect(texts('.search-suggestion-row')[0]!.toLowerCase()).toBe(searchKey.toLowerCase())
})

test('late suggestions leave the back key to the page that was opened meanwhile', async () => {
  answer('/search_top', [{ searchKey: '包袋' }])
  await type('包')
  await openPage({ render: () => null })
  await settle(500)
  expect(texts('.search-suggestion-row', document.body)).toEqual([])
  expect(topPage()!.closers).toEqual([])
})

test('a chosen suggestion is searched for; one without a text is left out', async () => {
  answer('/search_top', [{ keyType: 1 }, { searchKey: null }, { searchKey: '包袋' }])
  await type('包')
  await settle(200)
  await tap('包袋')
  await settle(500)
  expect(input().value).toBe('包袋')
  // Had choosing the suggestion opened the list again, this combined selector would also find a
  // row 包袋.
  expect(texts('.goods-item h2, .search-suggestion-row')).toEqual(['包袋！'])
  expect(storage.get(historyKey)).toBe('["包袋"]')
})

test('each change of sorting starts from the first page', async () => {
  await search('包')
  for (const label of ['价格', '价格', '销量']) await tap(label)
  // The first row is the plain search. A second tap on 价格 flips `orderType` from 2 to 1, and
  // changing to 销量 starts at 2 again.
  expect(
    searches().map(({ orderName, orderType, pageNum }) => [orderName, orderType, pageNum]),
  ).toEqual([
    [4, 2, 1],
    [2, 2, 1],
    [2, 1, 1],
    [1, 2, 1],
  ])
})

test('the history keeps the last ten words, without suggested ones', async () => {
  answer('/keys', [{ searchKey: '猜' }, { searchKey: '去', searchType: 2, jump: '{}' }])
  // The page from `beforeEach` was opened before `/keys` had this answer, so another one is
  // pushed.
  await push(searchPage)
  await settle()
  // The spaces must be trimmed, and the eleventh word pushes 1 out of the history.
  for (let word = 1; word <= 11; word++) await search(` ${word} `)
  expect(input().value).toBe('11')
  await search('5')
  await search('')
  await tap('猜')
  // Searching for 5 again moves it to the front instead of adding it twice. The empty search and
  // the suggested 猜 leave no entry.
  const kept = ['5', '11', '10', '9', '8', '7', '6', '4', '3', '2']
  expect(JSON.parse(storage.get(historyKey))).toEqual(kept)

  // 去 carries a `jump`, so tapping it must leave the number of searches as it was.
  const { length } = searches()
  await type('')
  await tap('去')
  expect(searches()).toHaveLength(length)

  await push(searchPage)
  await settle()
  expect(texts('.search-history-words li')).toEqual(kept)
  await tap('9')
  expect(JSON.parse(storage.get(historyKey))[0]).toBe('9')
})

test('blurring the field searches, but leaving the page does not', async () => {
  await type('包')
  input().blur()
  await settle()
  expect(keywords('/search')).toEqual(['包'])
  // The text has not changed since the last search, so this second blur must not repeat it.
  input().focus()
  input().blur()
  await settle()
  expect(keywords('/search')).toEqual(['包'])

  await type('鞋')
  // The element is taken before `back`, since it is to be blurred after its page has been left.
  const left = input()
  back()
  left.blur()
  await settle()
  expect(keywords('/search')).toEqual(['包'])
})

test.each([
  ['logged out', undefined, 0],
  ['logged in', 7, 1],
])('the AI search entry when %s', async (_who, uid, offers) => {
  answer('/info', { enableAiSearch: 1 })
  if (uid) logIn({ uid })
  await push(searchPage)
  await settle()
  // Routes have no leading slash. Still being on this page shows that a visitor who is logged out
  // is not sent elsewhere.
  expect(topPage()!.route).toBe(searchPage.slice(1))
  expect(texts('.search-ai-entry')).toHaveLength(offers)
})

test('an empty result shows recommendations until the field is cleared', async () => {
  answer('/search', { list: [], total: 0 })
  answer('/list', { ...found('荐'), title: '换个看看', displayStyle: 1 })
  await search('无')
  expect(texts('.in-3 h2')).toEqual(['荐'])
  await type('')
  expect(texts('.in-3 h2')).toEqual([])
})

test('a recommended product goes into the cart, unless its page has been left', async () => {
  const value = { id: 1, value: '标准装' }
  const sku = { skuId: 7, properties: '1', propertiesName: '标准装', price: 99, stock: 1 }
  answer('/list', { list: [{ ...product('荐'), isAddCart: 1 }], total: 1 })
  answer('/detail', { goodsId: 1, title: '荐', images: '' })
  answer('/sku_list', {
    attrList: [{ id: 1, name: '规格', values: [value] }],
    skuList: [sku],
  })
  answer('/check', { needBindPhone: false })
  logIn()
  await push(searchPage)
  await settle()
  const card = element('.goods-item-add')

  await tap(card)
  await settle()
  expect(texts('.buy-popup')[0]).toContain('加购物车')
  await tap(element('.buy-popup .qov-button'))
  await settle(1000)
  expect(texts('.buy-popup')).toEqual([])
  expect(sentData('/add')[0]).toMatchObject({ skuId: 7, nums: 1 })

  // A bare click is not awaited, so the next page is pushed while the product is still loading,
  // and no popup may open there.
  card.click()
  await push(searchPage)
  await settle(1000)
  expect(document.querySelector('.buy-popup')).toBeNull()
})
