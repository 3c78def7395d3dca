/*
 * Builds the suggestions shown while a keyword is typed. One search supplies everything: its
 * categories come first, then the campaigns its goods belong to, then the goods themselves with a
 * note on their sale period.
 */
import type { SearchSuggestion } from '@/service/product'
import { SALE_STATUS, SUGGESTION_TYPE } from '@/service/product/codes'
import { day, hour, minute } from '../../durations.ts'
import type { World } from '../../world.ts'
import { saleStatus, searchGoods } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'

/**
 * Limits the products only; categories and campaigns are drawn from everything found.
 */
const maxShown = 8

/** Campaign names by product label. */
const campaigns: Record<string, string> = {
  满300减40: '香氛彩妆满减',
  两件85折: '春日轻装',
}

export function suggest(world: World, keyword: string, now: number): SearchSuggestion[] {
  const found = searchGoods(world, keyword)
  const categories = [...new Set(found.map(({ category }) => category))]
  // A campaign is suggested only if some found product has its label, and its count covers just
  // those products. A category's count comes from a search of its own, so it can exceed the number
  // found for the keyword.
  const labels = Object.keys(campaigns)
    .map((label) => ({ label, goods: found.filter((product) => product.labels.includes(label)) }))
    .filter(({ goods }) => goods.length)
  return [
    ...categories.map((category) => ({
      searchKey: category,
      keyType: SUGGESTION_TYPE.CATEGORY,
      cateGoodsNum: searchGoods(world, category).length,
    })),
    ...labels.map(({ label, goods }) => ({
      searchKey: `${keyword} ${label}`,
      keyType: SUGGESTION_TYPE.CAMPAIGN_GROUP,
      groupActivityName: campaigns[label],
      groupGoodsNum: goods.length,
    })),
    ...found.slice(0, maxShown).map((product) => suggestProduct(product, now)),
  ]
}

function suggestProduct(product: Product, now: number): SearchSuggestion {
  const { title, startTime, endTime } = product
  const suggestion = {
    searchKey: title,
    keyType: SUGGESTION_TYPE.PRODUCT,
    goodsStatus: saleStatus(product, now),
  }
  switch (suggestion.goodsStatus) {
    case SALE_STATUS.OFF_SALE: {
      // Rounded up, so goods that ended an hour ago count as one day and those that ended 2.3 days
      // ago as three.
      const goodsEndDay = Math.ceil((now - endTime) / day)
      return { ...suggestion, goodsStatusName: '已下架', goodsEndDay }
    }
    case SALE_STATUS.UPCOMING:
      return { ...suggestion, goodsEndRemainTime: showDuration(startTime - now) }
    default:
      // Goods on sale show the time left only on their last day; with 26 hours to go there is
      // none.
      return endTime - now < day
        ? { ...suggestion, goodsEndRemainTime: showDuration(endTime - now) }
        : suggestion
  }
}

/**
 * Shows the two largest units and drops the rest: 26.5 hours become 1天2小时, 90 minutes 1小时30分, and
 * less than a minute 0分钟.
 */
function showDuration(duration: number): string {
  const days = Math.floor(duration / day)
  const hours = Math.floor((duration % day) / hour)
  const minutes = Math.floor((duration % hour) / minute)
  return days ? `${days}天${hours}小时` : hours ? `${hours}小时${minutes}分` : `${minutes}分钟`
}
