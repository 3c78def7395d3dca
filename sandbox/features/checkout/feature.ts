import type { Feature } from '../../panel/feature.ts'

export const feature: Feature = {
  title: '下单',
  pages: () => [
    {
      title: '确认订单',
      route: '/pages/order/confirm',
      links: [
        { label: '立即购买', query: 'isBuyNow=1&goodIds=1001&skuId=100101&nums=2', as: 6022 },
        {
          label: '购物车结算',
          query: 'cartIds=1,2&goodIds=1001,1317&skuIds=100101,131701',
          as: 6022,
        },
        {
          label: '积分加现金',
          query: 'isBuyNow=1&goodIds=1503&skuId=150301&nums=1&shopType=4&pointsDeductionType=2',
          as: 6022,
        },
      ],
    },
  ],
}
