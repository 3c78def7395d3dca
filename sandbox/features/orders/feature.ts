/*
 * Registers the order pages in the panel: the list opened with various filters and sample users,
 * followed by the detail pages that detailPages works out from the world's orders.
 */
import type { Feature } from '../../panel/feature.ts'
import { detailPages } from './detail-links.ts'

export const feature: Feature = {
  title: '订单',
  // The list links are fixed, but the detail links depend on which orders exist, so the pages are
  // built from the world on each call. The keyword is encoded because it becomes part of a query
  // string.
  pages: (world) => [
    {
      title: '我的订单',
      route: '/pages/order/list',
      links: [
        { label: '全部', as: 6022, note: '每种状态和种类，共四页' },
        { label: '待付款', query: 'state=0', as: 6022, note: '合并支付、换购、顺手带、积分加现金' },
        {
          label: '待发货',
          query: 'state=10',
          as: 6022,
          note: '各种取消提示、优先与延迟发货、集运',
        },
        { label: '待收货', query: 'state=20', as: 6022, note: '礼品、转运、集运、多个包裹' },
        { label: '已完成', query: 'state=30', as: 6022, note: '免单、结果公示' },
        { label: '搜索收件人', query: `keyword=${encodeURIComponent('陈知夏')}`, as: 6022 },
        { label: '退换售后', query: 'state=80', as: 6020, note: '每种类型的几种状态' },
        { label: '回收站', query: 'state=-1', as: 6022 },
        { label: '即将超时', query: 'state=0', as: 6021 },
        { label: '转运费未补缴', query: 'state=20', as: 6023, note: '点“申请售后”' },
        { label: '没有订单', query: 'state=0', as: 6024 },
      ],
    },
    ...detailPages(world),
  ],
}
