import type { ProductDetail, ProductId } from '@/service/product'
import { lazyDetails, publicDetails, userDetails } from './details'
import { publicOffers, userOffers } from './offers'

/** Requests by the field that they fill. One that resolves with `undefined` keeps the old value. */
export type SecondaryRequests = Record<
  string,
  (productId: ProductId, product: ProductDetail) => Promise<unknown>
>

export const publicRequests = { ...publicDetails, ...publicOffers }
export const userRequests = { ...userOffers, ...userDetails }
export const lazyRequests = lazyDetails

type AllRequests = typeof publicRequests & typeof userRequests & typeof lazyRequests

/** A field is `undefined` while its request is pending, and `null` when the first one has failed. */
export type SecondaryData = {
  [Field in keyof AllRequests]?: Awaited<ReturnType<AllRequests[Field]>> | null
}
