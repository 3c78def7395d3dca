import { randomUUID } from 'node:crypto'
import { Refusal } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'

export interface Goods {
  skuId: number
  nums: number
}

interface GoodsShare {
  code: string
  /** The user who shares. */
  uid: number
  goods: Goods[]
}

export const sampleShareCode = 'sample01'

/** The sample holds goods that are on sale, sold out and off sale. */
const shares = table('goodsShares', (): GoodsShare[] => [
  {
    code: sampleShareCode,
    uid: 6022,
    goods: [100101, 140701, 101301, 111201].map((skuId) => ({ skuId, nums: 1 })),
  },
])

/** Returns the share code, which is short so that it fits into a mini-program code. */
export function shareGoods(world: World, uid: number, goods: Goods[]): string {
  if (!goods.length) throw new Refusal('请选择要分享的商品')
  const code = randomUUID().slice(0, 8)
  shares(world).push({ code, uid, goods })
  return code
}

export const findShare = (world: World, code?: string) =>
  shares(world).find((share) => share.code === code)

export function requireShare(world: World, code: string): GoodsShare {
  const share = findShare(world, code)
  if (!share) throw new Refusal('分享已失效，请好友重新分享')
  return share
}
