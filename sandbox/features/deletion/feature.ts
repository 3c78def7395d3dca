/*
 * Describes the account deletion for the sandbox panel: the review section and links to both
 * pages, each for an account that can apply and one with unfinished orders.
 */
import type { Feature } from '../../panel/feature.ts'
import { reviewSection } from './review-section.ts'

export const feature: Feature = {
  title: '账号注销',
  sections: { deletions: reviewSection },
  pages: () => [
    {
      title: '注销条件',
      route: '/sp-user/cancel/cheack',
      links: [
        { label: '全部满足', as: 6024, note: '在面板里转入余额后，会提醒资金未结清' },
        { label: '有未完成的订单', as: 6022 },
      ],
    },
    {
      title: '注销理由',
      route: '/sp-user/cancel/index',
      links: [
        { label: '可以提交', as: 6024, note: '提交后在面板里同意或驳回' },
        { label: '提交会被拒绝', as: 6022 },
      ],
    },
  ],
}
