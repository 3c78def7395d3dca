/*
 * Runs the invoice application page in its two uses: choosing a title for an order still being
 * confirmed, and applying for a placed order. The first test follows the title from the saved
 * record to the bus event, the second from the company look-up to the history page.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { bus } from '@/kit/bus'
import {
  addresses,
  answer,
  element,
  elements,
  field,
  fill,
  logIn,
  openPage,
  sentData,
  settle,
  tap,
  text,
} from '@tests/support'
import Apply from '../apply.vue'

const company = { riseType: 2, riseName: '晴溪', taxNum: '911', receiveEmail: 'a@b.cn' }
const addressDto = { addressId: 7, name: '小满' }

beforeEach(() => void logIn())

test('saves only the fields of the chosen title type for a new order', async () => {
  const saved = vi.fn()
  bus.on('event-confirm-order-invoice', saved)
  answer('/last_record', { ...company, addressDto })
  answer('/invoice/history', [{ ...company, riseName: '云杉', taxNum: '922' }])
  answer('/save_update', 12)
  await openPage(Apply, `/sp-order/invoice/apply?type=confirmOrder&invoiceId=`)

  await tap(elements('.qov-tick input')[0]!)
  await fill({ 身份证号码: '110101199001010000' })
  await tap(elements('.qov-tick input')[1]!)
  // Opens the earlier titles, picks another one and closes the list without confirming, so the
  // saved heading must still stand in the form.
  await tap('历史抬头')
  await tap('云杉')
  await tap('关闭')
  expect(field('发票抬头').value).toBe('晴溪')
  await tap('提交发票')

  const more = { remark: '', openingBank: '', companyAddress: '' }
  // An identity number left over from the first type would fail this comparison. The optional
  // texts go out empty.
  expect(sentData('/save_update')).toEqual([{ ...company, ...more, addressId: 7 }])
  expect(saved).toHaveBeenCalledWith(12)
})

test('looks up a tax number from its 15th character, and applies once', async () => {
  answer('/order/detail', { orderNo: 'Q1', addressId: 7, products: [] })
  answer('/invoice/company', [{ riseName: '<b>晴溪', taxNum: '911' }])
  await openPage(Apply, `/sp-order/invoice/apply?orderNo=Q1`)
  await fill({ 税号: '9'.repeat(14), 接收发票邮箱: 'a@b.cn' })
  expect(sentData('/invoice/company')).toEqual([])
  await fill({ 税号: '9'.repeat(15) })
  await settle()
  expect(text('.invoice-company-field li')).toContain('<b>晴溪')
  await tap(element('.invoice-company-field li button'))

  await tap('提交发票')
  await settle(1500)
  await tap(element('.submit-footer .qov-button:last-child'))
  // For arrays `toMatchObject` also compares the length, so a second request would fail here.
  expect(sentData('/invoice/apply')).toMatchObject([{ orderNo: 'Q1', taxNum: '911', addressId: 7 }])
  await settle(1500)
  expect(addresses().at(-1)).toBe(`/sp-order/invoice/history`)
})
