import type { CardStyle, ProductAnswer, SkuInfo } from '@/service/product'
import { productDetail } from '../catalogue/detail.ts'
import { findProduct, saleStatus } from '../catalogue/products.ts'
import { specialTerms } from '../catalogue/rows.ts'
import { flashSaleStyle } from '../catalogue/styles.ts'
import { Refusal } from './call.ts'
import type { Call, Endpoints } from './call.ts'
import { addReminder, isReminded } from './reminders.ts'

type ProductCall = Call<{ goodsId: string }>

function demandProduct({ world, fields }: ProductCall) {
  const product = findProduct(world, Number(fields.goodsId))
  if (!product) throw new Refusal('商品不存在')
  return product
}

export const productPage: Endpoints = {
  'GET /pym-marketing/api/transform/seckill_goods/detail'(call: ProductCall): ProductAnswer {
    const product = demandProduct(call)
    return { ...productDetail(product, call.now), isRemind: isReminded(call, product.id) }
  },

  'POST /pym-marketing/api/auth/seckill_goods/remind'(call: ProductCall): null {
    const product = demandProduct(call)
    if (saleStatus(product, call.now) !== 20) throw new Refusal('商品已开售')
    addReminder(call, product.id)
    return null
  },

  'GET /pym-marketing/api/transform/seckill_goods/sku_list'(call: ProductCall): SkuInfo {
    const { attrList, skuList } = demandProduct(call)
    return { attrList, skuList }
  },

  'GET /pym-marketing/api/transform/seckill_goods/label'(
    call: ProductCall,
  ): { labelName: string }[] {
    return demandProduct(call).labels.map((labelName) => ({ labelName }))
  },

  'GET /pym-marketing/api/transform/seckill_goods/card_style': (
    call: ProductCall,
  ): CardStyle | null => (demandProduct(call).labels.includes('限时直降') ? flashSaleStyle : null),

  'POST /pym-marketing/api/auth/seckill_goods/check/user_limit'(call: ProductCall): null {
    const { userLimitGradeInclude: grades } = specialTerms(demandProduct(call))
    if (grades && !grades.split(',').includes(String(call.account.grade))) {
      throw new Refusal('该商品仅限SVIP会员购买')
    }
    return null
  },
}
