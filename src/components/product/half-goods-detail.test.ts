import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, h } from 'vue'
import type { App } from 'vue'
import { installFramework } from '@/framework/install'
import { getShopLink } from '@/service/share-code'
import { changeCurrentUser, logout } from '@/service/user/app'
import { requestHooks } from '@/utils/init-hooks'
import type { HalfShare } from './goods-detail/share-card'
import HalfGoodsDetail from './half-goods-detail.vue'

vi.mock('@/service/share-code')

const initOnLoad = vi.hoisted(() => vi.fn(async (_options: object) => {}))
let tell: (event: string, value?: unknown) => void

vi.mock('./goods-detail.vue', () => ({
  default: {
    emits: ['halfShare', 'halfBuy', 'close'],
    methods: { initOnLoad },
    created(this: { $emit: typeof tell }) {
      tell = this.$emit.bind(this)
    },
    render: () => h('p', 'product'),
  },
}))

const [$copy, $shareMiniapp, updateHalfShare, showBuyGoods] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()]
const settle = () => new Promise((resolve) => setTimeout(resolve))

let app: App
let popup: InstanceType<typeof HalfGoodsDetail>

beforeEach(async () => {
  vi.clearAllMocks()
  changeCurrentUser({ uid: 7, token: 'T7' })
  vi.mocked(getShopLink).mockResolvedValue('https://x.cn/s')
  app = createApp(HalfGoodsDetail, {
    liveId: 3,
    liveWxShareCustomImage: 'room.png',
    onUpdateHalfShare: updateHalfShare,
    onShowBuyGoods: showBuyGoods,
  })
  installFramework(app, { hooks: requestHooks })
  Object.assign(app.config.globalProperties, { $copy, $shareMiniapp })
  popup = app.mount(document.createElement('div')) as typeof popup
  await popup.show({ productId: 5, isHalf: true })
})

afterEach(() => app.unmount())

test('two quick taps open the first product, and a purchase is left to the page', async () => {
  await popup.show({ productId: 6, isHalf: true })
  expect(initOnLoad.mock.calls).toEqual([[{ productId: 5, isHalf: true }]])

  tell('halfBuy', { type: 'buy', product: { goodsId: 5, title: '包' } })
  expect(showBuyGoods).toHaveBeenCalledWith({ type: 'buy', productId: 5 })

  tell('close')
  await settle()
  expect(popup.popup).toBe(false)
})

const room = '/sp-live/live-room/index'

test.each([
  [7, 'uid=7&sId=7', 'sId=7&goodsId=5&uid=7'],
  [undefined, 'uid=&sId=', 'sId=&goodsId=5'],
])('what user %s shares leads to the room', async (uid, sharer, link) => {
  if (!uid) logout()
  const share = async (request: HalfShare) => {
    tell('halfShare', request)
    await settle()
  }

  await share({ type: 'copyLink', productId: 5, pageTitle: '包' })
  const pageUrl = `${room.slice(1)}?liveId=3&${link}`
  expect(getShopLink).toHaveBeenCalledWith({ pageTitle: '包', pageUrl })
  expect($copy).toHaveBeenCalledWith('https://x.cn/s')

  await share({ type: 'appShare', productId: 5, pageTitle: '包', miniImage: 'bag.png' })
  const miniPath = `${room}?liveId=3&${sharer}&goodsId=5`
  const card = { miniTitle: '包', miniImage: 'room.png', miniPath }
  expect($shareMiniapp).toHaveBeenCalledWith(expect.objectContaining(card))

  await share({ type: 'wxCard', productId: 5, miniTitle: '包', miniImage: 'bag.png' })
  const path = `${room}?registerSource=qovlive&liveId=3&${sharer}&goodsId=5`
  expect(updateHalfShare).toHaveBeenCalledWith(
    expect.objectContaining({ title: '', miniPath: path, miniImage: 'room.png' }),
  )
})
