import type { ProductDetail, ProductId } from '@/service/product'
import { detailsBelow, detailsForAll, detailsForUsers } from './details'
import { offersForAll, offersForUsers } from './offers'

/** Each answers one thing that stands beside the product; nothing means that all stays as it was. */
export type SideQueries = Record<
  string,
  (productId: ProductId, product: ProductDetail) => Promise<unknown>
>

export const forAll = { ...detailsForAll, ...offersForAll }
export const forUsers = { ...offersForUsers, ...detailsForUsers }
export const below = detailsBelow

type Queries = typeof forAll & typeof forUsers & typeof below

/** What isn't there yet has not been answered; what has failed at first is null. */
export type SideAnswers = {
  [Field in keyof Queries]?: Awaited<ReturnType<Queries[Field]>> | null
}
