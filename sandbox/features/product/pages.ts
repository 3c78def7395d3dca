/*
 * Lists links in the panel that open the product page once for each kind of sample, and the theme
 * page for one product. Each link's note is built from the world when `productPages` is called, so
 * it shows the sale status at that moment. Products in `accountFor` also name the account to open
 * them with; for others `as` is undefined.
 */
import { SALE_STATUS } from '@/service/product/codes'
import type { Page } from '../../panel/feature.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { findProduct, saleStatus } from '../catalogue/products.ts'

/** The id of one sample product of each kind. */
const kinds: Record<string, number> = {
  两种规格: 1001,
  单一规格: 1024,
  '限时直降，几分钟内开抢和结束': 1130,
  明天开售: 1007,
  已下架: 1112,
  已售罄: 1336,
  视频: 1101,
  周年庆: 1028,
  黑钻: 1123,
  跨境: 1121,
  健康: 1419,
  只用积分: 1505,
  限时积分: 1502,
  积分加现金: 1503,
  限时积分加现金: 1504,
  会员专享: 1004,
  受邀可购: 1030,
  对用户隐藏: 1132,
  仅限门店: 1133,
  不可分享: 1333,
  '同一规格2件起购，2倍起卖': 1126,
  任意规格3件起购: 1131,
  单次限购1件: 1016,
  '总限购5件，已买4件': 1323,
  超值换购: 1014,
  下单换购: 1304,
  区域团: 1404,
  团购接龙: 1410,
  好物接龙: 1401,
  下单抽奖: 1326,
  拼图活动: 1331,
  消费榜: 1125,
  双倍积分: 1334,
}

/** The account that shows a product's special case, by product id. */
const accountFor: Record<number, number> = { 1030: 6022, 1323: 6021 }

/**
 * Passed as `id`, whereas the detail links use `productId`.
 */
const themedProduct = 1029

const statusNames = {
  [SALE_STATUS.OFF_SALE]: '已下架',
  [SALE_STATUS.UPCOMING]: '未开售',
  [SALE_STATUS.ON_SALE]: '在售',
}

/**
 * Gives text such as "title · 在售". The id must exist in the catalogue, so removing a product means
 * updating `kinds` too.
 */
function describe(world: World, id: number): string {
  const product = findProduct(world, id)!
  return `${product.title} · ${statusNames[saleStatus(product, now(world))]}`
}

export const productPages = (world: World): Page[] => [
  {
    title: '商品详情',
    route: '/pages/product/detail',
    links: Object.entries(kinds).map(([label, id]) => ({
      label,
      query: `productId=${id}`,
      as: accountFor[id],
      note: describe(world, id),
    })),
  },
  {
    title: '主题页',
    route: '/pages/product/sku-list',
    links: [
      { label: '同系列商品', query: `id=${themedProduct}`, note: describe(world, themedProduct) },
    ],
  },
]
