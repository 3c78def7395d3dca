import type {
  collectionShade,
  getProductCardStyle,
  getProductLabels,
  getProductSkuInfo,
  isGoodExtends,
  queryProductDetail,
  queryWhetherGiftGoods,
  remind,
} from '@/service/product'
import { productDetail } from './detail.ts'
import { saleStatus } from '../catalogue/products.ts'
import { anniversaryStyle, flashSaleStyle } from './styles.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { demandProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { boughtNumber } from '../checkout/purchase-checks.ts'
import { addReminder, isReminded } from './reminders.ts'
import { isWished } from './wishes.ts'

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/seckill_goods/detail'(
    call: ProductCall,
  ): Answer<typeof queryProductDetail> {
    const product = demandProduct(call)
    return {
      ...productDetail(product, call.now),
      isRemind: isReminded(call, product.id),
      hasWish: isWished(call, product.id),
      buyNum: boughtNumber(call, product.id),
    }
  },

  'POST /pym-marketing/api/auth/seckill_goods/remind'(call: ProductCall): Answer<typeof remind> {
    const product = demandProduct(call)
    if (saleStatus(product, call.now) !== 20) throw new Refusal('商品已开售')
    addReminder(call, product.id)
  },

  'GET /pym-marketing/api/transform/seckill_goods/sku_list'(
    call: ProductCall,
  ): Answer<typeof getProductSkuInfo> {
    const { attrList, skuList } = demandProduct(call)
    return { attrList, skuList }
  },

  'GET /pym-marketing/api/transform/seckill_goods/label'(
    call: ProductCall,
  ): Answer<typeof getProductLabels> {
    return demandProduct(call).labels.map((labelName) => ({ labelName }))
  },

  'GET /pym-marketing/api/transform/seckill_goods/card_style'(
    call: ProductCall,
  ): Answer<typeof getProductCardStyle> {
    const { labels, terms } = demandProduct(call)
    if (terms.includes('anniversary')) return anniversaryStyle
    return labels.includes('限时直降') ? flashSaleStyle : null
  },

  /** 1 hides the licences. */
  'GET /pym-marketing/api/transform/seckill_goods/flag': (
    call: ProductCall,
  ): Answer<typeof isGoodExtends> => Number(demandProduct(call).category !== '美妆'),

  /** Bags come in a gift box. */
  'GET /pym-marketing/api/auth/seckill_goods/whether/gift_goods'(
    call: ProductCall,
  ): Answer<typeof queryWhetherGiftGoods> {
    const product = demandProduct(call)
    const { category, labels, skuList } = product
    const hasBox = category === '包袋' || labels.includes('送礼佳选')
    return hasBox && !skuList[0]!.skuPointsInfo && saleStatus(product, call.now) === 30
  },

  'POST /pym-user/api/auth/report/collection/shade': (): Answer<typeof collectionShade> => null,
}
