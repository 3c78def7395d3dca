/*
 * Lists the settings pages in the panel and adds a section with the feedback that users have sent.
 * Accounts 6022 and 6024 stand for the two states of the settings page, with and without a bound
 * phone number.
 */
import type { Feature } from '../../panel/feature.ts'
import { feedbackSection } from './feedback-section.ts'

export const feature: Feature = {
  title: '设置',
  sections: { feedback: feedbackSection },
  pages: () => [
    {
      title: '账号设置',
      route: '/sp-user/user/setting',
      links: [
        { label: '已绑定手机号', as: 6022 },
        { label: '未绑定手机号', as: 6024, note: '有余额时，注销前要先绑定' },
      ],
    },
    { title: '消息推送', route: '/sp-user/setting/push', links: [{ label: '推送开关', as: 6022 }] },
    {
      title: '投诉建议',
      route: '/sp-user/user/feedback',
      links: [{ label: '填写反馈', as: 6022 }],
    },
    { title: '关于', route: '/sp-user/user/about', links: [{ label: '版本与协议' }] },
    {
      title: '版本过低',
      route: '/sp-user/common/upgrade',
      links: [{ label: '从其他页面进入' }, { label: '作为唯一的页面', query: 'fp=1' }],
    },
  ],
}
