import { reactive, ref } from 'vue'
import {
  GIFT_PACKAGE_PAID,
  queryMySendGiftsDetail,
  querySendGiftsDetail,
} from '@/service/give-gifts'
import { checkPayResult, getByMainOrderNo, queryCouponPayResult } from '@/service/pay'
import type { PayQueryResult } from '@/service/pay'
import type { PayOrderInfo } from '@/service/payment/app'
import { toCents } from '@/utils/amount'
import { logFailure } from '@/utils/debug-log'
import { newestRun } from '@/utils/newest-run'
import { isStoreCoupon } from './rules'

const defaultQuestion = '当前订单已被您发起过支付，请确认是否继续支付。'

/** Asks in the same order in which a pay request chooses its endpoint. */
async function queryResult(order: PayOrderInfo): Promise<PayQueryResult | null> {
  const { couponsCode, giveGiftsNo, mainOrderNo, orderNo } = order
  if (isStoreCoupon(order) && couponsCode) return queryCouponPayResult(couponsCode)
  if (giveGiftsNo) {
    const isPaid = (await querySendGiftsDetail({ giveGiftsNo }))?.payState === GIFT_PACKAGE_PAID
    if (isPaid) return { paySuccess: true, hasOrder: true }
  }
  return mainOrderNo ? checkPayResult(mainOrderNo, orderNo) : null
}

/** Transfer fees and store coupons have no such record. For a gift package, also notes its goods. */
async function queryAmount(order: PayOrderInfo): Promise<number | undefined> {
  const { couponsCode, giveGiftsNo, mainOrderNo, orderNo } = order
  if (isStoreCoupon(order) && couponsCode) return
  if (giveGiftsNo) {
    const { payAmt, giveGiftsDetails } = await queryMySendGiftsDetail({ giveGiftsNo })
    order.productTitle = giveGiftsDetails?.map(({ goodsName }) => goodsName).join('、')
    return payAmt || undefined
  }
  if (!mainOrderNo) return
  return (await getByMainOrderNo({ mainOrderNo, orderNo, isToastError: false })).totalAmt
}

/** What the back end knows of earlier payments. It writes a mixed payment's balance part to `order`. */
export function usePayResult(order: PayOrderInfo, onPaid: () => unknown) {
  /** To be asked before paying again; empty while no payment has been started. */
  const repeatQuestion = ref('')

  /** Resolves with whether the order is paid. */
  async function check() {
    const isNewest = newestRun(order, 'result')
    const result = await queryResult(order).catch((failure) =>
      logFailure('the pay result did not load', failure),
    )
    if (result === undefined) return false
    if (result?.paySuccess) onPaid()
    if (isNewest()) {
      repeatQuestion.value = result?.hasOrder ? result.alertMessage || defaultQuestion : ''
      if (result?.mixPay) order.balanceAmt = result.balanceAmt
    }
    return Boolean(result?.paySuccess)
  }

  /**
   * Anybody can write the cashier's link, so the amount that the back end knows replaces the link's.
   * Resolves with whether it differs.
   */
  async function loadAmount() {
    const totalAmt = await queryAmount(order).catch(() => undefined)
    if (totalAmt === undefined || toCents(totalAmt) === toCents(order.totalAmt)) return false
    order.totalAmt = totalAmt
    return true
  }

  return reactive({ repeatQuestion, check, loadAmount })
}
