import { beforeEach, expect, test } from 'vitest'
import {
  addresses,
  answer,
  answerOnce,
  element,
  elements,
  logIn,
  mount,
  networkError,
  sentData,
  settle,
  tap,
  text,
  texts,
} from '@tests/support'
import CheckInGood from './check-in-good.vue'

const named = '/specify/goods/list'
const byBrand = '/by_brand_code'
const goods = (id: number) => ({ id, title: `商品${id}`, price: 10, thumb: '' })
const titles = () => texts('.coupon-good-detail-row > span:nth-child(2)')

beforeEach(() => void logIn())

async function open(scope: object) {
  const { view } = mount(CheckInGood)
  view.openPopup({ couponType: 1, paramsId: 'C1', ...scope })
  await settle(600)
}

async function scrollToEnd() {
  elements('.coupon-good-detail').at(-1)!.dispatchEvent(new Event('scroll'))
  await settle()
}

test("counts a platform coupon's goods, and opens one", async () => {
  answer('/coupon/goods/list', [goods(1), goods(2)])
  await open({ couponType: 0, paramsId: 5 })
  expect(text('.check-in-good-summary')).toBe('指定2个商品')
  await tap(element('.coupon-good-detail-row'))
  expect(addresses()).toEqual(['/pages/product/detail?productId=1'])
})

test('loads a failed page at the next try, and stops at the last page', async () => {
  answerOnce(named, { list: [goods(1)], pages: 2 })
  await open({ goodsNum: '', brandNum: '0' })
  expect(text('.check-in-good-summary')).toBe('全部商品')
  answerOnce(named, networkError)
  await scrollToEnd()
  answerOnce(named, { list: [goods(2)], pages: 2 })
  await scrollToEnd()
  await scrollToEnd()
  expect(titles()).toEqual(['商品1', '商品2'])
  expect(sentData(named)).toMatchObject(
    [1, 2, 2].map((pageNum) => ({ pageNum, couponsCode: 'C1' })),
  )
})

test('pages through the goods of the chosen brand', async () => {
  answer(
    '/brand/list',
    ['新月', '云朵'].map((name) => ({ brandCode: name, brandName: name })),
  )
  answer(byBrand, { list: [goods(1)], pages: 3 })
  await open({ goodsNum: 3, brandNum: 2 })
  await tap('品牌')
  await tap('云朵')
  await scrollToEnd()
  expect(sentData(byBrand)).toMatchObject([
    { brandCode: '新月', pageNum: 1 },
    { brandCode: '云朵', pageNum: 1 },
    { brandCode: '云朵', pageNum: 2 },
  ])
})
