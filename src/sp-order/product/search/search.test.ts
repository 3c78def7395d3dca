import { nextTick } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { request } from '@/kit/http'
import { back, push, relaunch, topPage } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import { storage } from '@/kit/storage'
import { changeCurrentUser, logout } from '@/service/user/app'
import { requestHooks } from '@/utils/init-hooks'
import SearchPage from '../search.vue'

vi.mock('@/kit/http')

const home = '/pages/index/index'
const searchPage = '/sp-order/product/search'
const loginPage = '/sp-user/user/login'
const historyKey = 'qov-search-index-product'

type Fields = Record<string, string | number>

/** By the last part of their addresses. */
let answers: Record<string, (fields: Fields) => unknown> = {}
let sent: [string, Fields][] = []

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: [home, searchPage, loginPage].map((path) => ({
    path,
    window: { navigationStyle: 'custom' },
  })),
  entryPagePath: home.slice(1),
  loaders: {
    [home]: async () => ({ default: { render: () => null } }),
    [loginPage]: async () => ({ default: { render: () => null } }),
    [searchPage]: async () => ({ default: SearchPage }),
  },
  handlers: {},
  install(app) {
    installGlobalComponents(app)
    installFramework(app, { hooks: requestHooks })
    Object.assign(app.config.globalProperties, { $logger: { logEvent() {} } })
    app.config.errorHandler = () => {}
  },
})

const product = (title: string) => ({ id: 1, title, price: 99 })
const found = (title: string) => ({ list: [product(title)], total: 1 })
const later = (time: number, value: unknown) =>
  new Promise((resolve) => setTimeout(resolve, time, value))

const view = () => topPage()!.view!.$el as HTMLElement
const box = () => view().querySelector('input')!
const texts = (selector: string) =>
  [...view().querySelectorAll(selector)].map(({ textContent }) => textContent.trim())
const keywords = (name: string) => sent.flatMap(([to, { keyword }]) => (to === name ? keyword : []))
const searches = () => sent.flatMap(([to, fields]) => (to === 'search' ? [fields] : []))

async function type(text: string) {
  box().focus()
  box().value = text
  box().dispatchEvent(new Event('input'))
  await nextTick()
}

async function tap(text: string) {
  ;[...view().querySelectorAll('button')]
    .findLast(({ textContent }) => textContent.trim() === text)!
    .click()
  await settle()
}

async function search(text: string) {
  await type(text)
  await tap('搜索')
}

const settle = (time = 0) => vi.advanceTimersByTimeAsync(time)

vi.spyOn(console, 'info').mockImplementation(() => {})

beforeEach(async () => {
  vi.useFakeTimers()
  storage.remove(historyKey)
  logout()
  sent = []
  answers = { search: ({ keyword }) => found(`${keyword}！`) }
  vi.mocked(request).mockImplementation(async ({ url, body }) => {
    const name = url.split('?')[0]!.split('/').at(-1)!
    const fields = JSON.parse(body || '{}')
    sent.push([name, fields])
    const data = (await answers[name]?.(fields)) ?? null
    return { status: 200, text: JSON.stringify({ code: 0, data }), header: () => null }
  })
  await relaunch(home)
  await push(searchPage)
  await settle()
})

test('a late answer to an earlier word replaces nothing', async () => {
  const slow = { 包: 1000, 包袋: 100 }
  const delay = ({ keyword }: Fields) => slow[keyword as keyof typeof slow]
  answers = {
    search_top: (fields) => later(delay(fields), [{ searchKey: `${fields.keyword}一` }]),
    search: (fields) => later(delay(fields), found(`${fields.keyword}二`)),
  }
  await type('包')
  await settle(250)
  await type('包袋')
  await settle(2000)
  expect(texts('.search-suggestion-row')).toEqual(['包袋一'])

  await search('包')
  await search('包袋')
  await settle(2000)
  expect(texts('.goods-item h3')).toEqual(['包袋二'])
})

test('suggestions are asked for when the typing pauses, and not for an empty box', async () => {
  for (const text of ['b', 'ba', 'bao']) {
    await type(text)
    await settle(199)
  }
  expect(keywords('search_top')).toEqual([])
  await settle(1)
  expect(keywords('search_top')).toEqual(['bao'])
  await type('baoz')
  await type(' ')
  await settle(1000)
  expect(keywords('search_top')).toEqual(['bao'])
})

test.each([
  ['a.b(', 'xA.B(c) a-b( a.b(', ['a.b(', 'a.b(']],
  ['<b>', '包<B>袋', ['<b>']],
  ['[', '包袋', []],
])('"%s" is marked in "%s" as it is written', async (word, searchKey, marked) => {
  answers.search_top = () => [{ searchKey }]
  await type(word)
  await settle(200)
  expect(texts('.is-typed')).toEqual(marked)
  expect(texts('.search-suggestion-row')[0]!.toLowerCase()).toBe(searchKey.toLowerCase())
})

test('a chosen suggestion is searched for', async () => {
  answers.search_top = () => [{ searchKey: '包袋' }]
  await type('包')
  await settle(200)
  await tap('包袋')
  await settle(500)
  expect(box().value).toBe('包袋')
  expect(texts('.goods-item h3, .search-suggestion-row')).toEqual(['包袋！'])
  expect(storage.get(historyKey)).toBe('["包袋"]')
})

test('each order begins with the first page', async () => {
  await search('包')
  for (const label of ['价格', '价格', '销量']) await tap(label)
  expect(
    searches().map(({ orderName, orderType, pageNum }) => [orderName, orderType, pageNum]),
  ).toEqual([
    [4, 2, 1],
    [2, 2, 1],
    [2, 1, 1],
    [1, 2, 1],
  ])
})

test('the last ten words are kept, and a guess is none of them', async () => {
  answers.keys = () => [{ searchKey: '猜' }, { searchKey: '去', searchType: 2, jump: '{}' }]
  await push(searchPage)
  await settle()
  for (let word = 1; word <= 11; word++) await search(` ${word} `)
  expect(box().value).toBe('11')
  await search('5')
  await search('')
  await tap('猜')
  const kept = ['5', '11', '10', '9', '8', '7', '6', '4', '3', '2']
  expect(JSON.parse(storage.get(historyKey))).toEqual(kept)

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

test('whoever leaves the box has finished typing, but not who leaves the page', async () => {
  await type('包')
  box().blur()
  await settle()
  expect(keywords('search')).toEqual(['包'])
  box().focus()
  box().blur()
  await settle()
  expect(keywords('search')).toEqual(['包'])

  await type('鞋')
  const left = box()
  back()
  left.blur()
  await settle()
  expect(keywords('search')).toEqual(['包'])
})

test.each([
  ['nobody', undefined, 0],
  ['somebody', 7, 1],
])('%s logged in: the offer of the other search', async (_who, uid, offers) => {
  answers.info = () => ({ enableAiSearch: 1 })
  if (uid) changeCurrentUser({ token: 'T1', uid })
  await push(searchPage)
  await settle()
  expect(topPage()!.route).toBe(searchPage.slice(1))
  expect(texts('.search-ai-entry')).toHaveLength(offers)
})

test('nothing found: recommended goods, and back to the start with an empty box', async () => {
  answers.search = () => ({ list: [], total: 0 })
  answers.list = () => ({ ...found('荐'), title: '换个看看', displayStyle: 1 })
  await search('无')
  expect(texts('.in-3 h3')).toEqual(['荐'])
  await type('')
  expect(texts('.in-3 h3')).toEqual([])
})

test('a recommended product goes into the cart, unless its page has been left', async () => {
  const value = { id: 1, value: '标准装' }
  const sku = { skuId: 7, properties: '1', propertiesName: '标准装', price: 99, stock: 1 }
  answers.list = () => ({ list: [{ ...product('荐'), isAddCart: 1 }], total: 1 })
  answers.detail = () => ({ goodsId: 1, title: '荐', images: '' })
  answers.sku_list = () => ({
    attrList: [{ id: 1, name: '规格', values: [value] }],
    skuList: [sku],
  })
  answers.check = () => ({ needBindPhone: false })
  changeCurrentUser({ token: 'T1', uid: 7 })
  await push(searchPage)
  await settle()
  const frame = view().closest('.page-frame')!
  const card = frame.querySelector<HTMLElement>('.goods-item-add')!
  const popup = () => frame.querySelector('.buy-popup')

  card.click()
  await vi.waitFor(() => expect(popup()?.textContent).toContain('加购物车'))
  popup()!.querySelector<HTMLElement>('.qov-button')!.click()
  await vi.waitFor(() => expect(popup()).toBeNull())
  expect(sent.find(([to]) => to === 'add')![1]).toMatchObject({ skuId: 7, nums: 1 })

  await settle(1000)
  card.click()
  await push(searchPage)
  await settle(1000)
  expect(document.querySelector('.buy-popup')).toBeNull()
})
