/*
 * Keeps the keywords each user has searched for, and reads, clears or trims that list on request.
 * The feed search adds to it through `recordSearch`.
 */
import type { DelHistoryData } from '@/service/circle'
import { HISTORY_ACTION } from '@/service/circle/codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'

const KEPT_WORDS = 20

/** By uid, the newest first. */
const histories = table('communitySearches', (): Record<number, string[]> => ({
  6022: '新月包 玫瑰 通勤 换季 妈妈 咖啡 草帽 口红试色 珍珠 蜡烛 野餐 帆布包'.split(' '),
}))

const without = (world: World, uid: number, word?: string) =>
  (histories(world)[uid] ?? []).filter((other) => other !== word)

export function recordSearch(world: World, uid: number, word: string) {
  // The word is removed before it goes to the front, so a repeat only moves it; a 21st word pushes
  // out the oldest.
  histories(world)[uid] = [word, ...without(world, uid, word)].slice(0, KEPT_WORDS)
}

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/material/user/history'({
    world,
    account: { uid },
    fields,
  }: Call): Answer<typeof DelHistoryData> {
    const action = Number(fields.type)
    if (action === HISTORY_ACTION.READ) return histories(world)[uid] ?? []
    // Without a title nothing equals undefined, so the list stays as it was.
    histories(world)[uid] = action === HISTORY_ACTION.CLEAR ? [] : without(world, uid, fields.title)
    return null
  },
}
