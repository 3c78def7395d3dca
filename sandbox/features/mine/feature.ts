/*
 * Lists five links to the same page with the same query, which differ only in who opens it: one of
 * the users 6021 to 6024 or a guest.
 */
import type { Feature } from '../../panel/feature.ts'

export const feature: Feature = {
  title: '我的',
  pages: () => [
    {
      title: '我的',
      route: '/pages/index/index',
      links: [
        { label: '普通会员，有待付款订单', query: 'whichPage=mineRef&hideAdvertising=1', as: 6021 },
        { label: 'SVIP会员，各种订单', query: 'whichPage=mineRef&hideAdvertising=1', as: 6022 },
        { label: '店主', query: 'whichPage=mineRef&hideAdvertising=1', as: 6023 },
        { label: '新用户', query: 'whichPage=mineRef&hideAdvertising=1', as: 6024 },
        { label: '游客', query: 'whichPage=mineRef&hideAdvertising=1', as: 'guest' },
      ],
    },
  ],
}
