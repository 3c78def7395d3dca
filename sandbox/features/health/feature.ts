/*
 * Lists the health plan page in the panel, with links for a full plan, an empty one and no record.
 */
import type { Feature } from '../../panel/feature.ts'

export const feature: Feature = {
  title: '健康方案',
  pages: () => [
    {
      title: '健康方案',
      route: '/sp-order/healthy/recommend',
      links: [
        { label: '在售、预热和未上架的商品', query: 'recordCode=H1001', as: 6022 },
        { label: '没有推荐商品', query: 'recordCode=H1002', as: 6022 },
        { label: '没有测评记录' },
      ],
    },
  ],
}
