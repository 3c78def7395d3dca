/*
 * Mounts the footer bar over mocked services and checks its button labels, the login before an
 * action, the reminder and the customer-service call. `show` mounts a product that is on sale
 * unless a test changes it, and the tests then read or tap the visible buttons. The spies are
 * shared by the whole module, so they are cleared before each test, which starts with a logged-in
 * user who has 500 points.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { buttons, loggedEvents, logIn, mount, settle, tap, text } from '@tests/support'
import { quietFailure } from '@/framework/hooks'
import { bus } from '@/kit/bus'
import { feedback } from '@/kit/feedback'
import { remind } from '@/service/product'
import { login, logout } from '@/service/user/app'
import { getUserpoints } from '@/service/user/user'
import type { ShownProduct } from './card-style'
import DetailBar from './detail-bar.vue'

// Hoisted above the imports, so a module that reads the variable while loading already finds it.
vi.hoisted(() => vi.stubEnv('VITE_HEALTH_SERVICE_GROUP', '88'))
vi.mock('@/service/product')
vi.mock('@/service/user/user')
// Only `login` is replaced; `logout` has to stay real for the test that changes the user.
vi.mock('@/service/user/app', async (original) => ({ ...(await original()), login: vi.fn() }))

const startTime = Date.UTC(2024, 4, 6)
const [$cs, onCart, onBuy] = [vi.fn(), vi.fn(), vi.fn()]

async function show(product: Partial<ShownProduct>, isGiftGoods = false) {
  const record = { goodsId: 5, status: 30, startTime, ...product }
  const { view } = mount(DetailBar, { props: { product: record, isGiftGoods, onCart, onBuy } })
  Object.assign(view, { $cs })
  await settle()
}

beforeEach(() => {
  vi.clearAllMocks()
  logIn()
  vi.mocked(login).mockResolvedValue({})
  // 500 is the boundary: a price of 500 points can be paid, one of 501 cannot.
  vi.mocked(getUserpoints).mockResolvedValue({ bonusPoints: 500, transitBonusPoints: 0 })
})

const pointsGoods = (points?: number) => ({ shopType: 4, pointsGoods: { points } })

// The last row has an upcoming sale and no points price: the lack of points is reported before the
// sale status is looked at.
test.each<[string, Partial<ShownProduct>]>([
  ['加入购物车 立即抢购', {}],
  ['立即抢购', { startTime: undefined }],
  ['加入购物车 去捡漏', { stock: 0 }],
  ['加入购物车 设置提醒', { status: 20 }],
  ['加入购物车 已设置提醒', { status: 20, isRemind: 1 }],
  ['已下架', { status: 10 }],
  ['加入购物车', { status: 40 as never }],
  ['立即兑换', pointsGoods(500)],
  ['积分不足', pointsGoods(501)],
  ['积分不足', { status: 20, ...pointsGoods() }],
])('%s for %o', async (texts, product) => {
  await show(product)
  // Skips 首页 and 客服, which stand before the product's own buttons.
  expect(buttons().slice(2).join(' ')).toBe(texts)
})

test('a limit message replaces all buttons', async () => {
  await show({ limitMsg: '仅限会员' }, true)
  expect(buttons()).toEqual(['首页', '客服', '送礼'])
  expect(text('.product-detail-bar-limit')).toBe('仅限会员')
})

// Without a user there is no balance to compare, so the exchange is offered even at 501 points.
// The login alone must trigger the request, as the bar is not mounted again.
test('points are asked for only with a user, and again with the next one', async () => {
  logout()
  await show(pointsGoods(501))
  expect(getUserpoints).not.toHaveBeenCalled()
  expect(buttons()).toContain('立即兑换')
  logIn()
  await settle()
  expect(buttons()).toContain('积分不足')
})

test.each([
  ['加入购物车', 'product-footer-cart-click', onCart],
  ['立即抢购', 'product-footer-buy-click', onBuy],
])('%s goes on only after the login', async (label, event, listener) => {
  await show({})
  // Fails once only, so the first tap must leave neither an event nor a listener call, and the
  // second tap goes through.
  vi.mocked(login).mockRejectedValueOnce(quietFailure)
  await tap(label)
  await settle(1000)
  expect([loggedEvents(), listener.mock.calls]).toEqual([[], []])
  await tap(label)
  await settle(1000)
  expect(loggedEvents()).toEqual([{ event, productId: 5 }])
  expect(listener).toHaveBeenCalledOnce()
})

test('one reminder for two taps; it notifies the lists, and a failed one changes nothing', async () => {
  const onRemind = vi.fn()
  bus.on('remind', onRemind)
  await show({ status: 20 })
  vi.mocked(remind).mockRejectedValueOnce({ msg: '太忙' })
  await tap('设置提醒')
  await settle(1000)
  expect(buttons()).toContain('设置提醒')
  expect(onRemind).not.toHaveBeenCalled()

  // The request takes 1500 ms and the second tap comes after 1000 ms, while it is still running.
  // The expected two calls are therefore the failed one and this one.
  vi.mocked(remind).mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 1500)))
  await tap('设置提醒')
  await settle(1000)
  await tap('设置提醒')
  await settle(1000)
  expect(remind).toHaveBeenCalledTimes(2)
  expect(onRemind.mock.calls).toEqual([[5]])
  expect(feedback.toast).toMatchObject({ title: '设置成功', icon: 'success' })
  // The button stays tappable once the reminder is set, but must not send another request.
  await tap('已设置提醒')
  expect(remind).toHaveBeenCalledTimes(2)
})

test.each([
  [2, '88'],
  [1, undefined],
])('customer service for shop type %s has the group %s', async (shopType, customerGroupId) => {
  // The group from the environment goes only with type 2. For type 1, toEqual treats an undefined
  // group like an absent one.
  await show({ shopType })
  await tap('客服')
  expect($cs.mock.calls).toEqual([[{ from: 'product', productId: 5, customerGroupId }]])
})
