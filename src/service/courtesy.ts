import { service } from '@/framework'
import type { ProductId } from './product/records'

/** The first buyers of a product win a gift. */
export interface CourtesyActivity {
  id: number
  title: string
  /** How many win … */
  joinNum: number
  /** … and what is counted: 1 buyers, 2 orders, anything else pieces. */
  joinType: number
}

export const queryCourtesy = (productId: ProductId) =>
  service.get<CourtesyActivity[] | null>({
    url: '/pym-order-mgr/api/order/goods_freebie',
    data: { productId },
  })
