/*
 * Runs the share button for a product page: it checks the product's switch, logs the tap, asks for
 * login and opens the sheet that the caller supplies. Logging and reporting are also exposed on
 * their own.
 */
import { reactive } from 'vue'
import { store } from '@/framework/store'
import { $toast } from '@/framework/utils/common'
import { collectionShade } from '@/service/product'
import type { ProductDetail, ProductId } from '@/service/product'
import { login } from '@/service/user'
import { debugLog } from '@/utils/debug-log'
import { logger } from '@/utils/logger'

interface Inputs {
  productId: () => ProductId
  product: () => ProductDetail
  openSheet: (product: ProductDetail) => unknown
}

export function useProductShare({ productId, product, openSheet }: Inputs) {
  async function open() {
    const { shareSwitch, shareCloseTip } = product()
    if (!shareSwitch) return void $toast(shareCloseTip || '当前商品不支持分享哦～')
    log('btn')
    await login()
    // Reads the product anew, so one replaced during the login is shared in its current form.
    await openSheet(product())
  }

  function log(from: 'btn' | 'menu') {
    const grade = store.user.myUserInfo?.grade
    logger.logEvent({ event: 'qov-product-share', productId: productId(), from, grade })
  }

  function report() {
    collectionShade({ type: 1, productId: productId() }).catch(debugLog)
  }

  return reactive({ open, log, report })
}
