/*
 * Drives the page on which a gift is put together, from choosing goods to the pay page. Each
 * change of the goods asks for a new quote, and paying then creates a package from the current
 * lines. Additions go through the page's own `goods` object, the rest through taps. Answers that
 * are held back let a test act while a request is still under way.
 */
import { addresses, answer, answerOnce, dialog, elements, holdAnswer, logIn } from '@tests/support'
import { element, openPage, refusal, sentData, settle, tap, text, toast } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import type { GiftSku } from '@/service/give-gifts'
import Add from '../add.vue'

const quotePath = '/confirm/give/gifts/goods'

const quoteOf = (skus: GiftSku[], price = 10) => ({
  goodsSkuList: skus.map((sku) => ({ ...sku, goodsId: 1, price, tradePrice: price })),
})

const cup = { skuId: 11, nums: 1 }
const saucer = { skuId: 12, nums: 2 }

async function compose(skus: GiftSku[], more = '') {
  answer(quotePath, quoteOf(skus))
  const page = await openPage(Add, `/sp-marketing/gift/add?skus=${JSON.stringify(skus)}${more}`)
  return page as InstanceType<typeof Add>
}

/**
 * The goods' lines come first under a label, so with a single line index 1 is the stepper of the
 * receivers.
 */
const step = (label: string, line = 0) => tap(elements(`[aria-label=${label}]`)[line]!)

async function pay() {
  await tap('立即付款')
  await tap('确认')
}

beforeEach(() => {
  logIn()
  answer('/gifts/create', { giveGiftsNo: 'G1', totalAmt: 30 })
})

test('an add takes the lines from its quote, and a failed one keeps the earlier lines', async () => {
  const { goods } = await compose([cup])
  // The refused quote must leave the cup alone in the list, at 10.00.
  answerOnce(quotePath, refusal('商品已下架'))
  await goods.add({ ...saucer, goodsId: 1, stock: 9 })
  await settle()
  expect(text()).toContain('实付金额¥10.00')

  // The answer lists the goods in another order and at a new price: three pieces at 9 make 27.00.
  answer(quotePath, quoteOf([saucer, cup], 9))
  await goods.add({ ...saucer, goodsId: 1, stock: 9 })
  await settle()
  expect(sentData(quotePath).at(-1)).toEqual({ skuInfoList: [cup, saucer] })
  expect(text()).toContain('实付金额¥27.00')
})

test('a new quantity or a deletion asks again, but keeps the lines', async () => {
  await compose([cup, saucer])
  // The answer holds only a cup at 99, yet the lines stay: one cup and three saucers at 10 make
  // 40.00. The subsidy is taken from the answer.
  answer(quotePath, { ...quoteOf([cup], 99), platformPrice: 2 })
  await step('增加', 1)
  expect(text()).toContain('商品总价¥40.00平台补贴-¥2.00')

  await step('减少')
  expect(dialog()?.content).toBe('确认删除该商品吗？')
  await tap('确认')
  expect(sentData(quotePath).at(-1)).toEqual({ skuInfoList: [{ skuId: 12, nums: 3 }] })
  // Two taps bring the saucers from 3 to 1; the third would remove the last goods and is turned
  // down.
  for (let count = 3; count; count--) await step('减少')
  expect(toast()).toBe('至少添加一个送礼商品哦')
})

test('a step during an add keeps the added goods, and only the newest quote counts', async () => {
  const { goods } = await compose([cup])
  const releaseAdd = holdAnswer(quotePath)
  void goods.add({ ...saucer, goodsId: 1, stock: 9 })
  await settle()
  // Two cups after the step, and the saucers whose add is still waiting for its quote.
  const both = [{ skuId: 11, nums: 2 }, saucer]
  answer(quotePath, quoteOf(both))
  await step('增加')
  // The older quote arrives last and knows one cup only. It must not win, so the count stays 2 + 2
  // = 4.
  await releaseAdd(quoteOf([cup, saucer]))
  expect(sentData(quotePath).at(-1)).toEqual({ skuInfoList: both })
  expect(text()).toContain('每人领取4件商品')
})

test('goods picked while the first quote is slow join the goods that the page was opened with', async () => {
  const release = holdAnswer(quotePath)
  const page = await openPage(Add, `/sp-marketing/gift/add?skus=${JSON.stringify([cup])}`)
  await tap('添加商品')
  expect(text('.gift-add-goods')).toContain('已选1件商品')
  const { goods } = page as InstanceType<typeof Add>
  answer(quotePath, quoteOf([cup, saucer]))
  // A selection names its quantity `goodsQty`, while the quote request calls it `nums`.
  await goods.select([...goods.selection(), { skuId: 12, goodsId: 1, goodsQty: 2 }])
  // The first quote arrives after the newer one and must not drop the saucers: 1 + 2 pieces make
  // 3.
  await release(quoteOf([cup]))
  expect(sentData(quotePath).at(-1)).toEqual({ skuInfoList: [cup, saucer] })
  expect(text()).toContain('每人领取3件商品')
})

test('paying waits for the quote, and makes one package', async () => {
  // The search finds just two of the three ids in the address, so the package is for 7 and 8.
  answer('/search/user/list', [{ uid: 7 }, { uid: 8 }])
  await compose([cup], '&userIds=7,8,9')
  const releaseQuote = holdAnswer(quotePath)
  const releasePackage = holdAnswer('/gifts/create')
  await step('增加')
  await pay()
  // The quote for the second cup is still on its way, so no package may be created yet.
  expect(sentData('/gifts/create')).toEqual([])

  await releaseQuote({ showInvoiceSwitch: true })
  await settle(1000)
  // The package is being created, so this tap must neither ask for the number again nor create
  // another one.
  await tap('立即付款')
  expect(text()).not.toContain('请确认送礼数量')
  await releasePackage({ giveGiftsNo: 'G1', totalAmt: 40 })
  expect(sentData('/gifts/create')).toEqual([
    {
      giftsType: 1,
      levelMode: 0,
      mysterious: 0,
      giftsNum: 2,
      specifyUser: 1,
      specifyUserIds: [7, 8],
      giveGiftsDetails: [{ skuId: 11, goodsQty: 2 }],
      invoiceSwitch: 1,
      liveRoomId: '',
    },
  ])
  expect(addresses().at(-1)).toBe('/pages/order/pay?giveGiftsNo=G1&totalAmt=40')
})

test('quick taps on the receivers’ plus end at the purchase limit', async () => {
  const limited = { ...cup, goodsId: 1, singleLimit: 3, goods: { singleLimit: 3 } }
  await compose([limited])
  // Five quick taps would pass the limit of 3, so the count has to stop there even though the taps
  // come close together.
  for (let taps = 0; taps < 5; taps++) await step('增加', 1)
  await settle(100)
  expect(text()).toContain('送给3位好友')
  expect(toast()).toBe('部分商品不足或限购，请重新选择商品')
})

test('goods that are added later can end the mystery', async () => {
  const mystery = () => element<HTMLInputElement>('[aria-label=是否保持神秘感]')
  const quote = quoteOf([cup])
  answer(quotePath, { ...quote, nums: 1, openMysterious: true })
  const page = await openPage(Add, `/sp-marketing/gift/add?skus=${JSON.stringify([cup])}`)
  await tap(mystery())
  expect((page as InstanceType<typeof Add>).mysterious).toBe(true)

  // This quote lacks `openMysterious`, so the switch that was turned on before has to go off
  // again, with a toast that says why.
  answer(quotePath, { ...quoteOf([cup, saucer]), nums: 3 })
  await (page as InstanceType<typeof Add>).goods.add({ ...saucer, goodsId: 1, stock: 9 })
  await settle()
  expect(toast()).toBe('冷链生鲜类商品不支持开启神秘感')
  expect((page as InstanceType<typeof Add>).mysterious).toBe(false)
})
