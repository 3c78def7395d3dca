/*
 * Exercises the address edit page on a stored entry with id 7: loading, saving, parsing a pasted
 * address and announcing the edit on the bus. `open` logs in, registers the entry and opens the
 * page, so an answer for the first load must be set before it, and one for a later request after
 * it.
 */
import { expect, onTestFinished, test } from 'vitest'
import { bus } from '@/kit/bus'
import { back } from '@/kit/pages/stack'
import {
  answer,
  answerOnce,
  buttons,
  field,
  fill,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  refusal,
  sent,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { userAddress } from '@tests/support/fixtures/address'
import Edit from '../edit.vue'

async function open() {
  logIn()
  answer('/user_address/get', userAddress(7))
  await openPage(Edit, '/sp-user/address/edit?addressId=7')
}

test('a failed load offers a retry in place of the form; saving then updates, once', async () => {
  // The refusal is used up by the first load, so the retry receives the entry.
  answerOnce('/user_address/get', refusal('稍后再试'))
  await open()
  expect(buttons()).not.toContain('保存')
  await tap('出错啦，点击重新加载')
  await tap('保存')
  await settle(1500)
  await tap('保存')
  // `toMatchObject` also compares the length of an array, so an update sent by the second tap
  // would fail here.
  expect(sentData('/update')).toMatchObject([{ addressId: 7, regionId: 510104, isDefault: 0 }])
})

test('a parsed address without a district cannot be saved', async () => {
  await open()
  const place = { provinceId: 33, province: '浙江省', cityId: 3301, city: '杭州市' }
  answer('/auth/address', { name: '周舟', mobile: '100', details: '西湖大道1号', ...place })
  await tap(/^智能识别/)
  await fill({ 整段地址: '周舟 100 杭州西湖大道1号' })
  await tap('识别')
  expect(text('.address-choice-row span')).toBe('浙江省 杭州市')
  await tap('保存')
  expect(toast()).toBe('必须填写所在地区')
  expect(sent('/update')).toEqual([])
})

test('a late parse does not replace that of a newer text', async () => {
  await open()
  // Holds back the first parse. The second is answered normally, and `release` then delivers the
  // older result last.
  const release = holdAnswer('/auth/address')
  await tap(/^智能识别/)
  await fill({ 整段地址: '周舟' })
  await tap('识别')
  await tap('清空')
  answer('/auth/address', { name: '沈青' })
  await fill({ 整段地址: '沈青' })
  await tap('识别')
  await release({ name: '周舟' })
  expect(field('收件人').value).toBe('沈青')
})

test('a refused street is marked until the next input', async () => {
  await open()
  answer('/update', refusal('无法配送', 700020))
  await tap('保存')
  expect(field('详细地址').getAttribute('aria-invalid')).toBe('true')
  await fill({ 收件人: '周' })
  expect(field('详细地址').getAttribute('aria-invalid')).toBe('false')
})

// The empty object is a success. After a network error the edit may have been stored, so listeners
// must hear of it too, but not after a refusal.
test.each([
  ['is done', {}, [7]],
  ['may be done', networkError, [7]],
  ['is refused', refusal('稍后再试'), []],
])('whoever shows the address hears of an edit that %s', async (_, outcome, heardOf) => {
  const heard: unknown[] = []
  const hear = (addressId: unknown) => heard.push(addressId)
  bus.on('address-update', hear)
  // The bus is shared, so the listener is removed even if an expectation fails.
  onTestFinished(() => bus.off('address-update', hear))
  await open()
  answer('/update', outcome)
  await tap('保存')
  await settle(2500)
  back()
  await settle()
  expect(heard).toEqual(heardOf)
})
