/*
 * Tests the receipt page with canned answers and stubbed drawings, and then calls its helpers for
 * totals, masks, wrapping and cropping directly. The page tests share `open`, which needs the
 * login and the stubs that `beforeEach` sets up.
 */
import { answer, element, elements, logIn, networkError, openPage } from '@tests/support'
import { settle, tap, text, toast } from '@tests/support'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import Show from '../show.vue'
import { pageRow, pageTotal, pictureTotal, posterHeight } from './costs'
import { wrapText } from './drawing'
import { maskAddress, maskMobile, maskName } from './masks'
import { drawOrderReceipt } from './order-picture'
import { cropOf, drawProductReceipt } from './product-picture'

// Without a factory or option, each function of this module becomes a stub, so no order receipt is
// really drawn.
vi.mock('./order-picture')
// The spy option keeps the real code running, which the `cropOf` test needs, while
// `drawProductReceipt` can still be given fake results.
vi.mock('./product-picture', { spy: true })

const costs = [
  { type: 'goods', name: '商品金额', amt: 100.1, intoType: 1 },
  { type: 'freight_insurance', name: '退换无忧', amt: 0, intoType: 1 },
  { type: 'plat_subsidy', name: '平台补贴', amt: 10.2, intoType: 2 },
  { type: 'coupon', name: '优惠券', amt: 20, intoType: 2 },
  { type: 'points_deduct', name: '积分抵扣', amt: 5, intoType: 2 },
  { type: 'use_points', name: '使用积分', amt: 500, intoType: 2 },
]

describe('the page', () => {
  const products = [1, 2, 3].map((id) => ({ productId: id, skuId: id, productOrgAmt: 9, qty: 1 }))

  function open() {
    answer('/order/detail', { orderNo: 'Q1', receiver: '林小满', totalAmt: 64.9, products, costs })
    return openPage(Show, '/sp-order/order/show?orderNo=Q1')
  }

  beforeEach(() => {
    logIn()
    // The reset also drops results that an earlier test has set, such as the promise that never
    // settles.
    vi.mocked(drawOrderReceipt).mockReset().mockResolvedValue('blob:order')
    vi.mocked(drawProductReceipt).mockReset().mockResolvedValue('blob:product')
  })

  it('hides the name, the coupon and the amount paid until the eye is tapped', async () => {
    await open()
    expect(text()).not.toMatch(/林小满|优惠券|实付/)
    await tap('显示完整信息')
    expect(text()).toMatch(/林小满.*优惠券.*合计：￥89.9.*实付：￥64.9/s)
  })

  it('draws a failed picture again at the next tap', async () => {
    // Only the first call fails. The tap calls again and gets the default from `beforeEach`.
    vi.mocked(drawOrderReceipt).mockRejectedValueOnce(new Error('no canvas'))
    await open()
    expect(toast()).toBe('生成回执单失败，请重试')
    await tap('查看订单回执')
    expect(element('[role=dialog] img').getAttribute('src')).toBe('blob:order')
  })

  it('goes on without market prices, and tells how far it is', async () => {
    answer('/sku_list', networkError)
    // The third drawing stays pending for good, which freezes the count at 2 of 3 for the toast.
    vi.mocked(drawProductReceipt).mockImplementation((_, { skuId }) =>
      skuId === 3 ? new Promise(() => {}) : Promise.resolve(`blob:${skuId}`),
    )
    await open()
    await settle(1000)
    await tap(elements('.receipt-line button')[0]!)
    expect(toast()).toBe('回执绘制中，已完成2/3，请稍后...')
  })
})

it('adds up the page and the pictures by their own rules', () => {
  // The page total is 100.1 - 10.2 = 89.9. The picture's total takes off the 5 of the points
  // deduction as well, which gives 84.9. The coupon and the 500 points lower neither.
  expect([pageTotal(costs), pictureTotal(costs)]).toEqual([89.9, 84.9])
  expect(posterHeight(2, costs)).toBe(1296)
  expect(costs.map((cost) => pageRow(cost).value).join(' ')).toBe(
    '￥100.1 平台赠送 -￥10.2 -￥20 -￥5 500积分',
  )
})

it.each([
  [maskName, '林小满', '林**'],
  [maskName, '林', '林'],
  [maskName, undefined, '--'],
  [maskMobile, '10000006021', '100****6021'],
  [maskAddress, '浙江省/杭州市/【西湖区】', '浙江省杭州市西湖区***'],
  [maskAddress, '/？', '--***'],
])('masks case %#', (mask, plain, masked) => expect(mask(plain)).toBe(masked))

it.each([
  ['一二', ['一二']],
  ['一二三', ['一二三', '']],
  ['一二三四五六七', ['一二三', '四五…']],
])('wraps %s', (words, lines) => {
  // Each character counts as 1 wide, with room for 3 on a line and for 2 lines. Three characters
  // fill a line exactly and still open an empty second one; seven don't fit, so the text ends in
  // an ellipsis.
  expect(wrapText(words, ({ length }) => length, 3, 2)).toEqual(lines)
})

it('crops tall and wide pictures around their centre', () => {
  // Both crops are 3:2. Of 900 by 900, a height of 600 is kept, and (900 - 600) / 2 = 150 is
  // skipped at the top.
  expect(cropOf(900, 900)).toEqual([0, 150, 900, 600])
  expect(cropOf(1200, 600)).toEqual([150, 0, 900, 600])
})
