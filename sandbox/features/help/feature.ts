/*
 * Lists the help pages in the panel: common questions, search, one question's detail and the chat,
 * where the detail link relies on an id that questions.ts derives from position.
 */
import type { Feature } from '../../panel/feature.ts'

export const feature: Feature = {
  title: '客服中心',
  pages: () => [
    { title: '常见问题', route: '/sp-user/user/customer-qa', links: [{ label: '按类型查看' }] },
    { title: '搜索问题', route: '/sp-user/user/customer-search', links: [{ label: '试试“退”' }] },
    {
      title: '问题详情',
      route: '/sp-user/user/question-detail',
      links: [{ label: '如何退货', query: 'id=301' }],
    },
    {
      title: '在线客服',
      route: '/sp-user/user/customer-service',
      links: [{ label: '打开手机的客服模块', query: 'productId=1001', as: 6022 }],
    },
  ],
}
