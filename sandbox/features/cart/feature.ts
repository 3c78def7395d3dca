/*
 * Describes the cart page for the panel, with links that share a route and query and differ in the
 * user, whose cart fits the label.
 */
import type { Feature } from '../../panel/feature.ts'

export const feature: Feature = {
  title: '购物车',
  pages: () => [
    {
      title: '购物车',
      route: '/pages/index/index',
      links: [
        { label: '满减与失效商品', query: 'whichPage=cartRef&hideAdvertising=1', as: 6022 },
        {
          label: '好友推荐、限购与专属商品',
          query: 'whichPage=cartRef&hideAdvertising=1',
          as: 6023,
        },
        { label: '空购物车', query: 'whichPage=cartRef&hideAdvertising=1', as: 6021 },
      ],
    },
  ],
}
