import type { requestOrderDetail } from '@/service/order'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { describeDetail } from './detail-fields.ts'
import { requireOrder } from './own-order.ts'
import type { OrderCall } from './own-order.ts'

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/order/detail': (
    call: OrderCall,
  ): Answer<typeof requestOrderDetail> => describeDetail(call.world, requireOrder(call)),
}
