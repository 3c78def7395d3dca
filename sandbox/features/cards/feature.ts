/*
 * Lists the panel links for the member card and shop invitation pages. The code in each query
 * selects a card, and `as` sets who opens it, since the same invitation is offered to a user and
 * to a guest.
 */
import type { Feature } from '../../panel/feature.ts'

export const feature: Feature = {
  title: '会员卡',
  pages: () => [
    {
      title: 'SVIP卡',
      route: '/sp-user/user/card',
      links: [
        { label: '邀请卡', query: 'iCode=SV7K2M', as: 6021 },
        { label: '转赠卡', query: 'iCode=SV9T4Q', as: 'guest' },
        { label: '已被领取', query: 'iCode=SV3R8D', as: 6022 },
        { label: '已过期', query: 'iCode=SV1X5E' },
      ],
    },
    {
      title: '邀请开店',
      route: '/sp-user/user/shopkeeper-card-invite',
      links: [
        { label: '阿岚的邀请', query: 'id=KD6N3P', as: 6021 },
        { label: '先登录再领取', query: 'id=KD6N3P', as: 'guest' },
      ],
    },
  ],
}
