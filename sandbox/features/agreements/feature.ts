/*
 * Builds the panel entry for the agreement texts: two rich-text routes, where the `key` in each
 * link's query selects the text to show.
 */
import type { Feature } from '../../panel/feature.ts'

export const feature: Feature = {
  title: '协议',
  pages: () => [
    {
      title: '协议',
      route: '/pages/richText/agreement',
      links: [
        { label: '隐私协议', query: 'key=QOV_user' },
        { label: '用户协议', query: 'key=QOV_login' },
        { label: '积分规则', query: 'key=points_rule', as: 6022 },
      ],
    },
    {
      title: '说明',
      route: '/pages/richText/index',
      links: [{ label: '积分说明', query: 'key=integral' }],
    },
  ],
}
