import type { Feature } from '../../panel/feature.ts'
import { sampleShareCode } from './goods-shares.ts'

export const feature: Feature = {
  title: '分享',
  pages: () => [
    {
      title: '分享买过的商品',
      route: '/sp-marketing/share-cart/order',
      links: [
        { label: '多页记录', as: 6022 },
        { label: '普通会员', as: 6021 },
        { label: '没有买过', as: 6024 },
      ],
    },
    {
      title: '好友分享的商品',
      route: '/sp-marketing/share-cart/shareGood',
      links: [{ label: '在售、售罄与下架的商品', query: `sd=${sampleShareCode}`, as: 6021 }],
    },
  ],
}
