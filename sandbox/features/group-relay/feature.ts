/*
 * Lists the relay page in the panel, with links whose ids 1, 2 and 3 must match the running,
 * upcoming and ended relays in relays.ts.
 */
import type { Feature } from '../../panel/feature.ts'

export const feature: Feature = {
  title: '团购接龙',
  pages: () => [
    {
      title: '团购接龙',
      route: '/sp-marketing/buy-relay/index',
      links: [
        { label: '进行中', query: 'jielongGroupId=1', as: 6022 },
        {
          label: '从商品页的记录进入',
          query: 'jielongGroupId=1&goodsId=1410&from=record',
          as: 6022,
        },
        { label: '未开始', query: 'jielongGroupId=2', as: 6022 },
        { label: '已结束', query: 'jielongGroupId=3', as: 6022 },
      ],
    },
  ],
}
