/*
 * Exercises how the request layer and the services on top of it treat absent data. Null lists
 * become empty arrays, null settings become defaults, and null where a record is needed rejects
 * with the shared missingData error and shows its message. The user is logged in before each test;
 * answer then sets the reply for one path, while sent, sentData and toast read back what was
 * requested and displayed.
 */
import { answer, logIn, refusal, sent, sentData, toast } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { service } from '@/framework'
import { missingData } from '@/framework/hooks'
import { chosenSku, loadSkus } from '@/utils/sku'
import { getConfirmInfo } from './cart'
import { getConfig } from './home'
import { getOrderList } from './order'
import { getByMainOrderNo, requestPayment } from './pay'
import { getProductDetail, getProductList, getPromotionProductSkuInfo } from './product'
import { getToken } from './upload'
import { queryAppShareUrl } from './user'
import { getAreacode, getFloorList, getUserInfo } from './user/user'

beforeEach(() => logIn({ frameImage: 'frame.png' }))

test('options passed as undefined take their defaults', async () => {
  answer('/x', refusal('库存不足'))
  // Spreading these keys leaves explicit undefined values on the request, which a plain object
  // merge would let override the defaults.
  const options = { isToastError: undefined, method: undefined, contentType: undefined }
  await expect(service.send({ url: '/x', ...options })).rejects.toMatchObject({ msg: '库存不足' })
  expect(toast()).toBe('库存不足')
  expect(sent('POST /x')[0]!.headers!['content-type']).toContain('urlencoded')
})

test('lists and settings that come as null are empty', async () => {
  expect(await Promise.all([getFloorList(), getAreacode(), getProductList(1)])).toEqual([
    [],
    [],
    [],
  ])
  expect(await getConfig()).toEqual({ channelsHeight: 0 })
})

test.each([
  ['a product', () => getProductDetail(1)],
  ['add-on SKUs', () => getPromotionProductSkuInfo(1)],
  ['a confirmation', () => getConfirmInfo({ skuId: 1, enableInsurance: 0 })],
  ['a page of orders', () => getOrderList()],
  ['a main order', () => getByMainOrderNo({ mainOrderNo: 'M1' })],
  ['an upload token', () => getToken('png')],
  ['the base URL of the web pages', queryAppShareUrl],
])('null for %s is a failed request', async (_name, load) => {
  // toBe compares identity, so the rejection must be the missingData object itself, not an equal
  // copy.
  await expect(load()).rejects.toBe(missingData)
  expect(toast()).toBe(missingData.msg)
})

test('a null profile leaves the user unchanged', async () => {
  // The picture comes from the login in beforeEach, so overwriting the user with a null answer
  // would lose it.
  expect((await getUserInfo()).frameImage).toBe('frame.png')
})

test('a product without pictures has no banners', async () => {
  answer('/seckill_goods/detail', { goodsId: 1, title: '杯子', images: null })
  expect((await getProductDetail(1)).banners).toEqual([])
})

// Null and an empty text keep "wx", but the text "0" selects "mix_wx": its presence counts, not
// its numeric value.
test.each([
  [null, 'wx'],
  ['', 'wx'],
  ['0', 'mix_wx'],
])('a payment with the balance amount %j uses the channel %s', async (balanceAmt, channelType) => {
  await requestPayment({ appId: 'a', channelType: 'wx', totalAmt: 50, balanceAmt })
  expect(sentData('/order/pay')).toMatchObject([{ channelType }])
})

test('a SKU without a price does not make the price range start at 0', async () => {
  // The null price must be left out instead of counting as 0, and "12.50" loses its last zero,
  // hence "12.5~99".
  const skuList = [null, '12.50', 99].map((promotionActivityPrice) => ({ promotionActivityPrice }))
  answer('/promotion_goods/sku_list', { attrList: [], skuList })
  const { prices } = (await loadSkus(1, { isPromotion: true }))!
  expect(chosenSku(prices!, undefined).price).toBe('12.5~99')
  expect(chosenSku({ price: null as never, maxPrice: 99 }, undefined).price).toBe(99)
})
