/*
 * Lists the products a writer can mention in a post, narrowed by title and by source. The search
 * result is filtered first and paged afterwards, so the cursor runs over matching products only.
 */
import type { UserConnectShop } from '@/service/circle'
import { MENTION_SOURCE } from '@/service/circle/codes'
import { SALE_STATUS } from '@/service/product/codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cursorPage } from '../../gateway/paging.ts'
import { saleStatus, searchGoods } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { offerOf } from '../catalogue/rows.ts'
import { paidOrdersOf } from '../orders/bought.ts'

export const endpoints: Endpoints = {
  'GET /pym-order-after-sales/api/auth/order/user/product_list'({
    world,
    account,
    now,
    fields: { type, title = '', pk },
  }: Call): Answer<typeof UserConnectShop> {
    const bought = paidOrdersOf(world, account.uid).flatMap(({ lines }) => lines)
    // Looked up by the requested `type`. A missing or unknown type finds no test and falls back to
    // `Boolean`, which keeps each product found.
    const tests: Record<number, (product: Product) => boolean> = {
      [MENTION_SOURCE.BOUGHT]: ({ id }) => bought.some(({ goodsId }) => goodsId === id),
      [MENTION_SOURCE.ON_SALE]: (product) => saleStatus(product, now) === SALE_STATUS.ON_SALE,
    }
    const page = cursorPage(searchGoods(world, title).filter(tests[Number(type)] ?? Boolean), pk)
    const list = page.list.map((product) => {
      const { thumb, title, price } = offerOf(product, now)
      return { productId: product.id, productImg: thumb, productTitle: title, productAmt: price }
    })
    // Keeps the paging fields and replaces only the list with the described rows.
    return { ...page, list }
  },
}
