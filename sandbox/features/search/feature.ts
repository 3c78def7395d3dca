/*
 * Lists the search page in the panel, plain and with a placeholder.
 */
import type { Feature } from '../../panel/feature.ts'

export const feature: Feature = {
  title: '搜索',
  pages: () => [
    {
      title: '搜索',
      route: '/sp-order/product/search',
      links: [{ label: '热词与推荐' }, { label: '带提示词', query: 'placeholder=牛皮包' }],
    },
  ],
}
