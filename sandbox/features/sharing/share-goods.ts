/*
 * Answers the calls that create a goods share, describe it and put its goods into a cart. A share
 * starts from SKUs the user has bought or from cart lines; both are reduced to SKU and quantity
 * and passed to `shareGoods`, which returns the code. The other calls find the share by that code
 * and judge its goods by their status at the time of the call, so the same share can give
 * different answers later.
 */
import { SALE_STATUS } from '@/service/product/codes'
import type {
  addCart,
  cartShareCode,
  orderShareCode,
  shareDetail,
  SharedGoodsEntry,
} from '@/service/share-cart'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { accounts } from '../account/accounts.ts'
import { addGoods, cartLines } from '../cart/cart-lines.ts'
import { findProductOfSku, saleStatus } from '../catalogue/products.ts'
import { boughtQuantity } from './bought-goods.ts'
import { requireShare, shareGoods } from './goods-shares.ts'
import type { Goods } from './goods-shares.ts'

type ShareCall = Call<{ shareCode: string }>

/**
 * Both lookups are asserted to succeed, so the goods of a share must stay in the catalogue.
 */
function findSku({ world, now }: ShareCall, skuId: number) {
  const product = findProductOfSku(world, skuId)!
  const sku = product.skuList.find((one) => one.skuId === skuId)!
  return { product, sku, status: saleStatus(product, now) }
}

function describeGoods(call: ShareCall, { skuId, nums }: Goods): SharedGoodsEntry {
  const { product, sku, status } = findSku(call, skuId)
  const { id: goodsId, title, startTime, endTime } = product
  const { propertiesName: skuPropertiesName, thumb, price } = sku
  const known = { goodsId, skuId, title, skuPropertiesName, thumb, nums, price }
  return { ...known, status, startTime, endTime }
}

/**
 * The whole shared quantity must be in stock: 3 pieces with a stock of 2 are refused, not cut down
 * to 2.
 */
function canBeAdded(call: ShareCall, { skuId, nums }: Goods): boolean {
  const { sku, status } = findSku(call, skuId)
  return status !== SALE_STATUS.OFF_SALE && sku.stock >= nums
}

function describeResult(added: number, failed: number): string {
  if (!failed) return '加购成功'
  const reason = `${failed}件商品已下架或售罄，加购失败`
  return added ? `${added}件商品加购成功，${reason}` : reason
}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/auth/user/goods/share/detail'(
    call: ShareCall,
  ): Answer<typeof shareDetail> {
    const { uid, goods } = requireShare(call.world, call.fields.shareCode)
    const { userName, userPhoto } = accounts(call.world).find((account) => account.uid === uid)!
    const shareGoodsList = goods.map((one) => describeGoods(call, one))
    // Goods that are merely out of stock are not counted as gone. With 3 goods of which 1 is off
    // sale, `initGoodsNum` is 1 and `saleGoodsNum` is 2.
    const gone = shareGoodsList.filter(({ status }) => status === SALE_STATUS.OFF_SALE).length
    return {
      userName,
      userPhoto,
      shareGoodsNum: goods.length,
      initGoodsNum: gone,
      saleGoodsNum: goods.length - gone,
      shareGoodsList,
    }
  },

  'POST /pym-marketing/api/auth/user/goods/share/add/shopping/cart'(
    call: ShareCall,
  ): Answer<typeof addCart> {
    const { uid, goods } = requireShare(call.world, call.fields.shareCode)
    // `filter` keeps the same objects, which lets `added.includes(one)` below recognise them by
    // identity and give an `addState` of 1 or 0.
    const added = goods.filter((one) => canBeAdded(call, one))
    addGoods(call, added, uid)
    const failGoodsNum = goods.length - added.length
    return {
      failGoodsNum,
      msg: describeResult(added.length, failGoodsNum),
      goodsAddStateList: goods.map((one) => ({
        skuId: one.skuId,
        addState: Number(added.includes(one)),
      })),
    }
  },

  'POST /pym-marketing/api/auth/user/goods/share/order'({
    world,
    account,
    fields,
  }: Call<{ skuIds: number[] }>): Answer<typeof orderShareCode> {
    // An SKU that the user has not bought drops out, because `flatMap` flattens the empty array
    // away. If none is left, `shareGoods` refuses.
    const goods = fields.skuIds.flatMap((skuId) => {
      const nums = boughtQuantity(world, account.uid, skuId)
      return nums ? { skuId, nums } : []
    })
    return shareGoods(world, account.uid, goods)
  },

  'POST /pym-marketing/api/auth/user/goods/share/shopping/cart'(
    call: Call<{ shoppingCartIds: number[] }>,
  ): Answer<typeof cartShareCode> {
    // Ids that match no cart line are ignored, and an empty result is refused by `shareGoods`.
    const lines = cartLines(call).filter(({ id }) => call.fields.shoppingCartIds.includes(id))
    const goods = lines.map(({ skuId, nums }) => ({ skuId, nums }))
    return shareGoods(call.world, call.account.uid, goods)
  },
}
