/*
 * Tests the goods line that carts, orders and after-sale requests share. Most cases compare its
 * whole text with one string, so they check at once which tags, tips, prices and fees appear and
 * in what order. The others tap its controls and check the emitted events, or the texts that reach
 * the clipboard.
 */
import { expect, test, vi } from 'vitest'
import { button, mount, tap, toasts } from '@tests/support'
import { copyText } from '@/kit/clipboard'
import { copyOrderInfo } from '@/service/order'
import SkuBasic from './sku-basic.vue'
import type { GoodsLine } from './sku-basic/texts'

vi.mock('@/service/order')
vi.mock('@/kit/clipboard', () => ({ copyText: vi.fn(async () => true) }))

/**
 * `qty` and `nums` differ on purpose: the fixed display reads X2, while the quantity buttons count
 * from 3.
 */
const bag: GoodsLine = { skuId: 1, title: '月亮包', skuName: '墨黑', price: 699, qty: 2, nums: 3 }

function show(sku: GoodsLine, props: object = {}) {
  const { root, emitted } = mount(SkuBasic, {
    props: { sku: { ...bag, ...sku }, ...props },
    slots: { sku: () => '详情' },
  })
  // All whitespace goes, so an expected text is everything rendered in the line, joined without
  // gaps.
  return { root, emitted, text: root.textContent.replace(/\s/g, '') }
}

/**
 * The settings of a cart line with quantity buttons; its expected texts have no X2.
 */
const box = { canChangeQty: true, isFromCart: true }
const insurance = { premiumAmount: 2.9, orgPremiumAmount: 5.8, orgPremiumRemark: '会员半价' }

// Some rows cover precedence and loose input. A removed SKU hides the limit tip, although
// `limitNumType: 2` with `limitNum: 3` would give one. The source `'4'` counts like the number 4,
// but its gift tag is left out when the title is on top. A price of 0 or null reads `--`, and the
// transfer freight `￥8` replaces `包邮` only with `buyTransfer`.
test.each<[string, GoodsLine, object]>([
  ['月亮包墨黑￥699.00X2', {}, {}],
  ['跨境月亮包墨黑￥699.90X2', { isHaitao: 1, price: 699.9 }, { titleTop: true, fromType: 4 }],
  ['礼品全家健康月亮包墨黑￥699.00X2', {}, { fromType: '4', shopType: 2 }],
  [
    '积分团购接龙月亮包待发货￥699.00X2',
    {},
    {
      shopType: 4,
      order: { fromType: 52 },
      stateName: '待发货',
      hideSku: true,
    },
  ],
  [
    '库存不足换购月亮包墨黑',
    { isLowStock: true, takeAlongBuy: 1 },
    {
      tag: '换购',
      hidePrice: true,
      hideQty: true,
    },
  ],
  [
    '顺手带一件部分退款月亮包墨黑详情￥--X2',
    { takeAlongBuy: 2, isRefundAll: '1', price: 0 },
    {
      showRefund: true,
      skuSlot: true,
    },
  ],
  [
    '月亮包该商品已下架￥699.00X2',
    { skuId: -1, limitNumType: 2 },
    { canChangeSku: true, limitNum: 3 },
  ],
  [
    '月亮包墨黑任意规格3件起购￥699.00',
    { limitNumType: 2, singleLimit: 9 },
    { ...box, limitNum: 3, limit: 9 },
  ],
  ['月亮包墨黑1件起购，单次最多限购5件￥699.00', { singleLimit: 5 }, { ...box, limit: 5 }],
  ['月亮包墨黑￥12.50X2', { price: '12.50' as never }, {}],
  [
    '月亮包墨黑￥--X2超值换购下单满元可换购商品去换购',
    { price: null, fullAmountActivityVo: { id: 1, activityType: 1, payAmount: null } } as never,
    {},
  ],
  ['月亮包墨黑800积分X2', { points: 800 }, { pointsDeductionType: 1 }],
  ['月亮包墨黑实付￥600.00X2', { realPrice: 600 }, { source: 'afterSaleDetail' }],
  [
    '月亮包墨黑￥699.00X2超值换购下单满3件可换购商品去换购',
    {
      fullAmountActivityVo: { id: 1, activityType: 3, productQty: 3 },
    },
    {},
  ],
  [
    '月亮包墨黑￥699.00X2售后完成补偿成功补偿金额¥9',
    {
      afterSaleStatus: '售后完成',
      afterSaleType: 5,
      afterSaleRefundAmount: 9,
    },
    { showAfterSale: true },
  ],
  [
    '月亮包墨黑￥699.00X2运费包邮退换无忧商家赠送￥0.00',
    { freightText: '包邮' },
    { ins: { insuranceType: 1 } },
  ],
  [
    '月亮包墨黑￥699.00X2运费￥8退换无忧￥5.8￥2.9会员半价',
    { freightText: '包邮', freightTransfeText: '￥8' },
    {
      buyTransfer: true,
      ins: { insuranceType: 2, ...insurance },
    },
  ],
])('%s', (text, sku, props) => expect(show(sku, props).text).toBe(text))

// All but one row start from 3. In a cart `multipleNum` is ignored, so the first row steps by 1 to
// 2; outside it the step of 2 leads to 1 or 5. From 99998 the cap of 99999 applies. In the last
// row the text `'3'` is added to as a number, giving 4 and not 31, and a `singleLimit` of `'0'`
// means no limit.
test.each<[string, GoodsLine, object, number]>([
  ['减少', { limitNumType: 2, multipleNum: 2 }, { isFromCart: true, limitNum: 3 }, 2],
  ['减少', { multipleNum: 2 }, {}, 1],
  ['增加', { multipleNum: 2 }, {}, 5],
  ['增加', { nums: 99998 }, {}, 99999],
  ['增加', { nums: '3', singleLimit: '0' } as never, {}, 4],
])('%s, with %o', async (label, sku, props, quantity) => {
  const { emitted } = show(sku, { canChangeQty: true, ...props })
  await tap(label)
  expect(emitted).toEqual([['changeQty', quantity]])
})

// A tap on the title or the insurance price also counts as a click on the line, while the SKU name
// emits just its own event. The exchange offer and the insurance explanation emit nothing to the
// parent.
test.each<[string, string[]]>([
  ['月亮包', ['clickImage', 'click']],
  ['墨黑', ['changeSku']],
  ['超值换购去换购', []],
  ['￥2.9', ['buyIns', 'click']],
  ['退换无忧说明', []],
])('a tap on "%s" emits %j', async (text, names) => {
  const { emitted } = show(
    { fullAmountActivityVo: { id: 1 } },
    { canChangeSku: true, ins: { insuranceType: 2, premiumAmount: 2.9 } },
  )
  await tap(text)
  expect(emitted.map(([event]) => event)).toEqual(names)
})

test('the texts of the first line can be copied', async () => {
  const copy = { isShowCopy: true, order: { saleNo: 'S1' }, isSaleAndOrder: 'saleNo' }
  // Only the line with `proKey` 0 has the copy button.
  expect(button('复制信息', show({}, { ...copy, proKey: 1 }).root)).toBeUndefined()
  vi.mocked(copyOrderInfo).mockResolvedValueOnce(['一', '二']).mockResolvedValueOnce(null)
  // Each round mounts another line, so the tap is limited to the root of the new one.
  for (let time = 0; time < 2; time++) await tap('复制信息', show({}, { ...copy, proKey: 0 }).root)
  expect(toasts()).toEqual(['内容已复制', '无数据可复制'])
  // `isSaleAndOrder` names the field of the order that is sent, here `saleNo` with `S1`.
  expect(vi.mocked(copyOrderInfo).mock.lastCall).toEqual([{ isShowAll: 1, saleNo: 'S1' }])
  // Texts are joined by line breaks, and the null reply of the second round never reaches the
  // clipboard.
  expect(vi.mocked(copyText).mock.calls).toEqual([['一\n二']])
})
