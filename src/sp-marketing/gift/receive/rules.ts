import { DRAW_STATE, PACKAGE_TYPE } from '@/service/give-gifts'
import type { DrawGiftsResult, GiftSku, ReceiveGiftsDetail } from '@/service/give-gifts'
import { levelOf } from '../components/levels'

export const isDraw = ({ giftsType }: { giftsType?: number }) =>
  giftsType !== PACKAGE_TYPE.ALL_GOODS

export const hasEnded = ({ drawState }: ReceiveGiftsDetail) =>
  drawState === DRAW_STATE.ENDED || drawState === DRAW_STATE.NONE_LEFT

export const receiveText = (detail: ReceiveGiftsDetail) =>
  isDraw(detail) ? '开始抽奖' : '确认收礼'

/** Goods without a picture keep their place. */
export const thumbsOf = ({ giveGiftsDetails }: DrawGiftsResult) =>
  (giveGiftsDetails ?? []).map(({ thumb }) => thumb || '')

/** The prizes of a draw stay hidden from those who may still draw. */
export function visibleThumbs(detail: ReceiveGiftsDetail) {
  const isOpenDraw = isDraw(detail) && detail.drawState === DRAW_STATE.OPEN
  return detail.mysterious || isOpenDraw || hasEnded(detail) ? [] : thumbsOf(detail)
}

/** The goods that a package of the friend's own starts with. They would give a mystery away. */
export function sameGoods(detail: ReceiveGiftsDetail): GiftSku[] | undefined {
  if (detail.mysterious) return
  return detail.giveGiftsDetails?.map(({ skuId, goodsQty }) => ({ skuId, nums: goodsQty }))
}

export function resultTitle(result: DrawGiftsResult) {
  const special = isDraw(result) ? levelOf(result)?.label : result.mysterious && '神秘商品'
  return `恭喜您获得${special || `${thumbsOf(result).length}件商品`}！`
}
