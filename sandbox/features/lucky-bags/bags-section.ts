/*
 * Gives the panel a list of the lucky bags that are waiting for their draw, each with buttons to
 * draw it at once. The button handler draws nothing itself: it moves the draw time to now, and the
 * clock listener in `numbers.ts` then picks the winners. The bag also leaves the list, because its
 * draw time is no longer ahead.
 */
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { showTime } from '../../panel/time.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { bags, requireBag } from './bags.ts'
import type { Bag } from './bags.ts'
import { numbersOf } from './numbers.ts'

function showBag(world: World, bag: Bag) {
  // Favouring a user only affects numbers that the user already holds, so accounts without one get
  // no button.
  const players = accounts(world).filter(({ uid }) => numbersOf(world, bag, uid).length)
  return html`<li>
    <b>${bag.title}</b>
    <small>${showTime(bag.lotteryTime)} 开奖</small>
    <form action="/sandbox/draw-lucky-bag">
      <input type="hidden" name="id" value="${bag.id}" />
      <button>现在开奖</button>
      ${players.map(
        ({ uid, userName }) => html`<button name="uid" value="${uid}">让${userName}中奖</button>`,
      )}
    </form>
  </li>`
}

export const bagsSection: Section = {
  title: '福袋',

  show: (world) =>
    showList(
      bags(world)
        .filter((bag) => !bag.isCancelled && bag.startTime < now(world))
        .filter((bag) => now(world) < bag.lotteryTime)
        .map((bag) => showBag(world, bag)),
      '没有等待开奖的福袋。',
    ),

  calls: {
    'draw-lucky-bag'(world, { id, uid }) {
      const bag = requireBag(world, id)
      bag.lotteryTime = now(world)
      // Keeps the end from lying after the draw. An end that has already passed stays as it is.
      bag.endTime = Math.min(bag.endTime, bag.lotteryTime)
      // The plain button sends no `uid`, and then an earlier favourite remains in place.
      if (uid) bag.favouredUid = Number(uid)
    },
  },
}
