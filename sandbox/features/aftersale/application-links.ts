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
      { label: '多件商品', query: 'orderNo=Q60208994', as: 6020 },
      { label: '未发货退款', query: 'orderNo=Q60228998&action=5&reason=未发货', as: 6022 },
      { label: '修改申请', query: 'orderNo=Q60208999&saleNo=S70000004&reApply=1', as: 6020 },
    ],
  },
]
