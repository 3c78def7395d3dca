import { service } from '@/framework'
import type { ProductId } from './product/records'

/** The first buyers of a product win a gift. */
export interface CourtesyActivity {
  id: number
  title: string
  /** The number of winners. */
  joinNum: number
  /** What `joinNum` counts: 1 buyers, 2 orders, anything else items. */
  joinType: number
}

export const queryCourtesy = (productId: ProductId) =>
  service.get<CourtesyActivity[] | null>({
    url: '/pym-order-mgr/api/order/goods_freebie',
    data: { productId },
  })
