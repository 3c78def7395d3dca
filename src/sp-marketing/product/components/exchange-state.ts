import { EXCHANGE_STATE } from '@/service/offer-codes'

/** An exchange's count-down runs to its start, and then to its end. */
export const stateAfterCountDown = (state?: number) =>
  state === EXCHANGE_STATE.UPCOMING ? EXCHANGE_STATE.RUNNING : EXCHANGE_STATE.ENDED
