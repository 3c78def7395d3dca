/*
 * Shows controls for the lotteries that are giving chances, to fix the next outcome or hand out
 * chances. Each form names a handler from calls in its action, carries the lottery in a hidden
 * field and sends the choice through the pressed button. The handlers write to the tables that
 * makeDraw and chancesLeft read, so the next draw or balance reflects them.
 */
import { JOIN_TYPE } from '@/service/lottery/codes'
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { bookChances, chancesLeft } from './book.ts'
import { MISS, nextAwardIds } from './draws.ts'
import { earn } from './earning.ts'
import { findLottery, lotteries } from './lotteries.ts'
import { givesChances, ruleOf } from './lottery.ts'
import type { Lottery } from './lottery.ts'

function showLottery(world: World, lottery: Lottery) {
  const { id: lotteryId, title, awards } = lottery
  // MISS joins the awards so that a miss can be fixed as well. With nothing fixed, next is
  // undefined and 随机 is shown.
  const outcomes = [...awards, { id: MISS, title: '不中奖' }]
  const next = outcomes.find(({ id }) => id === nextAwardIds(world)[lotteryId])
  const field = html`<input type="hidden" name="lotteryId" value="${lotteryId}" />`
  // One button per account, labelled with its current balance; the pressed one supplies the uid.
  const forUsers = (action: string, verb: string) =>
    html`<form action="${action}">
      ${field}
      ${accounts(world).map(
        ({ uid, userName }) =>
          html`<button name="uid" value="${uid}">
            ${userName}（${chancesLeft(world, { uid, lotteryId })}）${verb}
          </button>`,
      )}
    </form>`
  return html`<li>
    <b>${title}</b>
    <small>下一次：${next?.title ?? '随机'}</small>
    <form action="/sandbox/fix-next-draw">
      ${field}
      ${outcomes.map((one) => html`<button name="awardId" value="${one.id}">${one.title}</button>`)}
    </form>
    ${forUsers('/sandbox/give-chance', '加一次')}
    ${ruleOf(lottery, JOIN_TYPE.GUESS) && forUsers('/sandbox/guess-right', '猜中')}
  </li>`
}

/**
 * Form fields arrive as strings, while the tables compare ids as numbers with ===.
 */
const readPlayer = (fields: Record<string, string>) => ({
  uid: Number(fields.uid),
  lotteryId: Number(fields.lotteryId),
})

export const lotterySection: Section = {
  title: '九宫格抽奖',

  show: (world) => html`
    <ul>
      ${lotteries(world)
        .filter((lottery) => givesChances(lottery, now(world)))
        .map((lottery) => showLottery(world, lottery))}
    </ul>
    <p class="hint">没有待收货的订单时，抽到免单算作不中奖。</p>
  `,

  calls: {
    'fix-next-draw'(world, { lotteryId, awardId }) {
      // Replaces an earlier choice that has not been drawn yet; pickAward removes it at the next
      // draw.
      nextAwardIds(world)[Number(lotteryId)] = Number(awardId)
    },

    'give-chance': (world, fields) => bookChances(world, readPlayer(fields), '商城赠送'),

    'guess-right'(world, fields) {
      const player = readPlayer(fields)
      // Both assertions rely on the form being offered only for a lottery with a GUESS rule.
      // Unlike give-chance, this obeys the rule's limit, so with a limit of 1 a second right guess
      // adds nothing.
      earn(world, player, ruleOf(findLottery(world, player.lotteryId)!, JOIN_TYPE.GUESS)!)
    },
  },
}
