import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import type { SeckillGoods } from './product'

/** The goods whose purchase fulfils a check-in's condition. */
export const getshopList = ({ clockId, pageNum }: { clockId?: number; pageNum: number }) =>
  service.postForm<PageResult<SeckillGoods>>({
    url: '/pym-activity/api/auth/crowd_clock/product_list',
    data: { clockId, pageNum, pageSize: 20 },
  })
