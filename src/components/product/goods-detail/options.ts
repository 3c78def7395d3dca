import { $getSceneParams } from '@/framework/utils/common'
import type { ProductId } from '@/service/product'

type Flag = boolean | number | string
type Id = number | string

/** The page's query, or the options of a host that shows the product half-screen. */
export interface DetailOptions {
  productId?: ProductId
  skuId?: Id
  /** Scopes the page to the variant with this value of the main attribute. */
  attrId?: Id
  /** The community post that the user came from. */
  materialId?: Id
  /** The user picks a SKU for the opener instead of buying. */
  isChooseSku?: Flag
  isChecked?: Flag
  /** 1 turns purchasing off. */
  noBuy?: Flag
  /** The live room that shows the product. */
  room_id?: Id
  isHalf?: boolean
  /** The parameters of a scanned mini-program code, under short keys. */
  scene?: string
}

const isSet = (flag: Flag = false) => !['', '0', 'false'].includes(String(flag))

export type DetailParams = ReturnType<typeof readOptions>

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
