/*
 * Shapes a room's state into what the live page receives: details, streams, statistics and the
 * card of the explained product. The functions read without changing anything, and both the
 * endpoints and the pushes use them, so the two give the same figures. Sizes of crowds combine a
 * fixed number from the room with the sandbox's own accounts.
 */
import type { ExplainedGoods, LiveEngagementStats, LiveInfo } from '@/service/live'
import { hasEnded, isOnAir, RECORDING } from '@/service/live/codes'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { findProduct } from '../catalogue/products.ts'
import { offerOf } from '../catalogue/rows.ts'
import { audience } from './audience.ts'
import { salesOf } from './book.ts'
import { membersOf } from './chat/sessions.ts'
import { groupOf } from './room.ts'
import type { Room } from './room.ts'

/**
 * 9999 stays as it is, while 14128 becomes 1.4万, with one decimal.
 */
export const shortCount = (count: number) =>
  count < 10_000 ? String(count) : `${(count / 10_000).toFixed(1)}万`

export const coverOf = (room: Room) => picture(`scenes/${room.cover}.webp`)

/**
 * `lines` is part of the file name, so a film needs a file for each size asked for here, 720 and
 * 480.
 */
const filmOf = (room: Room, lines: number) => picture(`video/${room.film}-${lines}.mp4`)

/**
 * Exactly one entry is the default: the first in an ordinary room, the second in an HLS room,
 * where it is a playlist instead of the 480 film.
 */
export const streamsOf = (room: Room) => [
  { text: '高清', value: filmOf(room, 720), isDefault: !room.isHls },
  room.isHls
    ? { text: '流畅', value: picture(`video/hls/${room.film}.m3u8`), isDefault: true }
    : { text: '流畅', value: filmOf(room, 480) },
]

/**
 * The atmosphere is spread first, so the fields named below would win over a setting of the same
 * name. `videoPath` is filled once the live has ended, for the replay. The warm-up is the 480 film
 * or, without one, the cover, and `warmupType` says which.
 */
export const infoOf = (room: Room): LiveInfo => ({
  ...room.atmosphere,
  id: room.id,
  liveName: room.name,
  liveStatus: room.status,
  chatRoomId: groupOf(room),
  isMuteAll: Number(room.isMuteAll),
  isLikeEnabled: 1,
  startTime: shopTime(room.startTime),
  coverImagePath: coverOf(room),
  backgroundImagePath: coverOf(room),
  videoPath: hasEnded(room.status) ? filmOf(room, 720) : '',
  warmupType: Number(Boolean(room.hasWarmupVideo)),
  warmupContent: room.hasWarmupVideo ? filmOf(room, 480) : coverOf(room),
  isReplayRecording: 1,
  recordingStatus: hasEnded(room.status) ? RECORDING.READY : RECORDING.NONE,
})

export function statsOf(world: World, room: Room): LiveEngagementStats {
  // Connected members count as viewers just while the room is on air; at other times the fixed
  // number stands alone.
  const watching = isOnAir(room.status) ? membersOf(world, groupOf(room)) : []
  const viewingCount = room.otherViewers + watching.length
  const reservationCount = room.otherReservations + room.reserved.length
  // The audience's avatars fill up the list behind those really watching. Viewers are shown by the
  // first three and reservations by the last three, so the two overlap if there are fewer than
  // six.
  const avatars = [...watching, ...audience()].map(({ avatar }) => avatar)
  return {
    likeCount: room.likeCount,
    likeStr: shortCount(room.likeCount),
    viewingCount,
    viewStr: shortCount(viewingCount),
    viewingAvatar: avatars.slice(0, 3),
    explanationGoodsCount: room.goodsIds.length,
    reservationCount,
    reservationStr: shortCount(reservationCount),
    reservationAvatar: avatars.slice(-3),
  }
}

/**
 * Gives undefined when the room explains nothing or the product isn't found; callers choose their
 * own fallback.
 */
export function explainedGoodsOf(world: World, room: Room): ExplainedGoods | undefined {
  const product = findProduct(world, room.explainedGoodsId ?? 0)
  if (!product) return
  // The offer is taken for the world's current time, so a card should be built when it is sent,
  // not kept.
  const { title, thumb, price, maxPrice, stock } = offerOf(product, now(world))
  // The product's number in the room, counted from 1. It is 0 for a product that isn't in the
  // room's list.
  const seq = room.goodsIds.indexOf(product.id) + 1
  const sales = salesOf(world, product)
  return {
    goodsId: product.id,
    title,
    thumb,
    price,
    maxPrice,
    sales,
    stock,
    explanationStatus: 1,
    seq,
  }
}
