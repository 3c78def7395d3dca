/*
 * Shows the balances of the accounts in the panel, with buttons to give points and to switch the
 * blocks of the points home page. Both calls change the same world that the endpoints read, so the
 * shop sees the result with its next request.
 */
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { accounts } from '../account/accounts.ts'
import type { Account } from '../account/accounts.ts'
import { addPoints } from './book.ts'
import { homeBlocks } from './home.ts'
import { unannouncedPoints } from './records.ts'

const GIFT = 500

const blockNames = { signIn: '签到', banner: '横幅', points: '积分好物', task: '任务' }

const showBalance = ({ uid, userName, points }: Account) => html`
  <li>
    <b>${userName}</b>
    <small>积分 ${points.bonusPoints} · 结算中 ${points.transitBonusPoints}</small>
    <form action="/sandbox/give-points">
      <button name="uid" value="${uid}">赠送 ${GIFT} 积分</button>
    </form>
  </li>
`

export const pointsSection: Section = {
  title: '积分',

  show: (world) => html`
    <ul>
      ${accounts(world).map(showBalance)}
    </ul>
    <p class="hint">积分首页的模块</p>
    <form action="/sandbox/toggle-points-block">
      ${homeBlocks(world).map(
        ({ type, isShow }) =>
          html`<button name="type" value="${type}">
            ${isShow ? '隐藏' : '显示'}${blockNames[type]}
          </button>`,
      )}
    </form>
  `,

  calls: {
    'give-points'(world, fields) {
      // Converted because accounts are found by a strict comparison with a numeric uid.
      const uid = Number(fields.uid)
      addPoints(world, uid, GIFT, '商城赠送')
      // The points are already booked. This only leaves word for the `give_pop` endpoint, which
      // tells the user once and then deletes it.
      unannouncedPoints(world)[uid] = GIFT
    },

    'toggle-points-block'(world, { type }) {
      const block = homeBlocks(world).find((one) => one.type === type)!
      block.isShow = Number(!block.isShow)
    },
  },
}
