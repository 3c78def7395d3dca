/*
 * Describes the sharing feature to the panel: its title, a section for templates, and pages to
 * open with links that carry a user id and sometimes a query. The pages are worked out from the
 * world passed in, so the edit links follow the templates stored there at that moment.
 */
import type { Feature } from '../../panel/feature.ts'
import { sampleShareCode } from './goods-shares.ts'
import { templates } from './template-book.ts'
import { templateSection } from './template-section.ts'

export const feature: Feature = {
  title: '分享',
  sections: { templates: templateSection },
  // An edit link carries a whole template as encoded JSON in `setting`. Of the two sample
  // templates, the first has no `reason` and is labelled 已有的模板, the second has one and is labelled
  // 被驳回的模板. With no templates, just 新增 remains.
  pages: (world) => [
    {
      title: '分享管理',
      route: '/sp-user/share/setting',
      links: [
        { label: '自己的模板，一个被驳回', as: 6022 },
        { label: '只有系统默认', as: 6021 },
      ],
    },
    {
      title: '编辑分享模板',
      route: '/sp-user/share/edit',
      links: [
        { label: '新增', as: 6021 },
        ...templates(world)
          .slice(0, 2)
          .map((template) => ({
            label: template.reason ? '被驳回的模板' : '已有的模板',
            query: `setting=${encodeURIComponent(JSON.stringify(template))}`,
            as: template.uid,
          })),
      ],
    },
    {
      title: '分享二维码',
      route: '/sp-user/user/share-qrcode',
      links: [
        { label: '三张海报', as: 6021 },
        { label: '戴着头像框', as: 6023 },
      ],
    },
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
