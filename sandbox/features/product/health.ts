/*
 * Answers the health information of goods from a fixed table of notes. The endpoint looks the
 * notes up by goods id, turns picture names into one comma-separated string and related ids into
 * short goods rows, and passes the remaining notes through unchanged. The rows are priced at the
 * time of the call.
 */
import type { HealthGoods, HealthInfo, queryGoodsHealthInfo } from '@/service/product'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { findProduct } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'

/**
 * The two fields added here are raw material for the answer and are not sent themselves.
 */
interface HealthGoodsNotes extends HealthInfo {
  /** Names of pictures that explain the goods. */
  explained?: string[]
  /** The ids of related products. */
  relatedIds: number[]
}

const healthGoods: Record<number, HealthGoodsNotes> = {
  1405: {
    relatedIds: [1418],
    attributeList: [
      { name: '适用肤质', val: '各种肤质，三岁以上儿童可用' },
      { name: '酸碱度', val: 'pH 5.5' },
    ],
  },
  1412: { relatedIds: [1419], attributeList: [{ name: '内胆材质', val: '316 不锈钢' }] },
  1419: {
    explained: ['coffee-brewing', 'coffee-keeping'],
    relatedIds: [1412, 1408, 1410],
    basicInfo: { step: 1 },
    attributeList: [
      { name: '保质期', val: '12个月' },
      { name: '适宜人群', val: '对咖啡因敏感的人' },
    ],
    factsList: [
      { name: '能量', unitVal: 8, unit: '千焦' },
      { name: '蛋白质', unitVal: 0.1, unit: '克' },
      { name: '脂肪', unitVal: 0, unit: '克' },
      { name: '碳水化合物', unitVal: 0.3, unit: '克' },
      { name: '钠', unitVal: 2, unit: '毫克' },
      { name: '咖啡因', unitVal: 1.2, unit: '毫克' },
    ],
    articleList: [
      { id: 1, title: '低因咖啡是怎么来的', content: '用水带走咖啡因，香味留在豆子里。' },
      { id: 2, title: '下午三点以后喝什么', content: '想睡得好，从少一点咖啡因开始。' },
    ],
  },
}

/**
 * The id must exist in the catalogue, because the lookup's result is used unchecked; keep
 * `relatedIds` in step with the products.
 */
function describeGoods({ world, now }: ProductCall, goodsId: number): HealthGoods {
  const { title, thumb, sell, price, maxPrice } = goodsRow(findProduct(world, goodsId)!, now)
  return { goodsId, goodsName: title, thumb, sell, price, maxPrice }
}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/goods/health/base_info'(
    call: ProductCall,
  ): Answer<typeof queryGoodsHealthInfo> {
    const info = healthGoods[Number(call.fields.goodsId)]
    // Goods without notes answer null, which is the usual case and not a refusal.
    if (!info) return null
    // Taking out `explained` and `relatedIds` keeps them from leaking into the answer through the
    // spread. Goods 1419 yields two SVG pictures, goods 1405 an empty string.
    const { explained = [], relatedIds, ...known } = info
    return {
      ...known,
      ingredientPicture: explained.map((name) => picture(`${name}.svg`)).join(','),
      relationGoods: relatedIds.map((id) => describeGoods(call, id)),
    }
  },
}
