/*
 * Describes the campaign's pages for the sandbox panel, with links that open each one in a certain
 * state. The ids in the queries must match the sample rounds and products, and the labels rely on
 * the phases and outcomes those have.
 */
import type { Feature } from '../../panel/feature.ts'
import { ordersOf } from '../orders/book.ts'

/**
 * These links all open as 6022, the account whose sample order is used below.
 */
const links = (...rows: [label: string, id: number, note?: string][]) =>
  rows.map(([label, id, note]) => ({ label, query: `freebieId=${id}`, as: 6022, note }))

export const feature: Feature = {
  title: '前N有礼',
  pages(world) {
    // The order number is looked up when the pages are listed. Account 6022 must have an order
    // with `freebies`, or the destructuring throws.
    const { orderNo } = ordersOf(world, 6022).find(({ offers }) => offers?.freebies)!
    return [
      {
        title: '商品的前N有礼',
        route: '/sp-marketing/courtesy/pre-courtesy',
        links: [
          { label: '三个活动', query: 'productId=1304', as: 6022 },
          { label: '两页活动', query: 'productId=1315', as: 6022 },
          { label: '没有活动', query: 'productId=1407', as: 6022 },
        ],
      },
      {
        title: '订单的前N有礼',
        route: '/sp-marketing/courtesy/courtesyfrom-order',
        links: [{ label: '两个活动', query: `orderNo=${orderNo}`, as: 6022 }],
      },
      {
        title: '前N有礼详情',
        route: '/sp-marketing/courtesy/pre-courtesydetail',
        links: links(
          ['分档，进行中', 6, '买下商品，再把时钟拨快一天，就能看到结果'],
          ['送礼品，进行中', 5],
          ['送积分，未开始', 8],
          ['送券，已结束', 4],
        ),
      },
      {
        title: '结果公示',
        route: '/sp-marketing/courtesy/result-publicity',
        links: links(['获得礼品，三页名单', 1], ['获得积分', 2], ['未获得', 3]),
      },
    ]
  },
}
