/*
 * Lists the exchange and discount pages in the panel, with links that open each in a particular
 * state. The ids in the queries refer to the campaign lists of this folder, so changing a
 * campaign's phase or id there makes the labels here untrue.
 */
import { SALE_STATUS } from '@/service/product/codes'
import type { Feature } from '../../panel/feature.ts'
import { picture } from '../../pictures.ts'

/**
 * A sample line that meets its campaign: two pieces at 259 make 518 yuan, above the 299 needed.
 * The name, id and threshold repeat those of cart exchange 2 and have to change with it.
 */
const cartLine = {
  title: '修护精华液 30ml',
  nums: 2,
  skuId: 131701,
  price: 259,
  status: SALE_STATUS.ON_SALE,
  promotionActivityVo: { id: 2, name: '满299元六折换购', payAmount: 299 },
}

function picker(changes = {}) {
  // `changes` is spread last so that a link can override a field, as the one with an upcoming
  // `status` does.
  const line = { ...cartLine, image: picture('goods/serum.webp'), ...changes }
  // The line travels as JSON inside the query, so it is encoded to keep its quotes and separators
  // from breaking the URL.
  return `id=2&cartId=2&sku=${encodeURIComponent(JSON.stringify(line))}`
}

export const feature: Feature = {
  title: '换购与满减',
  pages: () => [
    {
      title: '超值换购',
      route: '/sp-marketing/product/promotion',
      links: [
        { label: '进行中', query: 'id=1' },
        { label: '未开始', query: 'id=3' },
        { label: '已结束', query: 'id=4' },
      ],
    },
    {
      title: '挑选换购商品',
      route: '/sp-marketing/product/promotion-goods',
      links: [
        { label: '最多三件', query: picker(), as: 6022 },
        { label: '主商品未开售', query: picker({ status: SALE_STATUS.UPCOMING }), as: 6022 },
      ],
    },
    {
      title: '下单换购',
      route: '/sp-marketing/product/order-discount',
      links: [
        { label: '可以换购', query: 'id=1', as: 6022 },
        { label: '未达条件', query: 'id=1', as: 6021, note: '买满300元的活动商品后再来' },
        { label: '全场商品，按件数', query: 'id=2', as: 6021 },
        { label: '未开始', query: 'id=3', as: 6022 },
        { label: '已结束', query: 'id=4', as: 6022 },
      ],
    },
    {
      title: '换购的活动商品',
      route: '/sp-marketing/product/promotion-list',
      links: [
        { label: '下单换购', query: 'type=2&id=1' },
        { label: '超值换购', query: 'type=1&id=1' },
      ],
    },
    {
      title: '满减活动',
      route: '/sp-marketing/max-out/index',
      links: [
        { label: '阶梯满减', query: 'activityId=6', as: 6022 },
        {
          label: '从确认订单来凑单',
          query: 'activityId=1&skuId=132001&nums=1&goodsId=1320&price=219',
          as: 6022,
        },
        { label: '满额包邮', query: 'activityId=5', as: 6022 },
        { label: '已结束', query: 'activityId=7', as: 6022 },
      ],
    },
  ],
}
