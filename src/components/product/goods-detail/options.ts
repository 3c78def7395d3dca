import { $getSceneParams } from '@/framework/utils/common'
import type { ProductId } from '@/service/product'

type Flag = boolean | number | string
type Id = number | string

/** What opens a product: the query of its page, or the record of a host that shows it half-screen. */
export interface DetailOptions {
  productId?: ProductId
  skuId?: Id
  /** The value of the main attribute that the product is narrowed to. */
  attrId?: Id
  /** The community post that has led here. */
  materialId?: Id
  /** The user picks a SKU for whoever has opened the product. */
  isChooseSku?: Flag
  isChecked?: Flag
  /** 1: there is nothing to buy here. */
  noBuy?: Flag
  /** The live room that shows the product. */
  room_id?: Id
  isHalf?: boolean
  /** From the code of a mini program, which has short names for the same things. */
  scene?: string
}

const isSet = (flag: Flag = false) => !['', '0', 'false'].includes(String(flag))

export function readOptions(options: DetailOptions) {
  const scene = $getSceneParams({ scene: options.scene ?? '' })
  const { isHalf = false, materialId, room_id: roomId = '' } = options
  return {
    productId: options.productId || scene.pid || '',
    skuId: Number(options.skuId || scene.skuId) || 0,
    selectedAttrId: Number(options.attrId || scene.aid) || 0,
    materialId: materialId ? Number(materialId) : undefined,
    isChooseSku: isSet(options.isChooseSku),
    isChecked: isSet(options.isChecked),
    noBuy: Number(options.noBuy) === 1,
    isHalf,
    roomId: String(roomId),
    liveSource: roomId && isHalf ? 'qovlive' : '',
  }
}
