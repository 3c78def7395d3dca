import type { ProductDetail } from '@/service/product'

/** Lets the user choose what goes into the cart; resolves with it, or with nothing. */
type OpenPurchase = (product: ProductDetail) => Promise<unknown>

/** A card offers its cart button as soon as there is a popup to open. */
export const openPurchase: OpenPurchase | undefined = undefined
