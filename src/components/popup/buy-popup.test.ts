import { createApp, h, nextTick } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { installFramework } from '@/framework/install'
import { addToCart } from '@/service/cart'
import { getCouponGiftList, getProductDetail, getProductSkuInfo } from '@/service/product'
import { login } from '@/service/user/app'
import { bindPhoneReset, checkBindPhone, getUserpoints } from '@/service/user/user'
import { requestHooks } from '@/utils/init-hooks'
import BuyPopup from './buy-popup.vue'
import type { BuyPopupOptions } from './buy-popup/options'

vi.mock('@/service/cart')
vi.mock('@/service/product')
vi.mock('@/service/user/user')
vi.mock('@/service/user/app', async (original) => ({ ...(await original()), login: vi.fn() }))

const values = (...texts: string[]) => texts.map((value, index) => ({ id: index + 1, value }))
const sku = (skuId: number, properties: string, price = 99) => {
  return { skuId, properties, propertiesName: `第${skuId}款`, price, stock: 0 }
}
const skuInfo = {
  attrList: [{ id: 1, name: '颜色', mainAttr: 1, values: values('红', '蓝') }],
  skuList: [sku(11, '1'), sku(12, '2', 33.3)],
}
const product = { goodsId: 5, status: 30, isHaitao: 0 } as const
const chosen = { product, skuInfo, properties: '1' }

const [$push, $toast, logEvent] = [vi.fn(), vi.fn(), vi.fn()]
const events = ['close', 'addPro', 'confirm', 'addGifts', 'halfBuyConfirm']

function place(props: object = {}) {
  const told: unknown[][] = []
  const listeners = events.map((event) => [
    `on${event[0]!.toUpperCase()}${event.slice(1)}`,
    (...payload: unknown[]) => told.push([event, ...payload]),
  ])
  const root = document.body.appendChild(document.createElement('div'))
  const app = createApp({
    render: () => h(BuyPopup, { ref: 'popup', ...Object.fromEntries(listeners), ...props }),
  })
  installFramework(app, { hooks: requestHooks })
  Object.assign(app.config.globalProperties, { $push, $toast, $logger: { logEvent } })
  app.config.errorHandler = () => {}
  const popup = app.mount(root).$refs.popup as InstanceType<typeof BuyPopup>

  const button = (text: string) =>
    [...root.querySelectorAll('button')].find(({ textContent }) => textContent.trim() === text)
  async function tap(text: string) {
    vi.advanceTimersByTime(1000)
    button(text)!.click()
    await nextTick()
    await vi.waitFor(() => expect(button(text)?.getAttribute('aria-busy')).toBeFalsy())
  }
  async function show(options: BuyPopupOptions) {
    await popup.show(options)
    await nextTick()
  }
  const quantity = () => root.querySelector<HTMLInputElement>('.qov-stepper input')!
  return { root, told, popup, button, tap, show, quantity }
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] })
  vi.clearAllMocks()
  document.body.replaceChildren()
  vi.mocked(login).mockResolvedValue({})
  vi.mocked(addToCart).mockResolvedValue(null)
  vi.mocked(getCouponGiftList).mockResolvedValue(null)
  vi.mocked(checkBindPhone).mockResolvedValue({ needBindPhone: false, needForceBindPhone: false })
})

const wrong = { purchaseLimit: 2, limitNum: 4, multipleNum: 2 }

test.each<[string, object, string?]>([
  ['请先阅读售后条例，并同意哦', wrong, ''],
  ['请选择规格', wrong, ''],
  ['您已超过最大限购数2件', wrong],
  ['同一规格4件起购，支持购物车凑单购买！', { ...wrong, purchaseLimit: 9 }],
  ['2倍起卖，支持购物车凑单购买！', { multipleNum: 2 }],
])(
  'whatever else is wrong, the phone comes first and then %s',
  async (text, limits, properties) => {
    const { root, show, tap } = place()
    const options = { ...chosen, product: { ...product, ...limits }, type: 'buy', nums: 3 } as const
    await show({ ...options, properties: properties ?? '1' })
    const agreement = root.querySelector<HTMLInputElement>('[type=checkbox]')!
    if (text.includes('售后条例')) agreement.click()
    vi.mocked(checkBindPhone).mockResolvedValueOnce({
      needBindPhone: true,
      needForceBindPhone: true,
    })
    vi.mocked(bindPhoneReset).mockResolvedValue(null)
    await tap('立即购买')
    expect($toast).not.toHaveBeenCalled()
    expect(root.textContent).toContain('一键绑定')

    vi.mocked(checkBindPhone).mockRejectedValueOnce({ msg: '网络不给力' })
    await tap('立即购买')
    expect($toast.mock.calls).toEqual([[text]])
    expect($push).not.toHaveBeenCalled()
  },
)

test('the cart takes any number, once for two taps', async () => {
  const { show, tap, button, told, root } = place({ roomId: 8, liveSource: 'qovlive' })
  await show({ ...chosen, product: { ...product, ...wrong }, type: 'cart', shareCode: 'S1' })
  let added = (_answer: null) => {}
  vi.mocked(addToCart).mockReturnValueOnce(new Promise((resolve) => (added = resolve)))
  const tapped = tap('加购物车')
  await vi.waitFor(() => expect(addToCart).toHaveBeenCalled())
  vi.advanceTimersByTime(2000)
  button('加购物车')!.click()
  added(null)
  await tapped

  const addition = { skuId: 11, nums: 4, roomId: '8', liveSource: 'qovlive', shareCode: 'S1' }
  expect(vi.mocked(addToCart).mock.calls).toEqual([[addition]])
  const event = { event: 'live-product-add-cart', skuId: 11, productId: 5, roomId: '8' }
  expect(logEvent.mock.calls).toEqual([[event]])
  await vi.waitFor(() => expect(told).toEqual([['addPro', addition], ['close']]))
  expect(root.querySelector('.purchase-head')).toBeNull()
})

test('a failed addition leaves the sheet open', async () => {
  const { show, tap, told, button } = place()
  await show({ ...chosen, type: 'cart' })
  vi.mocked(addToCart).mockRejectedValueOnce({ msg: '库存不足' })
  await tap('加购物车')
  expect(button('加购物车')).toBeDefined()
  expect(told).toEqual([])
})

test('who closes the sheet while the phone is checked has changed their mind', async () => {
  const { show, tap, button } = place()
  await show({ ...chosen, type: 'cart' })
  let checked = (_answer: { needBindPhone: boolean; needForceBindPhone: boolean }) => {}
  vi.mocked(checkBindPhone).mockReturnValueOnce(new Promise((resolve) => (checked = resolve)))
  const tapped = tap('加购物车')
  await vi.waitFor(() => expect(checkBindPhone).toHaveBeenCalled())
  document.querySelector<HTMLElement>('.qov-popup-close')!.click()
  checked({ needBindPhone: false, needForceBindPhone: false })
  await tapped
  expect(addToCart).not.toHaveBeenCalled()
  expect(button('加购物车')).toBeUndefined()
})

const line = [{ skuId: 11, nums: 2 }]
const record = expect.objectContaining({ skuId: 11, properties: '1', minNum: 1 })

test.each<[BuyPopupOptions['type'], string, unknown[]]>([
  ['changeSku', '确定', ['confirm', record]],
  ['changeSkuNum', '确定', ['confirm', record, 2]],
  ['addGift', '加入送礼', ['addGifts', expect.objectContaining({ ...line[0], goodsId: 5 })]],
])('%s hands the choice back', async (type, button, event) => {
  const { show, tap, told } = place()
  await show({ ...chosen, type, nums: 2 })
  await tap(button)
  expect(told[0]).toEqual(event)
  expect(checkBindPhone).toHaveBeenCalledTimes(type === 'changeSkuNum' ? 0 : 1)
})

test('a gift opens its page', async () => {
  const { show, tap } = place()
  await show({ ...chosen, type: 'gift', nums: 2 })
  await tap('立即送礼')
  expect($push).toHaveBeenCalledWith(`/sp-marketing/gift/add?skus=${JSON.stringify(line)}`)
})

test('what one purchase was opened with is gone with the next', async () => {
  const { show, tap, told, popup } = place({ fromHalf: true })
  const special = { orderDiscountId: 7, materialId: 3, isDirect: true, groupId: 6 }
  await show({ ...chosen, ...special, type: 'buy', jumpParam: { goodIds: 9, groupRelayId: 8 } })
  await tap('立即购买')
  await show({ ...chosen, type: 'buy' })
  await tap('立即购买')
  const queries = told.filter(([event]) => event === 'halfBuyConfirm').map(([, query]) => query)
  const plain = { isBuyNow: 1, skuId: 11, nums: 1, isHaitao: 0, goodIds: 5 }
  expect(queries).toEqual([
    {
      ...plain,
      orderDiscountId: 7,
      materialId: 3,
      isDirect: 1,
      groupBuyActId: 6,
      goodIds: 9,
      groupRelayId: 8,
    },
    { ...plain, orderDiscountId: '', materialId: NaN, isDirect: 0 },
  ])
  expect(Object.keys(queries[0] as object).at(-1)).toBe('groupRelayId')
  expect($push).not.toHaveBeenCalled()
  expect(popup.sheet.isOpen).toBe(false)
})

test('another choice begins with the least quantity', async () => {
  const { show, tap, quantity, root } = place()
  await show({ ...chosen, product: { ...product, limitNum: 2 }, type: 'cart', nums: 5 })
  expect(quantity().value).toBe('5')
  await tap('蓝售罄')
  expect(quantity().value).toBe('2')
  await tap('蓝售罄')
  expect(root.textContent).not.toContain('已选')
})

test('a price limit forgives what a division loses', async () => {
  const { show, root } = place()
  await show({ ...chosen, properties: '', type: 'changeSku', changeSkuPriceLimit: 99.9 / 3 })
  const off = [...root.querySelectorAll('.buy-popup-sku-item')].map((item) =>
    item.classList.contains('is-off'),
  )
  expect(off).toEqual([true, false])
})

test('a page narrowed to one value sells that one, whatever else is chosen', async () => {
  const [selectedAttr] = skuInfo.attrList
  const size = {
    id: 2,
    name: '尺寸',
    values: [
      { id: 8, value: 'S' },
      { id: 9, value: 'M' },
    ],
  }
  const narrowed = { attrList: [selectedAttr!, size], skuList: [sku(21, '2,8')] }
  const { show, tap, root } = place()
  await show({
    product: { ...product, selectedAttr, selectedAttrId: 2 },
    skuInfo: narrowed,
    type: 'cart',
  })
  expect(root.textContent).not.toContain('颜色')
  await tap('M')
  await tap('S售罄')
  expect(root.textContent).toContain('已选：第21款')
})

test('the last opening counts, and only when everything has come', async () => {
  const { show, popup, root } = place()
  vi.mocked(getProductDetail).mockRejectedValueOnce({ msg: '商品不存在' })
  await expect(show({ productId: 4, type: 'cart' })).rejects.toEqual({ msg: '商品不存在' })
  expect(popup.sheet.isOpen).toBe(false)

  let arrive = (_info: typeof skuInfo) => {}
  vi.mocked(getProductSkuInfo).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)))
  const late = show({ product, type: 'cart' })
  await show({ ...chosen, type: 'changeSku' })
  arrive(skuInfo)
  await late
  expect(root.textContent).toContain('已选：第11款')
})

test.each([
  [499, '积分不足'],
  [500, '立即兑换'],
])('with %i points: %s', async (bonusPoints, text) => {
  vi.mocked(getUserpoints).mockResolvedValueOnce({ bonusPoints, transitBonusPoints: 0 })
  const { show, button } = place({ shopType: '4' })
  const skuList = [
    { ...sku(11, '1'), skuPointsInfo: { skuId: 11, points: 500, discountPoints: 300 } },
  ]
  await show({ ...chosen, skuInfo: { ...skuInfo, skuList }, type: 'buy' })
  expect(button(text)).toBeDefined()
})
