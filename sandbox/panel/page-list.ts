/*
 * Draws the list of the app's pages, a card for each page with a link for each state worth seeing.
 * The features supply the pages, and the shared layout groups the cards.
 */
import { accounts } from '../features/account/accounts.ts'
import { html } from '../html.ts'
import type { World } from '../world.ts'
import type { Page, PageLink } from './feature.ts'
import { features } from './features.ts'
import { showLayout } from './layout.ts'

/**
 * The login goes before the hash and the page's query after it: route "/a" with query "id=1", as
 * 6022 and inMessenger gives "/?as=6022&mini=1#/a?id=1". A guest gives an empty "as=".
 */
function addressOf(route: string, { query, as, inMessenger }: PageLink): string {
  const user = as && `as=${as === 'guest' ? '' : as}`
  const search = [user, inMessenger && 'mini=1'].filter(Boolean).join('&')
  return `/${search && `?${search}`}#${route}${query ? `?${query}` : ''}`
}

const userNameOf = (world: World, { as }: PageLink) =>
  as === 'guest' ? '未登录' : accounts(world).find(({ uid }) => uid === as)?.userName

const showPage = (world: World, { title, route, links }: Page) => html`
  <section class="page ${links.length > 12 ? 'is-wide' : ''}">
    <h3>${title}</h3>
    <code>${route}</code>
    <ul>
      ${links.map(
        (link) =>
          html`<li>
            <a href="${addressOf(route, link)}" target="_blank">${link.label}</a>
            <span>${userNameOf(world, link)}</span>
            <small>${link.note}</small>
          </li>`,
      )}
    </ul>
  </section>
`

/**
 * A feature without pages yields no cards, and the layout then leaves its group out.
 */
export const showPageList = (world: World) =>
  showLayout(
    '所有页面',
    features.map(({ name, title, pages }) => ({
      name,
      title,
      cards: pages?.(world).map((page) => showPage(world, page)) ?? [],
    })),
  )
