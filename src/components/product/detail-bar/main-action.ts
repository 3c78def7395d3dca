/*
 * Chooses the label, the action and the disabled look of the main button. The checks run in order
 * and the first match wins, so a lack of points hides even the off-sale label.
 */
import { SALE_STATUS, SHOP_TYPE } from '@/service/product'
import type { ProductDetail } from '@/service/product'

interface MainAction {
  text: string
  action?: 'buy' | 'remind'
  /** Styled as disabled; it may still have an action. */
  isOff?: boolean
}

interface UserState {
  canExchange: boolean
  isRemind: boolean
}

/** The footer's main button for this product and user. */
export function mainActionOf(
  { shopType, status, stock }: ProductDetail,
  { canExchange, isRemind }: UserState,
): MainAction | undefined {
  const isPointsGoods = shopType === SHOP_TYPE.POINTS
  if (isPointsGoods && !canExchange) return { text: '积分不足', isOff: true }
  if (status === SALE_STATUS.OFF_SALE) return { text: '已下架', isOff: true }
  if (status === SALE_STATUS.UPCOMING) {
    // A reminder that is already set keeps its action, so the tap handler has to cope with a
    // repeated tap.
    return { text: isRemind ? '已设置提醒' : '设置提醒', action: 'remind', isOff: isRemind }
  }
  // With any other status there is no main button at all.
  if (status !== SALE_STATUS.ON_SALE) return
  // Only an exact 0 changes the label; an undefined stock counts as available.
  if (stock === 0) return { text: '去捡漏', action: 'buy' }
  return { text: isPointsGoods ? '立即兑换' : '立即抢购', action: 'buy' }
}
