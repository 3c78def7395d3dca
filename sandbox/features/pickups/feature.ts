/*
 * Registers the courier's section and the links to the return pages in the sandbox panel.
 */
import type { Feature } from '../../panel/feature.ts'
import { pickups } from './book.ts'
import { courierSection } from './courier.ts'
import { stateNames } from './describe.ts'

/**
 * The fixed links below open as this account, while those to pickup details open as the owner of
 * the pickup.
 */
const as = 6020
const request = 'orderNo=Q60209000&saleNo=S70000001'

export const feature: Feature = {
  title: '寄回商品',
  sections: { pickups: courierSection },
  // The pages are computed from the world, so the detail links follow the current bookings. New
  // pickups are added at the end of the table, so taking the last six shows the latest ones.
  pages: (world) => [
    {
      title: '自行寄回',
      route: '/sp-order/aftersale/send-back',
      links: [
        { label: '可合并两个售后', query: 'saleNo=S70000001', as },
        { label: '修改已填的单号', query: 'saleNo=S70000005', as },
      ],
    },
    {
      title: '选择物流公司',
      route: '/sp-order/aftersale/transport-select',
      links: [{ label: '全部', as }],
    },
    {
      title: '预约上门取件',
      route: '/sp-order/pickup/index',
      links: [
        { label: '在线支付，可保价', query: `${request}&pickChannel=KDN`, as },
        { label: '当面支付', query: `${request}&pickChannel=SF`, as },
      ],
    },
    {
      title: '寄件详情',
      route: '/sp-order/pickup/detail',
      links: pickups(world)
        .slice(-6)
        .map(({ pickNo, state, uid }) => ({
          label: stateNames[state]!,
          query: `pickNo=${pickNo}`,
          as: uid,
        })),
    },
  ],
}
