import type { queryOrderReceiptConfig } from '@/service/order'
import type { Answer, Endpoints } from '../../gateway/call.ts'

export const endpoints: Endpoints = {
  // Empty, so that the app's default pictures and colours apply.
  'GET /pym-moments/api/order/receipt/config': (): Answer<typeof queryOrderReceiptConfig> => ({}),
}
