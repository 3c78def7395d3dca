/*
 * Serves the sandbox's topic pages. Each entry of the table binds a title, a banner and a keyword
 * to a handler, which searches the goods of the request's world anew on each call.
 */
import { searchGoods } from '../features/catalogue/products.ts'
import { html } from '../html.ts'
import type { Reply } from '../http.ts'
import { picture } from '../pictures.ts'
import { webPage } from './page.ts'
import { productLine } from './product-line.ts'
import type { WebRequest } from './request.ts'

/**
 * An upper limit only: a keyword with 5 matches gives 5 sections, and one without matches leaves
 * the banner alone.
 */
const maxShown = 12

/** A topic page: a banner, and the goods that match the keyword. */
const topic =
  (title: string, banner: string, keyword: string) =>
  ({ world, now }: WebRequest): Reply =>
    webPage(
      title,
      html`<img class="banner" src="${picture(banner)}" alt="${title}" /> ${searchGoods(
          world,
          keyword,
        )
          .slice(0, maxShown)
          .map((product) => html`<section>${productLine(product, now)}</section>`)}`,
    )

/**
 * '/zhuanti-des' and '/zhuanti/member/' pass the same arguments, so a change to one must be
 * repeated to keep them alike.
 */
export const topicPages = {
  '/zhuanti-des': topic('会员礼遇日', 'banner-member.webp', '礼盒装'),
  '/zhuanti/beauty/': topic('把气色放进口袋', 'banner-beauty.webp', '满300减40'),
  '/zhuanti/home/': topic('慢下来的一杯茶', 'banner-home.webp', '居家'),
  '/zhuanti/olympic/': topic('金牌竞猜', 'banner-trip.webp', '配饰'),
  '/zhuanti/member/': topic('会员礼遇日', 'banner-member.webp', '礼盒装'),
  '/zhuanti/puzzle/': topic('集拼图，换好礼', 'scenes/gift-table.webp', '礼盒装'),
  '/zhuanti/trip/': topic('春日轻装出发', 'banner-trip.webp', '两件85折'),
}
