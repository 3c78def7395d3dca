/*
 * Lists the invoice pages in the sandbox panel, with links that open each one as a particular user
 * and in a particular state. Links to existing invoices are built from the world, so they follow
 * its current data, while the others are fixed queries. The issuer's section is attached here too,
 * under the key invoices.
 */
import type { Feature, PageLink } from '../../panel/feature.ts'
import type { World } from '../../world.ts'
import { ordersOf } from '../orders/book.ts'
import { canInvoice, invoices } from './book.ts'
import type { Invoice } from './book.ts'
import { issuerSection } from './issuer-section.ts'
import { SAMPLE_UID } from './samples.ts'

/**
 * Opens the invoice as the owner of its title, because the endpoints find invoices only for the
 * account that owns them.
 */
const invoiceLink = ({ id, state, parts, isPaper, title }: Invoice): PageLink => ({
  label: `${state}，${parts.length} 笔订单${isPaper ? '，纸质' : ''}`,
  query: `invoiceId=${id}`,
  as: title.uid,
})

function applyLinks(world: World): PageLink[] {
  // Takes an order that can still be invoiced at this moment, since one that already has a request
  // would be refused by the apply endpoint.
  const order = ordersOf(world, 6022).find((one) => canInvoice(world, one))
  return [
    { label: '一笔订单', query: `orderNo=${order?.orderNo}`, as: 6022 },
    { label: '下单时，上次的抬头', query: 'type=confirmOrder&invoiceId=', as: 6022 },
    { label: '下单时，个人抬头', query: 'type=confirmOrder&invoiceId=4', as: SAMPLE_UID },
    { label: '下单时，没有抬头', query: 'type=confirmOrder&invoiceId=', as: 6024 },
  ]
}

export const feature: Feature = {
  title: '发票',
  sections: { invoices: issuerSection },
  // The transport page gets its usual invoice query plus a flag, for example
  // invoiceId=880003&isInvoice=1. The last page is linked only for invoices that merge more than
  // one order.
  pages: (world) => [
    { title: '发票申请', route: '/sp-order/invoice/apply', links: applyLinks(world) },
    { title: '更多内容', route: '/sp-order/invoice/more', links: [{ label: '未填写' }] },
    {
      title: '申请开票',
      route: '/sp-order/invoice/apply-list',
      links: [
        { label: '可开票的订单', as: 6022, note: '勾选多笔可合并开票' },
        { label: '没有订单', as: 6024 },
      ],
    },
    {
      title: '发票历史',
      route: '/sp-order/invoice/history',
      links: [
        { label: '各种状态', as: SAMPLE_UID },
        { label: '没有记录', as: 6024 },
      ],
    },
    {
      title: '发票详情',
      route: '/sp-order/invoice/detail',
      links: invoices(world).slice(0, 8).map(invoiceLink),
    },
    {
      title: '纸质发票的物流',
      route: '/sp-order/order/transport',
      links: invoices(world)
        .filter(({ isPaper }) => isPaper)
        .map(invoiceLink)
        .map((link) => ({ ...link, query: `${link.query}&isInvoice=1` })),
    },
    {
      title: '发票的订单',
      route: '/sp-order/invoice/detail-order-list',
      links: invoices(world)
        .filter(({ parts }) => parts.length > 1)
        .map(invoiceLink),
    },
  ],
}
