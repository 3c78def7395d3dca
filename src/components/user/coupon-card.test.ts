import { nextTick } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { showControl } from '@/components/common/test-control'
import * as common from '@/framework/utils/common'
import { receiveCoupon } from '@/service/coupon'
import CouponCard from './coupon-card.vue'

vi.mock('@/service/coupon', async (original) => ({
  ...(await original()),
  couponUseCheck: vi.fn(),
  receiveCoupon: vi.fn(),
}))

const helpers = { ...common, $push: vi.fn(), $toast: vi.fn() }

const reduction = { id: 5, couponName: '满减券', discountPrice: 60, conditionPrice: 599 }
const voucher = { id: 6, title: '礼盒', couponType: 2, giftWorth: 59 }
const given = { ...reduction, shopUserName: '林夏', useEndTimeStr: '2天', useThresholdName: '满1' }

function show(coupon: object, props: object = {}) {
  const card = showControl(CouponCard, { props: { coupon, ...props }, helpers })
  return { ...card, text: () => card.root.textContent.replace(/\s/g, '') }
}

beforeEach(() => void vi.clearAllMocks())

test.each([
  [reduction, {}, '￥60满599减60满减券立即使用'],
  [{ ...reduction, threshold: 0, discountPrice: '10.50' }, {}, '￥10.50无门槛优惠券满减券立即使用'],
  [voucher, {}, '礼品券礼盒价值:¥59立即使用'],
  [voucher, { from: 'goodDetail' }, '礼品券礼盒价值:¥59'],
  [{ ...reduction, giveSwitch: 1 }, { from: 'goodDetail' }, '￥60满599减60满减券领取'],
  [given, { couponType: 1 }, '￥60满1满减券【林夏】赠予距失效仅剩2天立即使用'],
  [
    { ...given, useEndTime: '2030-05-01 23:59:59' },
    { couponType: 1, active: 2 },
    '￥60满1满减券【林夏】赠予有效期至:2030.5.123:59:59已失效',
  ],
  [{ ...reduction, useType: 1 }, { active: 4 }, '￥60满599减60满减券使用规则'],
])('%o with %o', (coupon, props, text) => {
  expect(show(coupon, props).text()).toBe(text)
})

const giving = '/sp-user/user/transferdetail'

test.each([
  [{ giveSwitch: 1, couponReceiveId: 8 }, {}, `${giving}?id=8&active=0&couponType=0`],
  [{ useStatus: 15, couponReceiveId: 8 }, { active: 2 }, `${giving}?id=8&active=2&couponType=0`],
  [{ supportGive: 1, recordCode: 'R' }, { couponType: 1 }, `${giving}?id=R&active=0&couponType=1`],
  [{ couponReceiveId: 8 }, {}, undefined],
  [{ giveSwitch: 1, couponReceiveId: 8 }, { active: 1 }, undefined],
  [{ giveSwitch: 1, couponReceiveId: 8 }, { from: 'regift' }, undefined],
])('a tap on %o with %o opens %s', async (fields, props, page) => {
  const { root } = show({ ...reduction, ...fields }, props)
  root.querySelector<HTMLElement>('.coupon-card-open')?.click()
  expect(helpers.$push.mock.calls).toEqual(page ? [[page]] : [])
})

test('one that can be chosen tells so, one that is disabled does not', () => {
  const tap = (coupon: object) => {
    const { root, told } = show(coupon, { from: 'shoppingCart', active: 4 })
    root.querySelector<HTMLElement>('.coupon-card-open')?.click()
    return told
  }
  expect(tap(reduction)).toEqual([['radioCheck', reduction]])
  expect(tap({ ...reduction, isDisabled: true })).toEqual([])
})

test('a coupon can be received until the back end says that it was the last', async () => {
  let time = 0
  vi.spyOn(performance, 'now').mockImplementation(() => (time += 2000))
  const { tap, texts, told } = show(reduction, { from: 'goodDetail' })
  const receive = async (text: string) => {
    await tap(text)
    await vi.waitFor(() => expect(texts()).toHaveLength(1))
    await nextTick()
  }

  await receive('领取')
  vi.mocked(receiveCoupon).mockRejectedValueOnce({ code: 500 })
  await receive('领取')
  vi.mocked(receiveCoupon).mockRejectedValueOnce({ code: 400 })
  await receive('领取')
  await receive('已领取')
  expect(vi.mocked(receiveCoupon).mock.calls).toEqual([[5], [5], [5]])
  expect(told).toEqual([['receiveCoupon', 5]])
})

test('the rules lead to the goods that the coupon is for', async () => {
  const { tap, told, text } = show({
    ...reduction,
    couponId: 9,
    goodsScope: 1,
    description: '限包袋',
  })
  await tap('使用规则(指定商品)')
  expect(text()).toContain('指定服务商品可用，限包袋')
  await tap('查看指定商品')
  const goods = { couponType: 0, paramsId: 9, brandNum: '', goodsNum: '' }
  expect(told).toEqual([['openGoodPopup', goods]])
})
