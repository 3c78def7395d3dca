/*
 * Puts the payment section and the payment pages on the panel, and adds links to the pay password
 * page in its different modes.
 */
import type { Feature } from '../../panel/feature.ts'
import { paymentPages } from './pages.ts'
import { paymentSection } from './payments-section.ts'

export const feature: Feature = {
  title: '支付',
  sections: { payments: paymentSection },
  // A function, because the links of paymentPages carry numbers of orders that the given world
  // holds.
  pages: (world) => [
    ...paymentPages(world),
    {
      title: '支付密码',
      route: '/sp-user/user/pay-password',
      links: [
        { label: '首次设置', query: 'hasPaymentPassword=0', as: 6021 },
        { label: '用原密码修改', query: 'hasPaymentPassword=1', as: 6022 },
        { label: '用验证码重置', query: 'hasPaymentPassword=1&codePassword=1', as: 6022 },
      ],
    },
  ],
}
