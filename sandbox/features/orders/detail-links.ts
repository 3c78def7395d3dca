/*
 * Makes the panel links to order details by searching the sample world for an order that shows
 * each case. Every label in cases has a test, and the first order that passes it supplies the
 * number and the user to open the page as. The links for exchange goods come from one shipped
 * child order.
 */
import type { Page } from '../../panel/feature.ts'
import type { World } from '../../world.ts'
import { orders } from './book.ts'
import type { Order } from './order.ts'

/**
 * A test may return any value, since find only looks at whether it is truthy.
 */
const cases: Record<string, (order: Order) => unknown> = {
  待付款: ({ state }) => state === 0,
  优先与延迟发货: ({ offers }) => offers?.delayedDelivery,
  待成团: ({ state }) => state === 5,
  待收货: ({ state }) => state === 20,
  '补贴、赠券、礼品券与奖励': ({ offers }) => offers?.stepAwards,
  '赠品、风险地区': ({ offers }) => offers?.freebies?.some(({ isWon }) => isWon),
  免单: ({ offers }) => offers?.freeOrder === 'won',
  '已关闭，组合支付已退款': ({ refunded, offers }) => refunded && offers?.freeOrder,
  集运: ({ consolidation }) => consolidation?.owesFreight,
  转运费补差价: ({ uid, options }) => uid === 6023 && options.isTransfer,
  积分订单: ({ points, payTime }) => points && payTime,
}

export function detailPages(world: World): Page[] {
  const all = orders(world).filter(({ uid }) => uid !== 6021)
  // The panel needs such an order: without one, reading its numbers below would throw.
  const child = all.find(({ parentOrderNo, sendTime }) => parentOrderNo && sendTime)!
  const links = Object.entries(cases).flatMap(([label, fits]) => {
    const order = all.find(fits)
    // A case that no order fits is left out, not shown as a dead link.
    return order ? { label, query: `orderNo=${order.orderNo}`, as: order.uid } : []
  })
  return [
    {
      title: '订单详情',
      route: '/pages/order/detail',
      links: [
        ...links,
        { label: '含换购商品', query: `orderNo=${child.parentOrderNo}`, as: child.uid },
        { label: '换购子订单', query: `orderNo=${child.orderNo}&isChild=2`, as: child.uid },
      ],
    },
    {
      title: '关联订单',
      route: '/sp-order/relevance/order',
      links: [{ label: '主品与换购', query: `mainOrderNo=${child.mainOrderNo}`, as: child.uid }],
    },
  ]
}
