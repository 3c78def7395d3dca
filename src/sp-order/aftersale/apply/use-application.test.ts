/*
 * Opens the real application page on prepared answers and checks how the offered types follow the
 * order's lines. Answers are set before openPage, because the page loads the order as it opens.
 */
import { expect, it } from 'vitest'
import { answer, elements, logIn, openPage, tap, text } from '@tests/support'
import Apply from '../apply.vue'

const [refund, reissue] = [
  { isSupport: true, saleType: 5, saleTypeName: '仅退款' },
  { isSupport: true, saleType: 2, saleTypeName: '补发' },
]

it('gives up a type that the lines ticked instead do not offer', async () => {
  await logIn()
  // The first line offers a refund only and the second also a reissue, so the two cannot be ticked
  // together.
  const products = [[refund], [refund, reissue]].map((afterSaleTypeSupports, index) => ({
    ...{ skuId: index, productName: `商品${index}`, qty: 1 },
    afterSaleTypeSupports,
  }))
  answer('/order/detail', { orderNo: 'Q1', products })
  answer('/after_sale/reasons', [{ id: 1, reason: '少件', receiveType: 2 }])
  await openPage(Apply, '/sp-order/aftersale/apply?orderNo=Q1')

  const [withRefund, withBoth] = elements('.aftersale-goods-card [type=checkbox]')
  await tap(withBoth!)
  await tap('售后类型')
  await tap('补发')
  expect(text('.aftersale-service-form')).not.toContain('请选择售后类型')
  // Unticking leaves the chosen type in place. It is the tick on the other line, which lacks "补发",
  // that clears it.
  await tap(withBoth!)
  await tap(withRefund!)
  expect(text('.aftersale-service-form')).toContain('请选择售后类型')
})

it('offers no type when nothing is left to apply for', async () => {
  await logIn()
  // The single piece is already taken up by an earlier request.
  const line = { skuId: 1, qty: 1, detailSaleQty: 1, afterSaleTypeSupports: [refund, reissue] }
  answer('/order/detail', { orderNo: 'Q1', products: [line] })
  await openPage(Apply, '/sp-order/aftersale/apply?orderNo=Q1')
  expect(text()).toMatch(/商品都已申请过售后/)
  expect(text()).not.toMatch(/仅退款|补发|提交/)
})
