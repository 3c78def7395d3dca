/*
 * Serves an anchor's page: profile, upcoming lives, replays and showcase. Fixed profile texts are
 * combined with the rooms and followers held in the world, so the live badge and fan count change
 * as the sandbox is used. Replays and goods both start from replaysOf and are cut into pages by
 * livePageOf.
 */
import type {
  AnchorPageRequest,
  queryAnchorGoodsList,
  requestAnchorDetail,
  requestAnchorPreview,
  requestAnchorReplays,
} from '@/service/live'
import { isOnAir } from '@/service/live/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { anchorOf, followers } from '../live/anchors.ts'
import { rooms } from '../live/book.ts'
import { goodsOf } from './goods.ts'
import { livePageOf } from './paging.ts'
import { cardOf, endedRooms, upcomingRooms } from './room-lists.ts'

/**
 * Keyed by anchor id, and an id missing here counts as an unknown anchor. The fans are a base
 * figure to which the followers in the world are added: 28640 with two followers shows 28642.
 */
const profiles: Record<number, { fans: number; cover?: string; text?: string }> = {
  71: {
    fans: 28_640,
    cover: 'perfume-sun',
    text: '<p>黄一白，混干皮，只试自己会回购的颜色。</p>\n<p>每周三、周六晚八点，陪你挑口红和香水。</p>',
  },
  72: { fans: 9312 },
  73: {
    fans: 12_860,
    cover: 'vase-window',
    text: '<p>做了八年买手，只讲自己用过的东西。聊家居和把日子过慢的小物件。</p>',
  },
}

const replaysOf = ({ world, fields }: Call<AnchorPageRequest>) =>
  endedRooms(world).filter(({ anchorId }) => anchorId === Number(fields.anchorId))

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/anchor/find_anchor_info'({
    world,
    account,
    fields,
  }: Call): Answer<typeof requestAnchorDetail> {
    const id = Number(fields.anchorId)
    const profile = profiles[id]
    if (!profile) throw new Refusal('主播不存在')
    // The assertion expects a follower list for each anchor that has a profile.
    const fans = followers(world)[id]!
    // One room supplies both isLive and liveId, so the two can't disagree; off air, liveId is
    // undefined.
    const room = rooms(world).find(({ anchorId, status }) => anchorId === id && isOnAir(status))
    return {
      ...anchorOf(id),
      fanCount: profile.fans + fans.length,
      isFollowAnchor: fans.includes(account.uid),
      anchorProfile: profile.text,
      coverImagePath: profile.cover && picture(`scenes/${profile.cover}.webp`),
      isLive: Boolean(room),
      liveId: room?.id,
    }
  },

  'POST /pym-live/api/auth/anchor/find_live_preview': (
    call: Call,
  ): Answer<typeof requestAnchorPreview> =>
    upcomingRooms(call.world, Number(call.fields.anchorId)).map((room) => cardOf(call, room)),

  'POST /pym-live/api/auth/anchor/find_live_replay': (
    call: Call<AnchorPageRequest>,
  ): Answer<typeof requestAnchorReplays> =>
    livePageOf(
      replaysOf(call).map((room) => cardOf(call, room)),
      call.fields,
    ),

  /** The showcase holds the goods of the anchor's last live. */
  'POST /pym-live/api/auth/anchor/find_anchor_goods'(
    call: Call<AnchorPageRequest>,
  ): Answer<typeof queryAnchorGoodsList> {
    // Takes the first replay as the latest, which depends on endedRooms listing the newest first.
    // An anchor without an ended live gets an empty showcase.
    const [last] = replaysOf(call)
    const goods = last ? goodsOf(call.world, last).map((row) => ({ ...row, liveId: last.id })) : []
    return livePageOf(goods, call.fields)
  },
}
