/*
 * Lists the sign-in pages for the panel, with links that show promotions running, not yet started
 * and ended. An `id` in a query is a promotion's id, and the links open as user 6022, who has the
 * sample sign-ins.
 */
import type { Feature } from '../../panel/feature.ts'

export const feature: Feature = {
  title: '签到',
  pages: () => [
    {
      title: '签到',
      route: '/sp-marketing/sign-in/index',
      links: [
        {
          label: '累计签到，各种日子',
          query: 'id=2',
          as: 6022,
          note: '今天得两张券，错过一件礼品',
        },
        { label: '长期的连续签到', query: 'id=1', as: 6022 },
        { label: '没有奖品', query: 'id=3', as: 6022 },
        { label: '未开始，自带头图', query: 'id=4', as: 6022 },
        { label: '已结束', query: 'id=5', as: 6022 },
      ],
    },
    {
      title: '签到说明',
      route: '/sp-marketing/sign-in/rule',
      links: [
        { label: '签到', query: 'id=2', as: 6022 },
        { label: '分享有礼', query: 'productId=1334', as: 6022 },
      ],
    },
    {
      title: '签到列表',
      route: '/sp-marketing/sign-in/list',
      links: [{ label: '三个活动', as: 6022 }],
    },
  ],
}
