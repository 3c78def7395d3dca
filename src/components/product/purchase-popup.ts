import { h, render } from 'vue'
import { pageOf } from '@/kit/pages/own-page'
import type { PageChild } from '@/kit/pages/own-page'
import { topPage } from '@/kit/pages/stack'
import type { CartAddition } from '@/service/cart'
import type { ProductDetail } from '@/service/product'

let dispose = () => {}

/**
 * Lets the user choose what goes into the cart. One popup serves all cards, and comes only when it
 * is needed; not any more, when the user has left the page of the card.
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
  const place = document.createElement('div')
  dispose = () => {
    render(null, place)
    place.remove()
  }

  const popup = h(BuyPopup, { shopType: product.shopType, onAddPro, onClose: dispose })
  popup.appContext = page.view.$.appContext
  page.popupLayer.append(place)
  render(popup, place)
  await (popup.component!.proxy as InstanceType<typeof BuyPopup>).show({ type: 'cart', product })
}
