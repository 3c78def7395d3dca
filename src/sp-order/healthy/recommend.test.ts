/*
 * Tests the page of recommended goods: selecting, adding to the cart and setting reminders. Each
 * test starts from the same record and three goods, of which the first two can be selected and the
 * third, with status 15, cannot.
 */
import {
  addresses,
  answer,
  button,
  elements,
  logIn,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { back } from '@/kit/pages/stack'
import Recommend from './recommend.vue'

const open = () => openPage(Recommend, '/sp-order/healthy/recommend?recordCode=R1')
const ticks = () =>
  elements('[role=checkbox]').map((tick) => tick.getAttribute('aria-checked') === 'true')

/** Chooses a SKU for both goods on the shelf, and selects the second before the first. */
async function addToCart() {
  const page = await open()
  for (const index of [0, 1]) {
    // keepSku has no product argument, so the product is made active first. The first gets SKU 10
    // with 2 pieces, the second SKU 11 with 3.
    page.activeGoods = page.goods[index]
    page.keepSku({ skuId: 10 + index, minNum: 1 }, index + 2)
  }
  await tap('围巾')
  await tap('杯子')
  await tap('加入购物车')
}

beforeEach(() => {
  logIn()
  answer('/record/detail', {
    recordCode: 'R1',
    userName: '一二三四五六',
    createTime: '2030-05-01 20:00:00',
  })
  answer('/recommend/programs', {
    goodsList: [
      { goodsId: 1, title: '杯子', status: 30 },
      { goodsId: 2, title: '围巾', status: 20 },
      { goodsId: 3, title: '手表', status: 15, remindState: 1 },
    ],
  })
})

test('selecting all skips goods off the shelf, and the cart needs SKUs', async () => {
  await open()
  // The six-character name is cut to five characters and an ellipsis.
  expect(text()).toContain('05月01日为 一二三四五... 量身定制的健康方案')
  await tap('手表')
  await tap('全选')
  // The third value is 手表, which neither its own tap nor "全选" could select.
  expect(ticks()).toEqual([true, true, false, true])
  await tap('加入购物车')
  expect(toast()).toBe('请选择商品规格')
  // As everything selectable is already selected, this tap clears the selection.
  await tap('全选')
  expect(ticks()).not.toContain(true)
})

test('goods are added once, in the order of selection, and then the cart opens', async () => {
  await addToCart()
  await settle(1200)
  await tap('加入购物车')
  await settle(300)
  // SKU 11 leads because 围巾 was tapped first, and the second tap on the cart button adds no
  // request.
  expect(sentData('/batch/add')).toEqual([
    {
      shoppingCars: [
        { skuId: 11, nums: 3 },
        { skuId: 10, nums: 2 },
      ],
    },
  ])
  expect(addresses()).toEqual(['/pages/index/index?whichPage=cartRef'])
})

test('the cart stays closed for a user who has left', async () => {
  await addToCart()
  back()
  // Two seconds are longer than the wait after which the cart opens in the test before, so a
  // delayed opening would show up here.
  await settle(2000)
  expect(addresses().join()).not.toContain('cartRef')
})

test('a reminder flips only when its request succeeds', async () => {
  await open()
  await tap('提前预约')
  expect(sentData('/remind/add')).toEqual([{ goodsId: 3, recordCode: 'R1' }])
  answer('/remind/cancel', refusal('请稍后再试'))
  await settle(1000)
  await tap('取消预约')
  expect(toast()).toBe('请稍后再试')
  // The refused cancellation leaves the button as it was, so the reminder still counts as set.
  expect(button('取消预约')).toBeDefined()
})
