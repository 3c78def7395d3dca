/*
 * Fetches the optional pictures and front colour for an order receipt; the answer may be null.
 */
import { service } from '@/framework'

export interface ReceiptStyleConfig {
  /** The head picture. */
  backgroundImage?: string
  /** The stamp. */
  logoImage?: string
  frontColor?: string
}

export const queryOrderReceiptConfig = () =>
  service.get<ReceiptStyleConfig | null>({ url: '/pym-moments/api/order/receipt/config' })
