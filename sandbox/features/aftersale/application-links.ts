/*
 * Offers ready-made links into three after-sale pages, so that each situation can be opened
 * without first building an order for it. A page gives its route once, and each link adds a query,
 * which names the order wherever there is one. The edit link also carries `saleNo` and
 * `reApply=1`, because it opens an existing request. A `note` says what to choose on the page, or
 * what will change there.
 */
import type { Page } from '../../panel/feature.ts'

export const applicationPages: Page[] = [
  {
    title: '申请售后',
    route: '/sp-order/aftersale/apply',
    links: [
      {
        label: '一件商品',
        query: 'orderNo=Q60228996',
        as: 6022,
        note: '非质量换货、无理由拒收、“与描述不符”的仅退款各有一种提示',
      },
      {
        label: '抽奖、拼图和美妆的提示',
        query: 'orderNo=Q60208992',
        as: 6020,
        note: '选退货退款，原因“不喜欢/不想要”',
      },
      {
        label: '定制商品不能无理由退换',
        query: 'orderNo=Q60208990',
        as: 6020,
        note: '选退货退款，原因“不喜欢/不想要”',
      },
      { label: '礼品随主品退回', query: 'orderNo=Q60228961', as: 6022, note: '选退货退款' },
      { label: '多件商品', query: 'orderNo=Q60208994', as: 6020 },
      { label: '未发货退款', query: 'orderNo=Q60228998&action=5&reason=未发货', as: 6022 },
      { label: '修改申请', query: 'orderNo=Q60208999&saleNo=S70000004&reApply=1', as: 6020 },
    ],
  },
  {
    title: '退换无忧',
    route: '/sp-user/user/refundworry',
    links: [
      { label: '保障中', query: 'orderNo=Q60209000', as: 6020 },
      { label: '补贴失败', query: 'orderNo=Q60208996', as: 6020, note: '重新填写账号后变为已补贴' },
      { label: '已抵扣', query: 'orderNo=Q60208995', as: 6020 },
      { label: '已失效', query: 'orderNo=Q60208993', as: 6020 },
    ],
  },
  {
    title: '退货运费险',
    route: '/sp-order/aftersale/backfreightinsurance',
    links: [{ label: '示例' }],
  },
]
