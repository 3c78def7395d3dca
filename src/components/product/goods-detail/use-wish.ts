/*
 * Toggles a wish behind a login, with `isBusy` held from the tap until the request ends. Taps in
 * between are ignored, as they would act on a `hasWish` that is about to change.
 */
import { reactive } from 'vue'
import { $toast } from '@/framework/utils/common'
import { getWishCancel, getWishController } from '@/service/product'
import type { ProductDetail, ProductId } from '@/service/product'
import { login } from '@/service/user'

/** Adds the product to the user's wishes or removes it, and updates its `hasWish` in place. */
export function useWish(productId: () => ProductId, product: () => ProductDetail) {
  const wish = reactive({ showsSuccess: false, toggle })
  let isBusy = false

  async function toggle() {
    if (isBusy) return
    isBusy = true
    try {
      await login()
      await (product().hasWish ? remove() : add())
    } finally {
      isBusy = false
    }
  }

  async function add() {
    // Takes the back end's answer as the new state; a rejection leaves both flags untouched.
    product().hasWish = await getWishController(productId())
    wish.showsSuccess = true
  }

  async function remove() {
    await getWishCancel(productId())
    product().hasWish = false
    void $toast('取消许愿')
  }

  return wish
}
