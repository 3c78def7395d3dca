import type { Product } from './products.ts'

export interface Category {
  id: number
  name: string
  /** 0 on the first level. */
  parentId: number
  /** 1 to 3. */
  level: number
  /** Its goods are those whose picture's name starts with one of these. */
  models: string[]
}

/** Three levels. A leaf lists its models, separated by blanks. */
interface Tree {
  [name: string]: Tree | string
}

const tree: Tree = {
  服饰箱包: {
    包袋: { 手拎包: 'bag-moon bag-flap', 托特包: 'tote', 水桶包: 'bag-bucket', 钱包: 'wallet' },
    配饰: {
      首饰: 'pearl ring',
      腕表: 'watch',
      帽子围巾: 'hat scarf',
      太阳镜: 'sunglasses',
      腰带: 'belt',
      发饰: 'scrunchies',
    },
    鞋履: 'slides flats',
  },
  美妆个护: {
    彩妆: { 唇妆: 'lip', 底妆眼妆: 'cushion eyeshadow', 工具美甲: 'brush nail' },
    护肤: { 精华面霜: 'serum cream', 身体护理: 'hand-body wash' },
    香水: 'perfume',
  },
  居家生活: { 居家: { 香薰: 'candle', 杯具: 'cup tumbler', 花器: 'vase' } },
  食品饮料: {},
}

/** A category's id is its parent's, followed by its own position: 1, 12, 123. */
function flatten(branches: Tree, parentId: number, level: number): Category[] {
  return Object.entries(branches).flatMap(([name, branch], index) => {
    const id = parentId * 10 + index + 1
    const below = typeof branch === 'string' ? [] : flatten(branch, id, level + 1)
    const models =
      typeof branch === 'string' ? branch.split(' ') : below.flatMap((one) => one.models)
    return [{ id, name, parentId, level, models }, ...below]
  })
}

export const categories = flatten(tree, 0, 1)

export const findCategory = (id?: number) => categories.find((category) => category.id === id)

export const isInCategory = ({ picture }: Product, id?: number) =>
  !!findCategory(id)?.models.some((model) => picture.startsWith(model))
