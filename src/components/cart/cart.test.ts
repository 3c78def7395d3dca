import {
  answer,
  dialog,
  element,
  elements,
  holdAnswer,
  logIn,
  mount,
  networkError,
  openPage,
  refusal,
  sent,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { cartOf, line, pick } from '@tests/support/fixtures/cart'
import { beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { globalData } from '@/framework/app'
import { answerModal } from '@/kit/feedback'
import { back, topPage } from '@/kit/pages/stack'
import { storage } from '@/kit/storage'
import { cartPromotionGoods } from '@/service/product'
import { logout } from '@/service/user'
import Cart from './cart.vue'

/** In the tests every line is near the screen. */
class Observer {
  constructor(private callback: (entries: { isIntersecting: boolean }[]) => void) {}
  observe() {
    // Reports within the call itself, so a line counts as visible without any scrolling or
    // waiting.
    this.callback([{ isIntersecting: true }])
  }
  disconnect() {}
}
vi.stubGlobal('IntersectionObserver', Observer)

const [cart, confirm, loginPage] = ['/pages/cart', '/pages/order/confirm', '/sp-user/user/login']
const list = '/list/v2'
const phoneCheck = '/bind/phone/check'
const changes = '/change_num'
const summary = '/cart/goods/join'
const verify = '/verify'

const updateShare = vi.fn()
/**
 * The ref gives the tests the cart's own instance, on which they call init, and the listener
 * records the share data that the cart emits.
 */
const Host = defineComponent({ render: () => h(Cart, { ref: 'cart', onUpdateShare: updateShare }) })

async function open() {
  const { $refs } = await openPage(Host, cart)
  await settle(50) // the popups come after the first paint
  return $refs.cart as InstanceType<typeof Cart>
}

/** Waits out the button's throttle first. */
async function tapAgain(name: string) {
  await settle(1000)
  await tap(name)
}

/**
 * The raw bodies in the order of sending: a form body keeps its encoding, so a comma appears as
 * %2C.
 */
const bodiesOf = (path: string) => sent(path).map(({ body }) => body)
const tickOf = (id: number) => element(`.tick-button[aria-label=商品${id}]`)
/**
 * Climbs from the tick to the box of its line, so that a button found in every line, such as 增加,
 * can be tapped in just one.
 */
const lineOf = (id: number) => tickOf(id).closest('.sku-cart')!
const quantityOf = (id: number) => element<HTMLInputElement>('input[inputmode]', lineOf(id)).value
const selected = () =>
  elements('.sku-cart-goods [aria-checked=true]').map((box) => box.getAttribute('aria-label'))
const total = () => text('.cart-bar .product-line-price')

beforeEach(() => {
  logIn()
  // This record belongs to a module and outlives a test: picks left in it would turn up in the
  // next cart. An import cannot be reassigned, so its keys are deleted one by one.
  for (const id in cartPromotionGoods) delete cartPromotionGoods[id]
  answer({ [list]: cartOf([line(1), line(2)]), [phoneCheck]: {} })
})

test('the quantity changes at once, and is saved one request at a time', async () => {
  await open()
  await tap(tickOf(1))
  const release = holdAnswer(changes)
  // The first tap sends 2 and its answer is held. The wishes 3 and 4 only change the screen, where
  // 4 × 100 gives ￥400.00.
  for (let count = 0; count < 3; count++) await tap('增加', lineOf(1))
  expect([quantityOf(1), total()]).toEqual(['4', '￥400.00'])
  expect(bodiesOf(changes)).toEqual(['shoppingCartId=1&nums=2'])

  await release()
  // The wish 3 is never sent: once the first request is answered, only the latest wish follows.
  expect(bodiesOf(changes)[1]).toBe('shoppingCartId=1&nums=4')
  expect(bodiesOf(summary)).toHaveLength(2)
  const skuInfo = { num: 4, goodsId: 10, skuId: 100, totalAmt: 100 }
  expect(sentData(summary)[1]).toEqual({ buySkuInfos: [skuInfo] })

  // The back end has the last word: without its answer, the new quantity may be saved or not.
  answer({ [changes]: networkError, [list]: cartOf([line(1, { nums: 5 }), line(2)]) })
  // The taps wish for 5 and then 6, while the reloaded list says 5: the list's answer has to
  // replace the last wish.
  await tap('增加', lineOf(1))
  await tap('增加', lineOf(1))
  expect(quantityOf(1)).toBe('5')
})

test('going below the threshold removes the picks after a confirmation', async () => {
  cartPromotionGoods[1] = [pick]
  // 2 × 100 just reaches the 200. One piece less makes 100, and the picks would be lost.
  answer(list, cartOf([line(1, { nums: 2, promotionActivityVo: { id: 7, payAmount: 200 } })]))
  await open()
  // Declining comes first, as it must leave the quantity, the picks and the back end untouched.
  // The second round can therefore start from the same 2 pieces.
  for (const agrees of [false, true]) {
    await tap('减少', lineOf(1))
    expect(dialog()!.content).toBe('下单满200元才能换购哦~点击确定将移除换购商品')
    answerModal(agrees)
    await settle()
    expect(quantityOf(1)).toBe(agrees ? '1' : '2')
    expect(lineOf(1).textContent.includes(pick.title)).toBe(!agrees)
    expect(bodiesOf(changes)).toHaveLength(Number(agrees))
  }
  // Giving up the picks stores null under the line's id and does not delete the key.
  expect(cartPromotionGoods[1]).toBeNull()
})

test('settling opens the order only when every check passes', async () => {
  answer(list, cartOf([line(1), line(2, { status: 20 })]))
  await open()
  answer(phoneCheck, { needBindPhone: true })
  await tapAgain('结算')
  expect(text()).toContain('一键绑定')
  // A failed phone check does not stop the settling. It goes on to the next check, which finds
  // nothing selected.
  answer(phoneCheck, refusal('网络不给力'))
  await tapAgain('结算')
  expect(toast()).toBe('请先勾选商品')

  for (const id of [2, 1]) await tap(tickOf(id))
  await tapAgain('结算')
  expect(toast()).toBe('包含未开售商品无法结算')
  expect(bodiesOf(verify)).toEqual([])

  await tap(tickOf(2))
  answer(verify, refusal('单次限购1件'))
  await tapAgain('结算')
  expect(toast()).toBe('单次限购1件')
  expect(topPage()!.route).toBe(cart.slice(1))
  answer(verify, null)
  await tapAgain('结算')
  expect(topPage()!.route).toBe(confirm.slice(1))
  expect(topPage()!.query).toMatchObject({ cartIds: '1', goodIds: '10', skuIds: '100' })
})

test('other pages preselect lines once, and a reload keeps the selection', async () => {
  storage.set('selectIds', '200')
  globalData.cartIds = '1,9'
  const view = await open()
  expect(selected()).toEqual(['商品1', '商品2'])
  expect([storage.get('selectIds'), globalData.cartIds]).toEqual(['', ''])

  answer(list, cartOf([line(2), line(3)]))
  void view.init()
  await settle()
  expect(text()).toContain('商品3')
  expect(selected()).toEqual(['商品2'])
})

test('deleting asks first, and then reloads the cart', async () => {
  await open()
  await tap('管理')
  await tapAgain('删除')
  expect(toast()).toBe('请先勾选商品')
  await tap('全选')
  await tapAgain('删除')
  expect(dialog()!.content).toBe('确定删除这2种商品吗？')
  // Set before the dialog is answered, because agreeing removes the lines and reloads the list
  // straight away.
  answer(list, [])
  answerModal(true)
  await settle()
  expect(text()).toContain('购物车还是空的')
  expect(bodiesOf('/remove')).toEqual(['shoppingCartIds=1%2C2'])
})

test('the selected lines are shared once saved, with one share code for several taps', async () => {
  await open()
  await tap(tickOf(2))
  // Both answers are held: the share code must not be asked for while the new quantity is unsaved,
  // and the second tap must not ask for another code.
  const save = holdAnswer(changes)
  const release = holdAnswer('/share/shopping/cart')
  await tap('增加', lineOf(2))
  await tap('分享')
  await tapAgain('分享')
  expect(sent('/share/shopping/cart')).toEqual([])
  await save()
  await release('S1')
  expect(updateShare).toHaveBeenCalled()
  const miniPath = '/sp-marketing/share-cart/shareGood?sd=S1'
  expect(updateShare.mock.lastCall![0]).toMatchObject({ desc: '商品2', miniPath })
  expect(bodiesOf('/share/shopping/cart')).toEqual(['{"shoppingCartIds":[2]}'])
})

test('after a cancelled login the cart asks again only on a tap', async () => {
  logout()
  const view = await open()
  expect(topPage()!.route).toBe(loginPage.slice(1))
  back()
  await settle()
  // Loading again without a tap must neither reopen the login page nor ask for the list.
  void view.init()
  await settle()
  expect(topPage()!.route).toBe(cart.slice(1))
  expect(sent(list)).toEqual([])
  await tap('登录')
  expect(topPage()!.route).toBe(loginPage.slice(1))
})

test('settling stops when the user changes tab while a quantity is being saved', async () => {
  const { unmount } = mount(Cart)
  await settle()
  await tap(tickOf(1))
  const release = holdAnswer(changes)
  await tap('增加', lineOf(1))
  await tap('结算')
  // Settling is still waiting for the quantity here. The save then succeeds, but the cart is gone
  // and nothing may be verified.
  unmount()
  await release(null)
  expect(sent(verify)).toEqual([])
})

test('settling stays in the cart when a quantity is refused meanwhile', async () => {
  await open()
  await tap(tickOf(1))
  const release = holdAnswer(changes)
  await tap('增加', lineOf(1))
  await tap('结算')
  await release(refusal('库存不足'))
  expect([toast(), sent(verify)]).toEqual(['库存不足', []])
  // The refusal ends only the settling that waited for it. After the throttle, a new tap gets as
  // far as the verification.
  await settle(1000)
  await tap('结算')
  expect(sent(verify)).toHaveLength(1)
})

test('an empty answer shows an empty cart', async () => {
  answer(list, null)
  await open()
  expect(text()).toContain('购物车还是空的')
})
