import { defineComponent, h, nextTick } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { app, globalData } from '@/framework/app'
import { installFramework } from '@/framework/install'
import { answerModal, feedback } from '@/kit/feedback'
import { request } from '@/kit/http'
import { back, relaunch, topPage } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import { storage } from '@/kit/storage'
import type { CartGroup } from '@/service/cart'
import { cartPromotionGoods } from '@/service/product'
import { changeCurrentUser, logout } from '@/service/user'
import { installCommon } from '@/utils/common'
import { requestHooks } from '@/utils/init-hooks'
import Cart from './cart.vue'
import { cartOf, line, pick } from './test-lines'

vi.mock('@/kit/http')
vi.spyOn(console, 'info').mockImplementation(() => {})
vi.stubGlobal(
  'IntersectionObserver',
  class {
    observe() {}
    disconnect() {}
  },
)

const [cart, confirm, loginPage] = ['/pages/cart', '/pages/order/confirm', '/sp-user/user/login']
const updateShare = vi.fn()
const empty = async () => ({ default: { render: () => null } })

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: [cart, confirm, loginPage].map((path) => ({ path, window: {} })),
  entryPagePath: confirm.slice(1),
  loaders: {
    [cart]: async () => ({
      default: defineComponent({
        render: () => h(Cart, { ref: 'cart', onUpdateShare: updateShare }),
      }),
    }),
    [confirm]: empty,
    [loginPage]: async () => ({
      default: { render: () => null, onUnload: () => app._loginCancel?.() },
    }),
  },
  handlers: {},
  install(vue) {
    installGlobalComponents(vue)
    installFramework(vue, { hooks: requestHooks })
    installCommon(vue)
    vue.config.errorHandler = () => {}
  },
})

let groups: CartGroup[]
/** By the end of their paths. */
let answers: Record<string, unknown>

const bodiesOf = (path: string) =>
  vi
    .mocked(request)
    .mock.calls.filter(([{ url }]) => url.endsWith(path))
    .map(([{ body }]) => body)

const shown = () => (topPage()!.view!.$refs.cart as InstanceType<typeof Cart>).$el as HTMLElement

function find(text: string, within: Element = shown()): HTMLElement {
  const found = [...within.querySelectorAll<HTMLElement>('button')].find(
    (button) => (button.getAttribute('aria-label') ?? button.textContent.trim()) === text,
  )
  if (!found) throw new Error(`nothing to tap says ${text}`)
  return found
}

async function tap(text: string, within?: Element) {
  await vi.waitFor(() => expect(find(text, within).getAttribute('aria-busy')).toBeNull())
  vi.advanceTimersByTime(1000)
  find(text, within).click()
  await settled()
}

/** Lets answers come and be drawn. */
async function settled() {
  for (let round = 0; round < 20; round++) await nextTick()
}

const lineOf = (id: number) => find(`商品${id}`).closest('.sku-cart')!
const quantityOf = (id: number) => lineOf(id).querySelector('input[inputmode]') as HTMLInputElement
const chosen = () =>
  [...shown().querySelectorAll('.sku-cart-goods [aria-checked=true]')].map((box) =>
    box.getAttribute('aria-label'),
  )
const total = () => shown().querySelector('.cart-bar .product-line-price')!.textContent

async function open() {
  await relaunch(cart)
  await vi.waitFor(() => lineOf(1))
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] })
  changeCurrentUser({ token: 'T1', uid: 7 })
  for (const id in cartPromotionGoods) delete cartPromotionGoods[id]
  groups = cartOf([line(1), line(2)])
  answers = { '/bind/phone/check': {} }
  vi.mocked(request)
    .mockReset()
    .mockImplementation(async ({ url }) => {
      const path = Object.keys(answers).find((known) => url.endsWith(known))
      const answer = path ? await answers[path] : url.endsWith('/list/v2') ? groups : null
      const isRefusal = answer instanceof Error
      const result = isRefusal ? { code: 500, msg: answer.message } : { code: 0, data: answer }
      return { status: 200, text: JSON.stringify(result), header: () => null }
    })
})

const changes = '/change_num'
const summary = '/cart/goods/join'
const verify = '/verify'

test('the quantity follows the finger, and one change at a time goes out', async () => {
  await open()
  await tap('商品1')
  let answer!: (data: null) => void
  answers[changes] = new Promise((resolve) => (answer = resolve))
  for (let count = 0; count < 3; count++) await tap('增加', lineOf(1))
  expect([quantityOf(1).value, total()]).toEqual(['4', '￥400.00'])
  expect(bodiesOf(changes)).toEqual(['shoppingCartId=1&nums=2'])

  answer(null)
  await vi.waitFor(() => expect(bodiesOf(changes)[1]).toBe('shoppingCartId=1&nums=4'))
  await vi.waitFor(() => expect(bodiesOf(summary)).toHaveLength(2))
  const sent = { num: 4, goodsId: 10, skuId: 100, totalAmt: 100 }
  expect(JSON.parse(bodiesOf(summary)[1]!)).toEqual({ buySkuInfos: [sent] })

  answers[changes] = new Error('库存不足')
  await tap('增加', lineOf(1))
  await vi.waitFor(() => expect(feedback.toast?.title).toBe('库存不足'))
  expect(quantityOf(1).value).toBe('4')
})

test('less than the threshold costs what is taken along, if the user agrees', async () => {
  cartPromotionGoods[1] = [pick]
  groups = cartOf([line(1, { nums: 2, promotionActivityVo: { id: 7, payAmount: 200 } })])
  await open()
  for (const agrees of [false, true]) {
    await tap('减少', lineOf(1))
    expect(feedback.modals[0]!.content).toBe('下单满200元才能换购哦~点击确定将移除换购商品')
    answerModal(agrees)
    await settled()
    expect(quantityOf(1).value).toBe(agrees ? '1' : '2')
    expect(lineOf(1).textContent.includes(pick.title)).toBe(!agrees)
    expect(bodiesOf(changes)).toHaveLength(Number(agrees))
  }
  expect(cartPromotionGoods[1]).toBeNull()
})

test('an order begins when everybody agrees', async () => {
  groups = cartOf([line(1), line(2, { status: 20 })])
  await open()
  answers['/bind/phone/check'] = { needBindPhone: true }
  await tap('结算')
  expect(shown().textContent).toContain('一键绑定')
  answers['/bind/phone/check'] = new Error('网络不给力')
  await tap('结算')
  expect(feedback.toast?.title).toBe('请先勾选商品')

  for (const id of [2, 1]) await tap(`商品${id}`)
  await tap('结算')
  expect(feedback.toast?.title).toBe('包含未开售商品无法结算')
  expect(bodiesOf(verify)).toEqual([])

  await tap('商品2')
  answers[verify] = new Error('单次限购1件')
  await tap('结算')
  expect(feedback.toast?.title).toBe('单次限购1件')
  expect(topPage()!.route).toBe(cart.slice(1))
  answers[verify] = null
  await tap('结算')
  await vi.waitFor(() => expect(topPage()!.route).toBe(confirm.slice(1)))
  expect(topPage()!.query).toMatchObject({ cartIds: '1', goodIds: '10', skuIds: '100' })
})

test('other pages choose lines once, and a load keeps what is chosen', async () => {
  storage.set('selectIds', '200')
  globalData.cartIds = '1,9'
  await open()
  await vi.waitFor(() => expect(chosen()).toEqual(['商品1', '商品2']))
  expect([storage.get('selectIds'), globalData.cartIds]).toEqual(['', ''])

  groups = cartOf([line(2), line(3)])
  await (topPage()!.view!.$refs.cart as InstanceType<typeof Cart>).init()
  await vi.waitFor(() => lineOf(3))
  expect(chosen()).toEqual(['商品2'])
})

test('what is deleted is asked for, and the rest is loaded anew', async () => {
  await open()
  await tap('管理')
  await tap('删除')
  expect(feedback.toast?.title).toBe('请先勾选商品')
  await tap('全选')
  await tap('删除')
  expect(feedback.modals[0]!.content).toBe('确定删除这2种商品吗？')
  groups = []
  answerModal(true)
  await vi.waitFor(() => expect(shown().textContent).toContain('购物车还是空的'))
  expect(bodiesOf('/remove')).toEqual(['shoppingCartIds=1%2C2'])
})

test('chosen lines are shared by a code', async () => {
  await open()
  await tap('商品2')
  answers['/share/shopping/cart'] = 'S1'
  await tap('分享')
  await vi.waitFor(() => expect(updateShare).toHaveBeenCalled())
  const miniPath = '/sp-marketing/share-cart/shareGood?sd=S1'
  expect(updateShare.mock.lastCall![0]).toMatchObject({ desc: '商品2', miniPath })
  expect(bodiesOf('/share/shopping/cart')).toEqual(['{"shoppingCartIds":[2]}'])
})

test('a login given up leaves a calm cart', async () => {
  vi.spyOn(console, 'error')
    .mockImplementationOnce(() => {})
    .mockImplementationOnce(() => {})
  logout()
  await relaunch(cart)
  await vi.waitFor(() => expect(topPage()!.route).toBe(loginPage.slice(1)))
  back()
  await settled()
  await (topPage()!.view!.$refs.cart as InstanceType<typeof Cart>).init()
  expect(topPage()!.route).toBe(cart.slice(1))
  expect(bodiesOf('/list/v2')).toEqual([])
  await tap('登录')
  await vi.waitFor(() => expect(topPage()!.route).toBe(loginPage.slice(1)))
})
