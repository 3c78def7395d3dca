import { createApp, nextTick } from 'vue'
import type { App } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import FixBar from '@/components/common/fix-bar.vue'
import { quietFailure } from '@/framework/hooks'
import { installFramework } from '@/framework/install'
import { bus } from '@/kit/bus'
import { remind } from '@/service/product'
import { changeCurrentUser, login, logout } from '@/service/user/app'
import { getUserpoints } from '@/service/user/user'
import { requestHooks } from '@/utils/init-hooks'
import type { ShownProduct } from './card-style'
import DetailBar from './detail-bar.vue'

vi.hoisted(() => vi.stubEnv('VITE_HEALTH_SERVICE_GROUP', '88'))
vi.mock('@/service/product')
vi.mock('@/service/user/user')
vi.mock('@/service/user/app', async (original) => ({ ...(await original()), login: vi.fn() }))

const user = { token: 'T1', uid: 7 }
const startTime = Date.UTC(2024, 4, 6)
const [logEvent, $cs, $toast] = [vi.fn(), vi.fn(), vi.fn()]
const [onCart, onBuy, onToAddGifts] = [vi.fn(), vi.fn(), vi.fn()]

let app: App

async function show(product: Partial<ShownProduct>, isGiftGoods = false) {
  const record = { goodsId: 5, status: 30, startTime, ...product }
  app = createApp(DetailBar, { product: record, isGiftGoods, onCart, onBuy, onToAddGifts })
  installFramework(app, { hooks: requestHooks })
  app.component('FixBar', FixBar)
  Object.assign(app.config.globalProperties, { $logger: { logEvent }, $cs, $toast })
  app.config.errorHandler = () => {}
  const root = document.createElement('div')
  app.mount(root)
  await nextTick()
  await nextTick()
  const buttons = () => [...root.querySelectorAll('button')]
  return {
    texts: () => buttons().map((button) => button.textContent.trim()),
    limit: () => root.querySelector('.detail-bar-limit')?.textContent,
    async tap(text: string) {
      buttons()
        .find((button) => button.textContent.trim() === text)!
        .click()
      await vi.advanceTimersByTimeAsync(1000)
    },
  }
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  changeCurrentUser(user)
  vi.mocked(login).mockResolvedValue(user)
  vi.mocked(getUserpoints).mockResolvedValue({ bonusPoints: 500, transitBonusPoints: 0 })
})

afterEach(() => app.unmount())

const pointsGoods = (points?: number) => ({ shopType: 4, pointsGoods: { points } })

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
  expect((await show(product)).texts().slice(2).join(' ')).toBe(texts)
})

test('a limit stands in place of all buttons', async () => {
  const bar = await show({ limitMsg: '仅限会员' }, true)
  expect(bar.texts()).toEqual(['首页', '客服', '送礼'])
  expect(bar.limit()).toBe('仅限会员')
})

test('points are asked for only with a user, and again with the next one', async () => {
  logout()
  const bar = await show(pointsGoods(501))
  expect(getUserpoints).not.toHaveBeenCalled()
  expect(bar.texts()).toContain('立即兑换')
  changeCurrentUser(user)
  await vi.advanceTimersByTimeAsync(0)
  expect(bar.texts()).toContain('积分不足')
})

test.each([
  ['加入购物车', 'product-footer-cart-click', onCart],
  ['立即抢购', 'product-footer-buy-click', onBuy],
])('%s goes on only after the login', async (text, event, listener) => {
  const { tap } = await show({})
  vi.mocked(login).mockRejectedValueOnce(quietFailure)
  await tap(text)
  expect([logEvent.mock.calls, listener.mock.calls]).toEqual([[], []])
  await tap(text)
  expect(logEvent.mock.calls).toEqual([[{ event, productId: 5 }]])
  expect(listener).toHaveBeenCalledOnce()
})

test('one reminder for two taps; it tells the lists, and a failed one changes nothing', async () => {
  const onRemind = vi.fn()
  bus.on('remind', onRemind)
  const { tap, texts } = await show({ status: 20 })
  vi.mocked(remind).mockRejectedValueOnce({ msg: '太忙' })
  await tap('设置提醒')
  expect(texts()).toContain('设置提醒')
  expect(onRemind).not.toHaveBeenCalled()

  vi.mocked(remind).mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 1500)))
  await tap('设置提醒')
  await tap('设置提醒')
  expect(remind).toHaveBeenCalledTimes(2)
  expect(onRemind.mock.calls).toEqual([[5]])
  expect($toast).toHaveBeenCalledWith('设置成功', 'success')
  await tap('已设置提醒')
  expect(remind).toHaveBeenCalledTimes(2)
})

test.each([
  [2, '88'],
  [1, undefined],
])('customer service for shop type %s has the group %s', async (shopType, customerGroupId) => {
  const { tap } = await show({ shopType })
  await tap('客服')
  expect($cs.mock.calls).toEqual([[{ from: 'product', productId: 5, customerGroupId }]])
})
