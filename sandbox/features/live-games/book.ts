/*
 * Stores the games of each live room and creates new ones. A room has one slot per kind of game,
 * so `putGame` drops the earlier game from lookup. `newGame` just numbers and times a game; the
 * caller adds the fields of its kind and then stores it. Readers go by room with `gamesIn`, or by
 * game number with `requireGame`.
 */
import type { GameType, LiveId } from '@/service/live'
import { WHEEL_STATUS } from '@/service/live/game-codes'
import { day } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import type { Game, RoomGames } from './game.ts'

export const SAMPLE = { liveId: 9001, wheelId: 1, watchGiftId: 2 }

const titles = {
  lottery: '幸运大转盘',
  luckyBag: '宠粉福袋',
  redPacketRain: '整点红包雨',
  watchGift: '看直播领好礼',
}

/**
 * The first new game gets number 11, which keeps clear of the sample wheel 1 and watch gift 2.
 */
const counter = table('liveGameIds', () => ({ last: 10 }))

/**
 * `announcedAt` is kept apart from the start because deeds count from the announcement on, also
 * while a game is still waiting to start.
 */
const describe = (id: number, type: GameType, liveId: number, time: number) => ({
  id,
  type,
  liveId,
  title: titles[type],
  announcedAt: time,
})

/** By room. The sample wheel gives no chances for likes or orders, which would open it unasked. */
export const games = table('liveGames', (world): Record<number, RoomGames> => {
  // Rounds down to a whole multiple of a day, so the sample games have already begun when the
  // world is created.
  const startTime = now(world) - (now(world) % day)
  const period = { startTime, endTime: startTime + 7 * day }
  return {
    [SAMPLE.liveId]: {
      wheel: {
        ...describe(SAMPLE.wheelId, 'lottery', SAMPLE.liveId, startTime),
        ...period,
        status: WHEEL_STATUS.RUNNING,
        sources: ['enter', 'send_comment'],
        players: {},
      },
      watchGift: {
        ...describe(SAMPLE.watchGiftId, 'watchGift', SAMPLE.liveId, startTime),
        ...period,
        states: {},
      },
    },
  }
})

/**
 * A room without games gets a new empty object that is not stored. Writing to it would be lost, so
 * games are added through `putGame`.
 */
export const gamesIn = (world: World, liveId: LiveId): RoomGames =>
  games(world)[Number(liveId)] ?? {}

/** Replaces the room's game of that kind. */
export function putGame<Kind extends keyof RoomGames>(
  world: World,
  kind: Kind,
  game: NonNullable<RoomGames[Kind]>,
) {
  ;(games(world)[game.liveId] ??= {})[kind] = game
}

export function requireGame<Kind extends keyof RoomGames>(world: World, kind: Kind, id: unknown) {
  // The request names no room, so every room's slot of this kind is searched. A replaced game is
  // no longer found and is refused.
  const game = Object.values(games(world)).find((room) => room[kind]?.id === Number(id))?.[kind]
  if (!game) throw new Refusal('活动不存在')
  return game
}

/** `wait` and `length` are in milliseconds. */
export function newGame(
  world: World,
  type: GameType,
  liveId: number,
  { wait = 0, length }: { wait?: number; length: number },
): Game {
  const time = now(world)
  // The length runs from the end of the wait: a wait of 60000 and a length of 15000 start the game
  // after 60 seconds and end it after 75.
  const period = { startTime: time + wait, endTime: time + wait + length }
  return { ...describe(++counter(world).last, type, liveId, time), ...period }
}
