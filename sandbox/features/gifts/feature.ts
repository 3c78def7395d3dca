/*
 * Adds a panel section that lists the paid, running packages and lets a friend receive a share at
 * the press of a button. The list and the button's handler both ask nextFriend who comes next, and
 * the form carries just the package number. The handler then picks a share and receives it through
 * the package book, so real orders are placed.
 */
import { DRAW_STATE, PACKAGE_STATE } from '@/service/gift-codes'
import { html } from '../../html.ts'
import type { Feature, Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import type { World } from '../../world.ts'
import { friends, personOf } from '../account/neighbours.ts'
import { nextShare, packages, receiveShare, requirePackage } from './package-book.ts'
import { packageState, receivedShares } from './package.ts'
import type { GiftPackage } from './package.ts'
import { sampleReceiver } from './package-samples.ts'
import { giftPages } from './pages.ts'
import { drawState } from './receiver.ts'

/**
 * Takes the first friend, in list order, for whom the package is still open. When there is none
 * the result is undefined and the package shows no button.
 */
const nextFriend = (sent: GiftPackage) =>
  friends.find(({ uid }) => drawState(sent, uid) === DRAW_STATE.OPEN)

function showPackage(world: World, sent: GiftPackage) {
  const { giveGiftsNo, uid, shares } = sent
  const friend = nextFriend(sent)
  return html`<li>
    <b>${giveGiftsNo}</b>
    ${personOf(world, uid).userName}送出，已领 ${receivedShares(sent).length}/${shares.length} 份
    <form action="/sandbox/receive-share">
      <input type="hidden" name="giveGiftsNo" value="${giveGiftsNo}" />
      ${friend ? html`<button>让${friend.userName}领一份</button>` : ''}
    </form>
  </li>`
}

const packageSection: Section = {
  title: '送出的礼包',

  show: (world) =>
    showList(
      packages(world)
        .filter((sent) => sent.payTime && packageState(sent) === PACKAGE_STATE.RUNNING)
        .map((sent) => showPackage(world, sent)),
      '付款后，礼包会出现在这里。',
    ),

  calls: {
    'receive-share'(world, { giveGiftsNo }) {
      const sent = requirePackage(world, giveGiftsNo)
      // The friend is worked out afresh here. A page loaded earlier may name one friend while the
      // share goes to whoever is next by now, or to nobody.
      const friend = nextFriend(sent)
      if (friend) receiveShare(world, sent, nextShare(sent), sampleReceiver(world, friend.uid))
    },
  },
}

export const feature: Feature = {
  title: '送礼',
  sections: { 'gift-packages': packageSection },
  pages: giftPages,
}
