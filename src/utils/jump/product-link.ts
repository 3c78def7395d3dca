/*
 * Chooses the page for a product from its kind and returns it as a link, which `jump` then follows
 * like one from the back end.
 */
import { $formatQuery } from '@/framework/utils/common'
import type { ProductId, ProductPageKind } from '@/service/product'
import { GOODS_SHOW_TYPE, PRODUCT_PAGE } from '@/service/product/codes'
import { currentConfig } from '../common'
import type { LinkTarget } from './link'

/** The link to the right page for a product. */
export function productLink(productId: ProductId, product: ProductPageKind): LinkTarget {
  // `Number` lets text such as '1' match the numeric codes; a missing kind becomes NaN and falls
  // to the default.
  switch (Number(product.isSpecialClothing)) {
    case PRODUCT_PAGE.SKU_LIST: {
      const isInVideoFeed = Number(product.goodsShowType) === GOODS_SHOW_TYPE.VIDEO_FEED
      const page = isInVideoFeed ? '/sp-marketing/goods/video' : '/pages/product/sku-list'
      return appPage(page, { id: productId })
    }
    case PRODUCT_PAGE.WEB_SKU_LIST: {
      const url = `${currentConfig().zhuantiUrl}/sku-list/main/?id=${productId}`
      return { key: 'loginH5', value: { url } }
    }
    default:
      return appPage('/pages/product/detail', { productId })
  }
}

/**
 * The `route` target decodes once, so encoding here keeps escapes inside the query intact.
 */
export const appPage = (page: string, query: object): LinkTarget => ({
  key: 'route',
  value: { route: encodeURIComponent(page + $formatQuery(query)) },
})
