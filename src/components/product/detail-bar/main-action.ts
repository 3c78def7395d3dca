import type { ProductDetail } from '@/service/product'

interface MainAction {
  text: string
  does?: 'buy' | 'remind'
  /** Looks disabled. */
  isOff?: boolean
}

interface Visitor {
  canExchange: boolean
  isRemind: boolean
}

/** What the product's state lets this user do. */
export function mainActionOf(
  { shopType, status, stock }: ProductDetail,
  { canExchange, isRemind }: Visitor,
): MainAction | undefined {
  const isPointsGoods = shopType === 4
  if (isPointsGoods && !canExchange) return { text: '积分不足', isOff: true }
  if (status === 10) return { text: '已下架', isOff: true }
  if (status === 20) {
    return { text: isRemind ? '已设置提醒' : '设置提醒', does: 'remind', isOff: isRemind }
  }
  if (status !== 30) return
  if (stock === 0) return { text: '去捡漏', does: 'buy' }
  return { text: isPointsGoods ? '立即兑换' : '立即抢购', does: 'buy' }
}
