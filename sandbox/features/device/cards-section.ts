/*
 * Shows what the app has shared to the messenger. Cards appear with links that open their target
 * as the current user, as any known account or logged out; pictures appear with their time only.
 * For the links, a card's mini-program path or web address is first turned into an app route.
 */
import type { ShareCard } from '@/kit/host'
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { showTime } from '../../panel/time.ts'
import { appAddress } from '../../web/app-address.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { sentCards } from './messenger.ts'
import type { SentCard } from './messenger.ts'

const pictureOnly = 2
const webView = '/pages/richText/webview'

/** The app route that a shared mini-program card or web link opens. */
function addressOf({ miniProgram, href = '' }: ShareCard): string {
  // Gives exactly one leading slash, whether or not the path has one: `pages/a` and `/pages/a`
  // both become `/pages/a`.
  if (miniProgram) return `/${miniProgram.path.replace(/^\//, '')}`
  // An address without an app route opens in the web view. It is encoded so that its own `?` and
  // `&` don't mix with the route's query.
  return appAddress(href) ?? `${webView}?url=${encodeURIComponent(href)}`
}

const showPicture = ({ imageUrl, sentAt }: SentCard) => html`
  <li>
    <img class="picture" src="${imageUrl}" alt="" />
    <small>${showTime(sentAt)}</small>
  </li>
`

const showCard = (world: World, card: SentCard) => html`
  <li class="account">
    <img class="square" src="${card.imageUrl}" alt="" />
    <div>
      <b>${card.title}</b>
      <small>${card.summary}</small>
      <small>${showTime(card.sentAt)}</small>
      ${showLinks(world, addressOf(card))}
    </div>
  </li>
`

/**
 * The entry with an empty uid, added after the accounts, yields `?as=` for a visitor who isn't
 * logged in.
 */
const showLinks = (world: World, address: string) => html`
  <a href="/#${address}" target="_blank">打开</a>，或换成
  ${[...accounts(world), { uid: '', userName: '未登录' }].map(
    ({ uid, userName }) => html` <a href="/?as=${uid}#${address}" target="_blank">${userName}</a> `,
  )}
`

/** The cards and posters shared to the messenger. */
export const cardSection: Section = {
  title: '微信',

  show: (world) =>
    showList(
      sentCards(world).map((card) =>
        card.type === pictureOnly ? showPicture(card) : showCard(world, card),
      ),
      '从应用分享到微信的卡片和海报会出现在这里。',
    ),
}
