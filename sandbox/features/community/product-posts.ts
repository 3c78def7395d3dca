/*
 * Answers two requests, one from the product service and one from the circle service, with the
 * same list: the public posts that mention a product, described for the current user.
 */
import type { getInfo } from '@/service/circle'
import type { queryDetailMaterial } from '@/service/product'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { publicPosts } from './book.ts'
import { describePost } from './views.ts'

function postsAbout(call: ProductCall) {
  const { id } = requireProduct(call)
  // The list isn't paged, and it is empty when no public post mentions the product.
  return publicPosts(call.world)
    .filter(({ productIds }) => productIds.includes(id))
    .map((post) => describePost(call.world, post, call.account.uid))
}

export const endpoints: Endpoints = {
  'GET /pym-moments/api/auth/columns/detail_material': (
    call: ProductCall,
  ): Answer<typeof queryDetailMaterial> => postsAbout(call),

  'POST /pym-moments/api/auth/columns/material/info': (call: ProductCall): Answer<typeof getInfo> =>
    postsAbout(call),
}
