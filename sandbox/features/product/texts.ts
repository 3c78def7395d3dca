/*
 * Holds the shop's standing texts and fits them to a product by category and by whether it ships
 * from abroad.
 */
import type { Guarantee } from '@/service/product'
import type { Product } from '../catalogue/products.ts'
import { materials } from './materials.ts'

export const guarantee: Guarantee[] = [
  { id: 1, title: '正品保障', content: '所有商品由品牌或其授权方供货，假一赔十。' },
  { id: 2, title: '七天无理由', content: '签收后七天内，商品完好即可退货。' },
  { id: 3, title: '48小时发货', content: '付款后48小时内发出，节假日顺延。' },
  { id: 39, title: '购物得积分', content: '确认收货后，每消费1元得1积分。' },
]

const isImported = ({ traits }: Product) => traits.includes('crossBorder')

/**
 * Keyed by category; a new category needs an entry, as `parametersOf` takes it for granted.
 */
export const care: Record<string, string> = {
  包袋: '避免雨淋和暴晒，不用时填充存放',
  配饰: '避免接触香水和化妆品',
  鞋履: '不要水洗，用湿布擦净后阴干',
  美妆: '存放在阴凉处，开封后请在12个月内用完',
  居家: '放在阴凉干燥处',
}

/**
 * A label and value pair, used both as a note's arguments and as an object entry.
 */
export const materialOf = ({ category, picture }: Product): [label: string, value: string] => [
  category === '美妆' ? '成分' : '材质',
  materials[picture]!,
]

/**
 * The order of the keys is the order on the page, since `productDetail` lists keys and values
 * separately. The second attribute is named after the product's first one, with its values joined,
 * and product 1001 gets the number Q1001.
 */
export const parametersOf = (product: Product): Record<string, string> => ({
  品牌: 'QOV',
  ...Object.fromEntries([materialOf(product)]),
  [product.attrList[0]!.name]: product.attrList[0]!.values.map(({ value }) => value).join('、'),
  发货地: isImported(product) ? '海外' : '杭州',
  货号: `Q${product.id}`,
  保养: care[product.category]!,
})

const note = (name: string, value: string) => ({ name, value, boldStyle: 0, colorStyle: '' })

export const logisticsOf = (product: Product) =>
  isImported(product)
    ? [note('发货', '付款后72小时内从海外发出'), note('清关', '约需5至8天，请填写收件人身份证')]
    : [note('发货', '付款后48小时内从杭州发出'), note('配送', '江浙沪次日达，其他地区2至4天')]

export const reminders = [
  note('色差', '图片与实物可能略有色差，请以实物为准'),
  note('签收', '请先验货再签收，外箱破损可以拒收'),
  note('发票', '确认收货后可在订单里申请电子发票'),
]
