import type { queryDetailRecomend, RecommendGoods } from '@/service/product'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { findProduct } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { offerOf } from '../catalogue/rows.ts'

/** The ids of matching products, by category. */
const matches: Record<string, number[]> = {
  包袋: [1110, 1208, 1106, 1013, 1117, 1025, 1101],
  配饰: [1014, 1110, 1207, 1308],
  鞋履: [1017, 1117],
  美妆: [1336, 1331, 1320],
}

function matchingRow(product: Product, now: number): RecommendGoods {
  const { title, thumb, sell, price, maxPrice, marketPrice, status, stock } = offerOf(product, now)
  return {
    goodsId: product.id,
    goodsTitle: title,
    goodsThumb: thumb,
    goodsSell: sell,
    goodsPrice: price,
    goodsMaxPrice: maxPrice,
    marketPrice,
    goodsState: status,
    goodsStock: stock,
  }
}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/auth/recommend/goods/detail/recommend/info'(
    call: ProductCall,
  ): Answer<typeof queryDetailRecomend> {
    const { id, category } = requireProduct(call)
    const goodsList = (matches[category] ?? [])
      .filter((goodsId) => goodsId !== id)
      .map((goodsId) => matchingRow(findProduct(call.world, goodsId)!, call.now))
    return goodsList.length
      ? { title: '搭配推荐', subtitle: '造型师挑选的同色好物', goodsList }
      : null
  },
}
