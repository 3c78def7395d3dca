/*
 * Lists sample products, one for each kind worth trying, with links that open them in the app.
 * Each sample is looked up in the world's catalogue when the section is drawn, so its title and
 * sale state are current.
 */
import type { Product } from '../catalogue/products.ts'
import { products, saleStatus } from '../catalogue/products.ts'
import { html } from '../html.ts'
import { now } from '../world.ts'
import type { Section } from './section.ts'

/** One product of each kind, by its id. */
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
  主题页: 1029,
  只用积分: 1505,
  限时积分: 1502,
  积分加现金: 1503,
  限时积分加现金: 1504,
  会员专享: 1004,
  '受邀可购（林木可以）': 1030,
  对用户隐藏: 1132,
  仅限门店: 1133,
  不可分享: 1333,
  '同一规格2件起购，2倍起卖': 1126,
  任意规格3件起购: 1131,
  单次限购1件: 1016,
  '总限购5件（小满已买4件）': 1323,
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

/**
 * Themed products open in the list of variants, the others on the detail page; the two pages name
 * the id differently in their queries.
 */
const addressOf = ({ id, terms }: Product) =>
  terms.includes('themed')
    ? `/pages/product/sku-list?id=${id}`
    : `/pages/product/detail?productId=${id}`

export const productSection: Section = {
  title: '商品',

  // The ids in the table above must exist in the catalogue, as the lookup has no fallback. The
  // sale state depends on the world's own time.
  show(world) {
    const byId = new Map(products(world).map((product) => [product.id, product]))
    return html`<ul>
      ${Object.entries(kinds).map(([kind, id]) => {
        const product = byId.get(id)!
        const state = { 10: '已下架', 20: '未开售', 30: '在售' }[saleStatus(product, now(world))]
        return html`<li>
          <a href="/#${addressOf(product)}" target="_blank">${kind}</a>
          <small>${product.title} · ${state}</small>
        </li>`
      })}
    </ul>`
  },
}
