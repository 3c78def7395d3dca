/*
 * Builds the director's cards for the wheel, the bag, the rain and the watch gifts. Each card
 * shows controls that fit the game's current state: ways to start it when none is going on,
 * otherwise its period and ways to end it. A button posts a call by name, which `card` looks up in
 * `gameCalls` and runs for the directed room. The cards keep no state of their own and read the
 * room's games at each showing.
 */
import { BAG_STATE, RAIN_STATE } from '@/service/live/game-codes'
import { html } from '../../html.ts'
import type { Html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showTime } from '../../panel/time.ts'
import type { World } from '../../world.ts'
import { action, directedRoom, roomCalls } from '../live/director/controls.ts'
import { gamesIn } from './book.ts'
import { isOpen } from './chances.ts'
import { gameCalls } from './director.ts'
import type { Game, RoomGames } from './game.ts'
import { showPrize } from './prizes.ts'
import { isComing } from './red-packets.ts'
import { advanceGames } from './schedule.ts'
import { SECTORS } from './wheel.ts'

/**
 * The keys are sent as the form's values and the texts are what the director reads, so a key has
 * to be one that the starting calls know.
 */
const conditions = {
  NONE: '无条件',
  COMMENT: '指定评论',
  LIKE: '点赞',
  INVITE: '邀请好友',
  ORDER: '下单（全部商品）',
  LISTED: '下单（指定商品）',
}

/** A button that makes the call with what is chosen in each list. */
const choiceAction = (label: string, call: string, lists: Record<string, object>) =>
  html`<form action="/sandbox/${call}">
    ${Object.entries(lists).map(
      ([name, options]) =>
        html`<select name="${name}" aria-label="${label}">
          ${Object.entries(options).map(
            ([value, text]) => html`<option value="${value}">${text}</option>`,
          )}
        </select> `,
    )}
    <button>${label}</button>
  </form> `

const period = ({ startTime, endTime }: Game) =>
  html`<p class="hint">${showTime(startTime)} 至 ${showTime(endTime)}</p>`

/**
 * The three differ only in the `outcome` they send, so the call given here has to tell the
 * outcomes apart.
 */
const endings = (call: string) => [
  action('结束：参与者中奖', call, { outcome: 'win' }),
  action('结束：参与者未中奖', call, { outcome: 'miss' }),
  action('撤下', call, { outcome: 'removed' }),
]

/** A card for the directed room. `names` are its calls; after each, the schedule is set anew. */
const card = (
  title: string,
  names: string[],
  controls: (games: RoomGames, world: World) => Html[],
): Section => ({
  title: `导播台：${title}`,
  // The room is looked up at each showing, so the card follows when the director turns to another
  // one.
  show(world) {
    const room = directedRoom(world)
    return html`<small>${room.name}</small><br />${controls(gamesIn(world, room.id), world)}`
  },
  calls: roomCalls(
    Object.fromEntries(
      names.map((name): [string, (typeof gameCalls)[string]] => [
        name,
        (world, room, fields) => {
          gameCalls[name]!(world, room, fields)
          // The call may have added a game or changed its times, and an alarm set before would not
          // know of it.
          advanceGames(world)
        },
      ]),
    ),
  ),
})

export const gameSections = {
  'live-wheel': card(
    '转盘',
    ['start-wheel', 'choose-wheel-prize', 'end-wheel'],
    ({ wheel }, world) => {
      // Past this check the wheel is known to exist, so its period and chosen sector can be read.
      if (!isOpen(wheel)) {
        return [
          action('立即开始', 'start-wheel'),
          action('预热 30 秒后开始', 'start-wheel', { wait: 30 }),
        ]
      }
      // An array's indexes become the option values, so the fourth entry is sent as `3`, the index
      // that the draw uses in `SECTORS`. Names are cut to 12 characters to keep the list narrow.
      const sector = SECTORS.map((prize) => showPrize(world, prize).awardName.slice(0, 12))
      // Without a choice the index is -1, which finds nothing and gives the text for a random
      // draw. Sector 0 is a real choice and is kept by `??`.
      const next = sector[wheel.nextSector ?? -1] ?? '随机'
      return [
        period(wheel),
        choiceAction(`指定下一次的结果（现在：${next}）`, 'choose-wheel-prize', { sector }),
        action('结束', 'end-wheel'),
      ]
    },
  ),

  'live-bag': card('福袋', ['start-bag', 'end-bag'], ({ bag }) => {
    // A drawn bag falls through to the form, so the next one can be handed out at once.
    if (bag?.state === BAG_STATE.RUNNING) return [period(bag), ...endings('end-bag')]
    const prize = { gift: '实物', coupon: '优惠券', points: '积分' }
    return [choiceAction('发福袋', 'start-bag', { condition: conditions, prize })]
  }),

  'live-rain': card('红包雨', ['announce-rain', 'start-rain', 'end-rain'], ({ rain }) => {
    const prize = { coupon: '优惠券', points: '积分' }
    // An ended rain counts as none, and a new one can be announced. Below this line the rain is
    // either pending or running.
    if (!isComing(rain))
      return [choiceAction('预告', 'announce-rain', { condition: conditions, prize })]
    if (rain.state === RAIN_STATE.RUNNING) return [period(rain), ...endings('end-rain')]
    // A pending rain has no entrants yet, so it can only be started early or taken down, without
    // an outcome for them.
    return [
      period(rain),
      action('立即开始', 'start-rain'),
      action('撤下', 'end-rain', { outcome: 'removed' }),
    ]
  }),

  'live-watch-gifts': card('观看有礼', ['start-watch-gifts', 'end-watch-gifts'], ({ watchGift }) =>
    watchGift && !watchGift.isOver
      ? [period(watchGift), action('结束', 'end-watch-gifts')]
      : [action('开始', 'start-watch-gifts')],
  ),
}
