/*
 * Lists the parcel feature's panel sections and links to its pages, opened as account 6022. The
 * order numbers follow from the places in that account's samples, so each label holds only while
 * those stay put.
 */
import type { Feature } from '../../panel/feature.ts'
import { parcelSection, shippingSection } from './merchant-section.ts'

/**
 * `more` is appended as it stands, so it must start with `&`. Indexes count from zero: `&index=2`
 * opens the third parcel, the one in a locker.
 */
const link = (label: string, orderNo: string, more = '') => ({
  label,
  query: `orderNo=${orderNo}${more}`,
  as: 6022,
})

export const feature: Feature = {
  title: '物流',
  sections: { shipping: shippingSection, parcels: parcelSection },
  pages: () => [
    {
      title: '物流详情',
      route: '/sp-order/order/transport',
      links: [
        link('派件中', 'Q60228996'),
        link('三个包裹，取件码', 'Q60228974'),
        link('快递柜', 'Q60228974', '&index=2'),
        link('转运，有问题描述', 'Q60228972', '&index=1'),
        link('已签收', 'Q60228995'),
        link('神秘礼包，没有包裹', 'Q60228973', '&isMysterious=1'),
      ],
    },
    {
      title: '回执单',
      route: '/sp-order/order/show',
      links: [
        link('三件商品', 'Q60228974'),
        link('补贴、赠券与积分抵扣', 'Q60228961'),
        link('积分订单', 'Q60228966'),
        link('积分加现金', 'Q60228985'),
      ],
    },
    {
      title: '物流详情（旧地址）',
      route: '/pages/order/transport',
      links: [link('转到新地址', 'Q60228996')],
    },
  ],
}
