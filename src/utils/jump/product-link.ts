import { $formatQuery } from '@/framework/utils/common'
import type { ProductId, ProductPageKind } from '@/service/product'
import { currentConfig } from '../common'
import type { LinkTarget } from './link'

/** Leads to the page that fits the product. */
export function productLink(productId: ProductId, product: ProductPageKind): LinkTarget {
  switch (Number(product.isSpecialClothing)) {
    case 1: {
      const isInVideoFeed = Number(product.goodsShowType) === 2
      const page = isInVideoFeed ? '/sp-marketing/goods/video' : '/pages/product/sku-list'
      return appPage(page, { id: productId })
    }
    case 2: {
      const url = `${currentConfig().zhuantiUrl}/sku-list/main/?id=${productId}`
      return { key: 'loginH5', value: { url } }
    }
    default:
      return appPage('/pages/product/detail', { productId })
  }
}

export const appPage = (page: string, query: object): LinkTarget => ({
  key: 'route',
  value: { route: encodeURIComponent(page + $formatQuery(query)) },
})
