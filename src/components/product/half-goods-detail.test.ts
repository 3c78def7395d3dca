/*
 * Tests the half-screen product sheet, with its detail component replaced by a stub. The stub
 * hands its own `$emit` to the tests, which play the events of the detail and check what the sheet
 * passes on: a callback to the page, a copied link or a mini-program card. Before each test the
 * sheet opens product 5 in live room 3, so a `show` inside a test is already the second one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { h } from 'vue'
import { logIn, mount, settle } from '@tests/support'
import { getShopLink } from '@/service/share-code'
import { logout } from '@/service/user/app'
import type { HalfShare } from './goods-detail/share-card'
import HalfGoodsDetail from './half-goods-detail.vue'

vi.mock('@/service/share-code')

/**
 * Mock factories are moved above the imports, so what they use has to be hoisted as well or it
 * would not exist yet.
 */
const initOnLoad = vi.hoisted(() => vi.fn(async (_options: object) => {}))
const onCreated = vi.hoisted(() => vi.fn())
let emitFromDetail: (event: string, value?: unknown) => void

vi.mock('./goods-detail.vue', () => ({
  default: {
    emits: ['halfShare', 'halfBuy', 'close'],
    methods: { initOnLoad },
    // Runs once for each instance, so `emitFromDetail` belongs to the newest detail and the calls
    // of `onCreated` count the instances.
    created(this: { $emit: typeof emitFromDetail }) {
      emitFromDetail = this.$emit.bind(this)
      onCreated()
    },
    render: () => h('p', 'product'),
  },
}))

const [$copy, $shareMiniapp, updateHalfShare, showBuyGoods] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()]

let popup: InstanceType<typeof HalfGoodsDetail>

beforeEach(async () => {
  vi.clearAllMocks()
  logIn()
  vi.mocked(getShopLink).mockResolvedValue('https://x.cn/s')
  const { view } = mount(HalfGoodsDetail, {
    props: {
      liveId: 3,
      liveWxShareCustomImage: 'room.png',
      onUpdateHalfShare: updateHalfShare,
      onShowBuyGoods: showBuyGoods,
    },
  })
  popup = Object.assign(view, { $copy, $shareMiniapp })
  await popup.show({ productId: 5, isHalf: true })
})

test('two quick taps open the first product, and a purchase is left to the page', async () => {
  await popup.show({ productId: 6, isHalf: true })
  // Product 6 is asked for right after product 5 and is dropped, so the detail loads once.
  expect(initOnLoad.mock.calls).toEqual([[{ productId: 5, isHalf: true }]])

  emitFromDetail('halfBuy', { type: 'buy', product: { goodsId: 5, title: '包' } })
  expect(showBuyGoods).toHaveBeenCalledWith({ type: 'buy', productId: 5 })

  emitFromDetail('close')
  await settle()
  expect(popup.popup).toBe(false)
})

test('another product in the open sheet gets a new component', async () => {
  // After this wait the next `show` no longer counts as part of a quick double tap.
  await settle(1500)
  await popup.show({ productId: 6, isHalf: true })
  expect(onCreated).toHaveBeenCalledTimes(2)
  // `contexts` holds the `this` of each call; two different ones mean that product 6 was not
  // loaded into the old instance.
  const [first, second] = initOnLoad.mock.contexts
  expect(first === second).toBe(false)
})

const room = '/sp-live/live-room/index'

// Without a user the copied link drops `uid` altogether, while the card paths keep an empty
// `uid=`.
test.each([
  [7, 'uid=7&sId=7', 'sId=7&goodsId=5&uid=7'],
  [undefined, 'uid=&sId=', 'sId=&goodsId=5'],
])('what user %s shares links to the live room', async (uid, sharer, link) => {
  if (!uid) logout()
  const share = async (request: HalfShare) => {
    emitFromDetail('halfShare', request)
    await settle()
  }

  await share({ type: 'copyLink', productId: 5, pageTitle: '包' })
  // The short link takes the page without its leading slash, the cards take it with one.
  const pageUrl = `${room.slice(1)}?liveId=3&${link}`
  expect(getShopLink).toHaveBeenCalledWith({ pageTitle: '包', pageUrl })
  expect($copy).toHaveBeenCalledWith('https://x.cn/s')

  await share({ type: 'appShare', productId: 5, pageTitle: '包', miniImage: 'bag.png' })
  const miniPath = `${room}?liveId=3&${sharer}&goodsId=5`
  // The custom picture of the live room wins over the `bag.png` of the request.
  const card = { miniTitle: '包', miniImage: 'room.png', miniPath }
  expect($shareMiniapp).toHaveBeenCalledWith(expect.objectContaining(card))

  await share({ type: 'wxCard', productId: 5, miniTitle: '包', miniImage: 'bag.png' })
  const path = `${room}?registerSource=qovlive&liveId=3&${sharer}&goodsId=5`
  expect(updateHalfShare).toHaveBeenCalledWith(
    expect.objectContaining({ title: '', miniPath: path, miniImage: 'room.png' }),
  )
})
