/*
 * Picks the status text of a suggestion by testing its type and sale status in order, with the
 * first match winning. An off-sale product is therefore settled before its remaining time is
 * looked at.
 */
import { SALE_STATUS, SUGGESTION_TYPE } from '@/service/product'
import type { SearchSuggestion } from '@/service/product'

interface SuggestionState {
  text: string
  mark?: string
  isOver?: boolean
}

/** The status text at the end of a suggestion's row. */
export function suggestionState(suggestion: SearchSuggestion): SuggestionState | undefined {
  const { keyType, goodsStatus, goodsEndRemainTime } = suggestion
  if (keyType === SUGGESTION_TYPE.PRODUCT && goodsStatus === SALE_STATUS.OFF_SALE) {
    // A missing day count reads as `0天前`.
    const { goodsEndDay = 0, goodsStatusName } = suggestion
    return { text: `${goodsEndDay}天前`, mark: goodsStatusName, isOver: true }
  }
  if (keyType === SUGGESTION_TYPE.PRODUCT && goodsEndRemainTime) {
    return goodsStatus === SALE_STATUS.UPCOMING
      ? { text: '距开始', mark: goodsEndRemainTime }
      : { text: `距结束 ${goodsEndRemainTime}` }
  }
  if (keyType === SUGGESTION_TYPE.CATEGORY)
    return { text: `搜索到${suggestion.cateGoodsNum ?? 0}个结果` }
  if (keyType === SUGGESTION_TYPE.CAMPAIGN_GROUP)
    return { text: `搜索到${suggestion.groupGoodsNum ?? 0}个结果` }
  // Reached by products without a remaining time and by the types not handled above. Without an
  // on-sale status they get no text.
  return goodsStatus === SALE_STATUS.ON_SALE ? { text: '在售' } : undefined
}
