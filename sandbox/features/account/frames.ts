/*
 * Keeps which avatar frames each user owns and which one is worn, and lets users list, wear and
 * take off frames. The table holds ids only; imageOf and placement add the picture and its
 * geometry when an answer is built. A frame must be owned before the endpoint lets it be worn.
 */
import type { disUserFrame, getAvatarFrame, userFrame } from '@/service/user/user'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'

interface FrameIds {
  owned: number[]
  worn?: number
}

const files: Record<number, string> = { 1: 'teal-ribbon', 2: 'gold-laurel', 3: 'festive' }

/** The pictures' holes are 71% of their width, so a frame is 1.4 times as large as the avatar. */
const placement = {
  sizeProportion: 1.4,
  skewing: JSON.stringify({ x: 10, y: 10, avatarProportion: 200 }),
}

const userFrames = table('userFrames', (): Record<number, FrameIds> => ({
  6021: { owned: [1] },
  6022: { owned: [1, 2, 3] },
  6023: { owned: [1, 2], worn: 2 },
}))

/**
 * Stores an empty entry for a uid that has none, such as 6024, so that what callers then push to
 * owned or set as worn stays in the table.
 */
const idsOf = (world: World, uid: number) => (userFrames(world)[uid] ??= { owned: [] })

export function grantFrame(world: World, uid: number, frameId: number) {
  const { owned } = idsOf(world, uid)
  if (!owned.includes(frameId)) owned.push(frameId)
}

const imageOf = (frameId: number) => picture(`frames/${files[frameId]}.webp`)

/** The fields of a user record that describe the worn frame. */
export function wornFrame(world: World, uid: number) {
  // Reads the table directly, so that looking at a user adds no entry. The truth test below relies
  // on frame ids starting at 1.
  const worn = userFrames(world)[uid]?.worn
  return worn ? { frameImage: imageOf(worn), ...placement } : {}
}

export const endpoints: Endpoints = {
  'GET /pym-user/api/auth/user/avatar_frame/list'({
    world,
    account,
  }: Call): Answer<typeof getAvatarFrame> {
    // For 6023, who wears frame 2, isWear is 0 for frame 1 and 1 for frame 2. With nothing worn it
    // is 0 throughout.
    const { owned, worn } = idsOf(world, account.uid)
    return owned.map((frameId) => ({
      frameId,
      image: imageOf(frameId),
      isWear: Number(frameId === worn),
      ...placement,
    }))
  },

  'POST /pym-user/api/auth/user/avatar_frame/wear'({
    world,
    account,
    fields,
  }: Call<{ frameId: number }>): Answer<typeof userFrame> {
    const ids = idsOf(world, account.uid)
    if (!ids.owned.includes(fields.frameId)) throw new Refusal('尚未获得该头像框')
    ids.worn = fields.frameId
  },

  'GET /pym-user/api/auth/user/avatar_frame/restore'({
    world,
    account,
  }: Call): Answer<typeof disUserFrame> {
    // The frame stays in owned and can be put on again.
    delete idsOf(world, account.uid).worn
  },
}
