/*
 * Presents the points feature in the sandbox panel: its section, and links that open the points
 * pages as a sample user whose data shows the case named in the label.
 */
import type { Feature } from '../../panel/feature.ts'
import { pointsSection } from './points-section.ts'

/**
 * Opens the detail page as user 6022 unless told otherwise. Goods 1 is linked twice, the second
 * time as 6021, who has too few points for it. Id 99 is not in the store, so its detail is null.
 */
const goods = (label: string, id: number, as: number | 'guest' = 6022) => ({
  label,
  query: `pointsGoodsId=${id}`,
  as,
})

export const feature: Feature = {
  title: '积分',
  sections: { points: pointsSection },
  pages: () => [
    {
      title: '我的积分',
      route: '/sp-marketing/integral/myintegral',
      links: [
        { label: '连续签到两天', as: 6022 },
        { label: '过万的积分', as: 6023 },
        { label: '新用户', as: 6024 },
      ],
    },
    {
      title: '积分明细',
      route: '/sp-marketing/integral/index',
      links: [
        { label: '收入和支出', as: 6022 },
        { label: '有结算中的积分', as: 6023 },
        { label: '获赠积分的通知', as: 6021, note: '只出现一次' },
        { label: '没有记录', as: 6024 },
      ],
    },
    {
      title: '积分商城',
      route: '/sp-marketing/integral/integral-store',
      links: [{ label: '五个分组' }],
    },
    {
      title: '积分商品',
      route: '/sp-marketing/integral/integralgood-detail',
      links: [
        goods('只用积分', 1),
        goods('积分加现金', 2),
        goods('限时兑换', 3),
        goods('优惠券', 4),
        goods('优惠券和适用商品', 8),
        goods('头像框', 9),
        goods('头衔', 10),
        goods('库存不足', 6),
        goods('积分不足', 1, 6021),
        goods('即将上架', 12),
        goods('已结束', 13),
        goods('已下架', 99),
      ],
    },
  ],
}
