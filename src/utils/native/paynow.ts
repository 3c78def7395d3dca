/*
 * Passes a payment request on to the phone's payment module, or does nothing without one; callers
 * get no result.
 */
import { host } from '@/kit/host'

export const $paynow = {
  pay: (request: unknown) => void host.payment?.pay(request),
}
