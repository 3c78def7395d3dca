import { h, render } from 'vue'
import { pageOf } from '@/kit/pages/own-page'
import type { PageChild } from '@/kit/pages/own-page'
import { topPage } from '@/kit/pages/stack'
import type { CartAddition } from '@/service/cart'
import type { ProductDetail } from '@/service/product'

let dispose = () => {}

/**
 * Opens the purchase popup for a cart add from a product card. All cards share one popup, whose
 * code loads on first use. Does nothing if the user has left the page by then.
 */
export async function openPurchase(
  card: PageChild,
  product: ProductDetail,
  onAddPro?: (addition: CartAddition) => void,
) {
  const page = pageOf(card)
  const { default: BuyPopup } = await import('@/components/popup/buy-popup.vue')
  if (!page?.view || page !== topPage()) return
  dispose()
  const container = document.createElement('div')
  dispose = () => {
    render(null, container)
    container.remove()
  }

  const popup = h(BuyPopup, { shopType: product.shopType, onAddPro, onClose: dispose })
  popup.appContext = page.view.$.appContext
  page.popupLayer.append(container)
  render(popup, container)
  await (popup.component!.proxy as InstanceType<typeof BuyPopup>).show({ type: 'cart', product })
}
