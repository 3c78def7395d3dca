/*
 * Decides which products can be sent as gifts and serves the goods picker: a yes or no for one
 * product, the categories, and a searchable page. Both product calls use isGiftGoods with the
 * call's time, so the search and the single check follow one rule. The goods type depends on a
 * fixed list of ids, and the search can filter by it.
 */
import type { GiftGoodsSearch, queryCateLevel1, queryGiftsGoodsPage } from '@/service/give-gifts'
import type { queryWhetherGiftGoods } from '@/service/product'
import { SALE_STATUS } from '@/service/product/codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import { picture } from '../../pictures.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { saleStatus, searchGoods } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { traitFields } from '../catalogue/rows.ts'

/** Goods of different types cannot travel together. */
export const GOODS_TYPE = { ORDINARY: 1, COLD_CHAIN: 2 }

/**
 * An id in this list makes a product both cold-chain and fit for a gift box; one in the next list
 * does just the latter.
 */
const coldChainIds = [1317, 1318]
const otherGiftIds = [1107, 1304, 1308, 1401]
/**
 * The position fixes the id that callers use: 美妆 is third and has id 3. Reordering changes the
 * ids, and the names must equal the products' own category texts for the filter to match.
 */
const categories = ['包袋', '配饰', '美妆', '居家']

export const goodsTypeOf = ({ id }: Product) =>
  coldChainIds.includes(id) ? GOODS_TYPE.COLD_CHAIN : GOODS_TYPE.ORDINARY

/** Cross-border goods would need each receiver's identity card. */
export function isGiftGoods(product: Product, time: number) {
  const { id, category, labels, skuList, traits } = product
  const hasBox =
    category === '包袋' ||
    labels.includes('送礼佳选') ||
    [...coldChainIds, ...otherGiftIds].includes(id)
  // Points are judged by the first sku alone, so a product needs at least one. Either ground
  // outweighs a box, a label or a listed id.
  const isExcluded = skuList[0]!.skuPointsInfo || traits.includes('crossBorder')
  return hasBox && !isExcluded && saleStatus(product, time) === SALE_STATUS.ON_SALE
}

function describeCandidate(product: Product) {
  // With a single sku, or equal prices, both ends of the range are the same.
  const prices = product.skuList.map(({ price }) => price)
  return {
    id: product.id,
    title: product.title,
    image: picture(`goods/${product.picture}.webp`),
    price: Math.min(...prices),
    maxPrice: Math.max(...prices),
    singleLimit: traitFields(product).singleLimit,
  }
}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/auth/seckill_goods/whether/gift_goods': (
    call: ProductCall,
  ): Answer<typeof queryWhetherGiftGoods> => isGiftGoods(requireProduct(call), call.now),

  'POST /pym-marketing/api/goods/cate/level1': (): Answer<typeof queryCateLevel1> =>
    categories.map((cateName, index) => ({ id: index + 1, cateName })),

  'POST /pym-marketing/api/auth/seckill_goods/gift_goods_page'({
    world,
    now,
    fields,
  }: Call<GiftGoodsSearch>): Answer<typeof queryGiftsGoodsPage> {
    const { keyWord = '', cateId, goodsType } = fields
    // A filter that is missing or 0 lets products through. A cateId of 4 keeps 居家, while 5 points
    // past the list and matches none of its categories. Filtering comes before paging, so pages
    // are cut from the matches.
    const found = searchGoods(world, keyWord.trim())
      .filter((product) => isGiftGoods(product, now))
      .filter((product) => !cateId || product.category === categories[cateId - 1])
      .filter((product) => !goodsType || goodsTypeOf(product) === goodsType)
    return pageOf(found.map(describeCandidate), fields)
  },
}
