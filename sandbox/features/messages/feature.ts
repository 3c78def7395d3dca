/*
 * Lists the message pages for the panel, with links that open them as users who have messages or
 * none.
 */
import type { Feature } from '../../panel/feature.ts'

/**
 * Shared by the pages that need a login. User 6024 must stay without messages and letters, or the
 * label becomes wrong.
 */
const none = { label: '没有消息', as: 6024 }

export const feature: Feature = {
  title: '消息',
  // No sample announcement has the id 99, so that link shows the refusal.
  pages: () => [
    {
      title: '消息中心',
      route: '/sp-user/user/message',
      links: [{ label: '有营养师和来信', as: 6022 }, none],
    },
    {
      title: '系统通知',
      route: '/sp-user/message/sys',
      links: [{ label: '各类通知', as: 6022 }, none],
    },
    {
      title: '售后消息',
      route: '/sp-user/message/aftersales',
      links: [{ label: '多页消息', as: 6020 }, none],
    },
    { title: '平台公告', route: '/sp-user/message/platform', links: [{ label: '公告列表' }] },
    {
      title: '公告详情',
      route: '/sp-user/message/plat-detail',
      links: [
        { label: '图文公告', query: 'id=2' },
        { label: '已删除的公告', query: 'id=99' },
      ],
    },
    {
      title: '伙伴来信',
      route: '/sp-user/message/letter',
      links: [{ label: '三封来信', as: 6022 }, none],
    },
  ],
}
