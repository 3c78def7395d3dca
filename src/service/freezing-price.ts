import { service } from '@/framework'
import type { SeckillGoods } from './product'

export interface FreezingPriceActivity {
  bgColor?: string
  /** The head picture. */
  imageUrl?: string
  /** Banners, each with the JSON text of a link; only the first is shown. */
  images?: { imageUrl?: string; jumpUrl?: string }[]
  /** Goods per line: 1, 2 or 3. */
  lineNum?: number | string
  /** Despite its name, the id of the flash sale whose goods are listed. */
  jumpUrl?: string
  /** The highlight colour of full-width rows. */
  fontColor?: string
}

export const getActivityInfo = () =>
  service.postForm<FreezingPriceActivity>({
    url: '/pym-activity/api/freezing_point_price/get',
    fallback: {},
  })

/** Unlike `getProductList`, it shows the message of a failure. */
export const getActivityProductList = (seckillId = '') =>
  service.get<SeckillGoods[]>({
    url: '/pym-marketing/api/transform/home/seckill/goods_list',
    data: { seckillId, selectType: 1 },
    fallback: [],
  })
