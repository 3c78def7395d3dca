import { nextTick, reactive } from 'vue'
import type { BuyPopupOptions } from '@/components/popup/buy-popup/options'
import { LIVE_OPEN_GOODS_CART } from '@/constants/log-event'
import { $toast } from '@/framework/utils/common'
import { checkCanBuy, groupEnd, preCheck, SALE_STATUS } from '@/service/product'
import type { GroupBuy, ProductDetail } from '@/service/product'
import { login } from '@/service/user'
import { logger } from '@/utils/logger'
import type { DetailParams } from './options'
import type { ProductLoader } from './use-product-loader'

interface Inputs {
  params: Readonly<DetailParams>
  loader: Readonly<Pick<ProductLoader, 'product' | 'skuInfo' | 'skuChips'>>
  claimCoupons: () => unknown
  showPopup: (options: BuyPopupOptions) => unknown
  /** In the half-screen form the host runs the purchase. */
  buyInHost: (options: BuyPopupOptions) => void
}

const giftErrors: Record<number, string> = {
  [SALE_STATUS.OFF_SALE]: '商品已下架，无法送礼',
  [SALE_STATUS.UPCOMING]: '商品未上架，无法送礼',
}

const isRestricted = (product: ProductDetail) =>
  Boolean(
    product.userLimitGrade ||
    product.userLimitNoOrder ||
    product.userLimitOrder ||
    product.userLimitRegister ||
    product.userLimitBuy,
  )

/** The checks between a tap on buy, cart or gift and the purchase popup. */
export function usePurchase({ params, loader, claimCoupons, showPopup, buyInHost }: Inputs) {
  const purchase = reactive({
    /** Of the product in the popup, which may be another one than the page's. */
    shopType: undefined as number | undefined,
    goBuy: exclusive(goBuy),
    goCart: exclusive(goCart),
    toAddGifts: exclusive(toAddGifts),
    joinGroup: exclusive(joinGroup),
    addOtherProduct: exclusive(addOtherProduct),
  })
  let isBusy = false

  /** Many controls start a purchase; a tap on any of them is ignored while one is under way. */
  function exclusive<Args extends unknown[]>(action: (...args: Args) => Promise<void>) {
    return async (...args: Args) => {
      if (isBusy) return
      isBusy = true
      try {
        await action(...args)
      } finally {
        isBusy = false
      }
    }
  }

  async function goBuy() {
    await login()
    await preCheck(params.productId)
    await checkRestrictions()
    void claimCoupons()
    const options = optionsFor('buy')
    if (params.isChooseSku) await open({ ...options, type: 'changeSku' })
    else if (params.isHalf) buyInHost(options)
    else await open(options)
  }

  async function goCart() {
    await login()
    await checkRestrictions()
    void claimCoupons()
    if (params.isHalf) {
      const productId = loader.product!.goodsId
      logger.logEvent({ event: LIVE_OPEN_GOODS_CART, liveId: params.roomId, productId })
    }
    await open(optionsFor('cart'))
  }

  async function toAddGifts() {
    const error = giftErrors[loader.product!.status!]
    if (error) return void $toast(error)
    await login()
    await checkRestrictions()
    void claimCoupons()
    await open(optionsFor('gift'))
  }

  function joinGroup(group: GroupBuy) {
    return open({
      type: params.noBuy ? '' : 'buy',
      product: loader.product,
      groupId: group.id,
      subGroupIndex: group.subGroupIndex,
      endTime: groupEnd(group),
    })
  }

  function addOtherProduct(goods: Pick<BuyPopupOptions, 'product' | 'productId'>) {
    return open({ type: 'cart', ...goods })
  }

  /** Rejects when the back end does not let this user buy the product. */
  async function checkRestrictions() {
    if (isRestricted(loader.product!)) await checkCanBuy(params.productId)
  }

  function optionsFor(type: 'buy' | 'cart' | 'gift'): BuyPopupOptions {
    return {
      type: params.noBuy ? '' : type,
      product: loader.product,
      skuInfo: loader.skuInfo,
      materialId: params.materialId,
      properties: loader.skuChips.find(({ skuId }) => skuId === params.skuId)?.properties,
    }
  }

  async function open(options: BuyPopupOptions) {
    purchase.shopType = options.product?.shopType
    await nextTick() // the popup reads the shop type from its prop
    await showPopup(options)
  }

  return purchase
}
