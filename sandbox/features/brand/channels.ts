/*
 * Serves what a post to a video channel needs: the pictures of a product and the link of the mall
 * article. The pictures come from the same product detail that the product feature builds, and the
 * article link is a fixed text.
 */
import type { getProductInfo, getPublishLink } from '@/service/wx-channels'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { findProduct } from '../catalogue/products.ts'
import { productDetail } from '../product/detail.ts'

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/auth/video/channel/publish/page'({
    fields,
    world,
    now,
  }: Call): Answer<typeof getProductInfo> {
    const product = findProduct(world, Number(fields.goodsId))
    if (!product) throw new Refusal('商品不存在')
    // The images are one comma-separated text, and its first entry becomes the main picture. A
    // product without images gives two empty strings.
    const gallery = productDetail(product, now).images ?? ''
    return { materialUrl: gallery.split(',')[0], multMaterialUrl: gallery }
  },

  'GET /pym-marketing/api/home/article_link': (): Answer<typeof getPublishLink> =>
    'https://articles.example/s/qov-mall?from=channels',
}
