/*
 * Describes the panel's links to the address, area, warehouse and identity pages, each opened as a
 * sample user whose data shows a certain state. Most links are fixed, but the one for changing an
 * order's address is derived from the current orders.
 */
import { STATE_WAIT_SEND } from '@/constants/order'
import type { Feature, PageLink } from '../../panel/feature.ts'
import type { World } from '../../world.ts'
import { orders } from '../orders/book.ts'
import { REFUSED_STREET } from './addresses.ts'
import { fullAddressOf } from './book.ts'
import { channels } from './channels.ts'

/**
 * Yields one link at most, and an empty array spreads to nothing in the page list when no order is
 * waiting to be sent.
 */
function orderLinks(world: World): PageLink[] {
  const order = orders(world).find(({ state }) => state === STATE_WAIT_SEND)
  if (!order) return []
  const { orderNo, consignee, uid } = order
  // The page gets the order's own copy of the consignee, so the summary shows what the order holds
  // even if the address book has changed.
  const summary = JSON.stringify({
    orderNo,
    receiver: consignee.name,
    receiverMobile: consignee.cellphone,
    addressDetailFull: fullAddressOf(consignee),
  })
  const query = `type=select&selectedAddrId=${consignee.addressId}&order=${summary}`
  // Opened as the order's owner, because the address book is looked up by uid.
  return [{ label: '修改订单地址', query, as: uid }]
}

export const feature: Feature = {
  title: '地址与身份信息',
  // A function of the world, so the order link follows the current state. The fixed ids follow the
  // sample numbering: 602201 is user 6022's default entry and 602202 the one after it.
  pages: (world) => [
    {
      title: '地址管理',
      route: '/sp-user/address/list',
      links: [
        { label: '两页地址', as: 6023 },
        { label: '没有地址', as: 6024 },
        { label: '选择地址', query: 'type=select&selectedAddrId=602201', as: 6022 },
        {
          label: '海外集运',
          query: 'type=select&overseaPackageSupport=1&isOverseas=true',
          as: 6023,
        },
        ...orderLinks(world),
      ],
    },
    {
      title: '编辑地址',
      route: '/sp-user/address/edit',
      links: [
        { label: '新增', as: 6022, note: `含“${REFUSED_STREET}”的详细地址会被拒绝` },
        { label: '编辑', query: 'addressId=602202', as: 6022 },
      ],
    },
    {
      title: '国家/地区',
      route: '/sp-user/address/area-select',
      links: [{ label: '打开', as: 6022 }],
    },
    {
      title: '集运仓规则',
      route: '/sp-user/address/oversea-detail',
      links: channels.map(({ name, code, ruleId }) => ({
        label: name,
        query: `id=${ruleId}&overseaPackageChannel=${code}`,
        as: 6022,
      })),
    },
    {
      title: '身份管理',
      route: '/sp-order/cross-border/card-list',
      links: [
        { label: '两张身份证', as: 6022 },
        { label: '没有身份证', as: 6021 },
      ],
    },
    {
      title: '新增身份信息',
      route: '/sp-order/cross-border/add',
      links: [{ label: '打开', as: 6021 }],
    },
    {
      title: '跨境商品须知',
      route: '/sp-order/cross-border/commodityNotice',
      links: [{ label: '打开' }],
    },
  ],
}
