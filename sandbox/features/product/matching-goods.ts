/*
 * Suggests goods to go with a product, in a short and a long form. Both start from the hand-picked
 * ids of the product's category: the detail block shows just those, while the paged list continues
 * with other goods from the categories of the picks. `matchingRow` gives both the same row shape,
 * priced at the time of the call.
 */
import type {
  getRecomendOfficerProduct,
  queryDetailRecomend,
  RecommendGoods,
} from '@/service/product'
import { SALE_STATUS } from '@/service/product/codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { mixGoods } from '../catalogue/mix.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { findProduct, saleStatus, shopGoods } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { offerOf, traitFields } from '../catalogue/rows.ts'

/** The ids of matching products, by category. */
const matches: Record<string, number[]> = {
  包袋: [1110, 1208, 1106, 1013, 1117, 1025, 1101],
  配饰: [1014, 1110, 1207, 1308],
  鞋履: [1017, 1117],
  美妆: [1336, 1331, 1320],
}

/**
 * Caps the whole list, picks included, before it is paged, so no page reaches past it.
 */
const mostMatches = 36

/**
 * Copies the offer under the `goods` names that the recommendation rows use.
 */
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

/**
 * Leaves out the product itself, so bag 1110 gets the six other ids of its list. A category
 * without an entry gives an empty array, and each id listed in `matches` must exist in the
 * catalogue.
 */
const pickedGoods = ({ world }: ProductCall, { id, category }: Product) =>
  (matches[category] ?? [])
    .filter((other) => other !== id)
    .map((other) => findProduct(world, other)!)

/** The stylist's picks, and after them the other goods of the picks' categories. */
function allMatches(call: ProductCall): Product[] {
  const product = requireProduct(call)
  const picks = pickedGoods(call, product)
  // The categories compared are those of the picks, not of the product. Without picks nothing
  // matches, so the whole list is empty. The product and its picks are excluded to avoid showing
  // them twice.
  const others = shopGoods(call.world).filter(
    (other) =>
      picks.some(({ category }) => category === other.category) &&
      ![product, ...picks].some(({ id }) => id === other.id) &&
      saleStatus(other, call.now) !== SALE_STATUS.OFF_SALE &&
      !traitFields(other).isSpecialClothing,
  )
  // The picks go first and unmixed, so the cap can only cut the other goods.
  return [...picks, ...mixGoods(others)].slice(0, mostMatches)
}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/auth/recommend/goods/detail/recommend/info'(
    call: ProductCall,
  ): Answer<typeof queryDetailRecomend> {
    const goodsList = pickedGoods(call, requireProduct(call)).map((one) =>
      matchingRow(one, call.now),
    )
    // Null instead of an empty block when the category has no picks.
    return goodsList.length
      ? { title: '搭配推荐', subtitle: '造型师挑选的同色好物', goodsList }
      : null
  },

  'POST /pym-marketing/api/auth/recommend/goods/goods_id/association/page': (
    call: Call<{ goodsId: string } & Paging>,
  ): Answer<typeof getRecomendOfficerProduct> =>
    pageOf(
      allMatches(call).map((one) => matchingRow(one, call.now)),
      call.fields,
    ),
}
