import type { SearchSuggestion } from '@/service/product'

interface SuggestionState {
  text: string
  mark?: string
  isOver?: boolean
}

/** What the end of a row says of its goods. */
export function suggestionState(suggestion: SearchSuggestion): SuggestionState | undefined {
  const { keyType, goodsStatus, goodsEndRemainTime } = suggestion
  if (keyType === 1 && goodsStatus === 10) {
    const { goodsEndDay = 0, goodsStatusName } = suggestion
    return { text: `${goodsEndDay}天前`, mark: goodsStatusName, isOver: true }
  }
  if (keyType === 1 && goodsEndRemainTime) {
    return goodsStatus === 20
      ? { text: '距开始', mark: goodsEndRemainTime }
      : { text: `距结束 ${goodsEndRemainTime}` }
  }
  if (keyType === 2) return { text: `搜索到${suggestion.cateGoodsNum ?? 0}个结果` }
  if (keyType === 4) return { text: `搜索到${suggestion.groupGoodsNum ?? 0}个结果` }
  return goodsStatus === 30 ? { text: '在售' } : undefined
}
