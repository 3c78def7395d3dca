/*
 * Controls when a purchase popup opens, while the caller keeps the purchase itself. `open`
 * prepares the purchase, hands it over through `onLoaded` and only then sets `isOpen`, so the
 * popup has its content from the start. Points and gift coupons load beside this and fill in their
 * fields whenever they arrive.
 */
import { reactive } from 'vue'
import { usePage } from '@/kit/pages/own-page'
import { topPage } from '@/kit/pages/stack'
import { getCouponGiftList } from '@/service/product'
import type { ProductId } from '@/service/product'
import { getUserpoints } from '@/service/user/user'
import { readAmount } from '@/utils/amount'
import { debugLog } from '@/utils/debug-log'
import { newestRun } from '@/utils/newest-run'
import type { BuyPopupOptions } from './options'
import { goodsIdOf, preparePurchase } from './prepare-purchase'
import type { Purchase } from './prepare-purchase'

/** Loads what the purchase popup needs, passes it to `onLoaded` and opens the popup. */
export function usePurchaseSheet(
  isPointsGoods: () => boolean,
  onLoaded: (purchase: Purchase, quantity?: number) => void,
) {
  const ownPage = usePage()

  const sheet = reactive({
    isOpen: false,
    options: {} as BuyPopupOptions,
    hasGiftCoupon: false,
    userPoints: 0,
    open,
  })

  async function open(options: BuyPopupOptions) {
    const isNewest = newestRun(sheet, 'open')
    const page = ownPage ?? topPage()
    // Not awaited: a slow or failed points request doesn't hold up the opening.
    void loadPoints()
    // After a failure `purchase` is undefined, the same as when there are no SKUs, so the check
    // below covers both and `open` doesn't reject.
    const purchase = await preparePurchase(options).catch((failure) => {
      debugLog('buy-popup: nothing to offer', failure) // the request has shown its message
    })
    if (!purchase || !isNewest() || page !== topPage()) return
    onLoaded(purchase, options.nums)
    sheet.options = options
    sheet.isOpen = true
    void loadGiftCoupons(goodsIdOf(purchase.product))
  }

  async function loadPoints() {
    if (!isPointsGoods()) return
    const isNewest = newestRun(sheet, 'points')
    // A failure leaves the former balance in place, and an older answer can't overwrite a newer
    // one.
    const points = await getUserpoints({}).catch(() => undefined)
    if (points && isNewest()) sheet.userPoints = readAmount(points.bonusPoints) ?? 0
  }

  async function loadGiftCoupons(goodsId: ProductId) {
    const isNewest = newestRun(sheet, 'giftCoupons')
    // The flag may still belong to the product shown before.
    sheet.hasGiftCoupon = false
    const coupons = await getCouponGiftList(goodsId).catch(() => null)
    if (isNewest()) sheet.hasGiftCoupon = Boolean(coupons?.length)
  }

  return sheet
}
