/*
 * Builds the rooms that a world starts with. Six hand-written samples cover the states before,
 * during and after a live, and `pastLives` adds eleven ended ones. `sampleRooms` turns them into
 * full rooms: it places their starts relative to the given time, fetches goods by category and
 * fills in the remaining fields. A sample's position decides its id and its invented counts, so a
 * new one in the middle shifts those behind it.
 */
import { COMMENT_TYPE, LIVE_STATUS } from '@/service/live/codes'
import { day, hour } from '../../durations.ts'
import { picture } from '../../pictures.ts'
import type { Room } from './room.ts'

/**
 * `CLOSED` and `ENDED` are separate states, and there is a sample of each.
 */
const { UPCOMING, LIVING, PAUSED, ENDED, CLOSED } = LIVE_STATUS

/**
 * An anchor's films and goods categories stay together here. `as const` keeps `film` a literal,
 * which the union in `Room` requires.
 */
const beauty = { anchorId: 71, film: 'live-beauty', categories: ['美妆'] } as const
const bags = { anchorId: 72, film: 'live-style', categories: ['包袋', '配饰'] } as const
const living = { anchorId: 73, film: 'live-style', categories: ['居家'] } as const

/**
 * The picked fields are mandatory, while other room fields may be given to override the defaults.
 * `categories` and `startsIn` serve the building alone and don't end up in the room.
 */
type Sample = Pick<Room, 'anchorId' | 'film' | 'name' | 'description' | 'cover' | 'status'> &
  Partial<Room> & { categories: readonly string[]; startsIn: number }

/**
 * Ordered from newest to oldest: the first began one day back, at -24 hours, and the eleventh at
 * -264.
 */
const pastLives = [
  [beauty, '黄皮显白口红一次试完', 'lipstick-paper', '自然光下逐支上嘴'],
  [bags, '通勤包里到底装什么', 'bag-contents', '电脑、雨伞和水杯都放得下'],
  [living, '给周末的浴室换一套好物', 'bath-shelf', '从沐浴露到浴巾一次配齐'],
  [beauty, '换季敏感肌的精简护肤', 'serum-stones', '早晚三步就够了'],
  [bags, '一条围巾的五种系法', 'autumn-scarf', '大衣、风衣和针织衫都能搭'],
  [living, '清晨咖啡角布置指南', 'morning-coffee', '半米台面也能摆得好看'],
  [beauty, '在家做出沙龙感美甲', 'nails-terrazzo', '新手也能涂匀的裸色系'],
  [bags, '珍珠的日常戴法', 'pearls-silk', '配白衬衫也不显老气'],
  [living, '送礼不出错清单', 'gift-table', '按预算挑，长辈朋友都合适'],
  [beauty, '第一瓶香水怎么选', 'perfume-sun', '花香、木质和柑橘的区别'],
  [bags, '小表盘腕表叠戴课', 'watch-notebook', '手链和腕表这样配'],
] as const

/** Their ids count from 9001. `startsIn` is in hours. */
const samples: Sample[] = [
  {
    ...beauty,
    name: '秋冬口红试色专场',
    description: '香氛彩妆一起挑，看直播转好礼',
    cover: 'dressing-table',
    status: LIVING,
    startsIn: -1,
    nextLiveId: 9003,
  },
  {
    ...bags,
    name: '新月包全色上身',
    description: '三色两个尺寸，逐只背给你看',
    cover: 'bag-stool',
    status: LIVING,
    startsIn: -2,
    isHls: true,
  },
  {
    ...beauty,
    name: '香水盲选之夜',
    description: '不看瓶子，只凭鼻子选一瓶',
    cover: 'rose-tulips',
    status: UPCOMING,
    startsIn: 26,
  },
  {
    ...living,
    name: '把春天搬进客厅',
    description: '花器、香薰和软装的搭配思路',
    cover: 'vase-window',
    status: UPCOMING,
    startsIn: 3,
    hasWarmupVideo: true,
  },
  {
    ...living,
    name: '香薰与晚安好物',
    description: '睡前一小时，慢慢安静下来',
    cover: 'candle-evening',
    status: PAUSED,
    startsIn: -1,
  },
  {
    ...bags,
    name: '周末出游轻装搭配',
    description: '一只托特装下两天一夜',
    cover: 'picnic',
    status: CLOSED,
    startsIn: -20,
  },
  ...pastLives.map(([anchor, name, cover, description], index) => ({
    ...anchor,
    name,
    description,
    cover,
    status: ENDED,
    startsIn: (-(index + 1) * day) / hour,
  })),
]

/**
 * A template that `sampleRooms` copies for each room, because the director's switches write into a
 * room's own object.
 */
const atmosphere = {
  isShareLiveBubble: 1,
  isFollowAnchorBubble: 1,
  isEnterProductBubble: 1,
  isFollowComment: 1,
  isJoinLive: 1,
  isOrderComment: 1,
  isShareComment: 1,
  isShareJoinComment: 1,
  isProductAtmosphere: 1,
  salesThreshold: 100,
  inventoryThreshold: 20,
  salesThresholdMultiplier: 100,
  isCommentNotice: 1,
  commentThreshold: 3,
  isExplanation: 1,
  isAnonymousEnabled: 0,
}

/**
 * A function, so that each room gets a list of its own; the director's call appends to it in
 * place.
 */
const quickComments = () => [
  ...['好看！', '求讲解', '已下单', '还有别的颜色吗', '怎么买'].map((commentContent) => ({
    commentType: COMMENT_TYPE.TEXT,
    commentContent,
  })),
  ...['want', 'pretty', 'praise', 'lucky'].map((name) => ({
    commentType: COMMENT_TYPE.STICKER,
    commentContent: picture(`live/sticker-${name}.svg`),
  })),
]

export const sampleRooms = (now: number, goodsOf: (categories: readonly string[]) => number[]) =>
  samples.map(({ categories, startsIn, ...sample }, index): Room => {
    // Has to be a separate array for each room, as the director removes products from it in place.
    const goodsIds = goodsOf(categories)
    // Paused, closed and ended rooms count as begun too. Upcoming ones start without likes and
    // with fewer viewers.
    const hasBegun = sample.status !== UPCOMING
    // Starts fall on full hours: at 14:35, a `startsIn` of -1 gives 13:00. The counts vary by
    // position, so the fifth room has 8620 + 4 * 1377 = 14128 likes. `sample` is spread last, so
    // fields it sets, such as `nextLiveId`, win over the defaults.
    return {
      id: 9001 + index,
      startTime: now - (now % hour) + startsIn * hour,
      goodsIds,
      explainedGoodsId: sample.status === LIVING ? goodsIds[0] : undefined,
      atmosphere: { ...atmosphere },
      quickComments: quickComments(),
      isQuickCommentEnabled: true,
      stickers: [],
      announcement: '',
      isMuteAll: false,
      likeCount: hasBegun ? 8620 + index * 1377 : 0,
      otherViewers: hasBegun ? 2386 - index * 97 : 862 - index * 31,
      otherReservations: 412 - index * 13,
      reserved: [],
      muted: [],
      blocked: [],
      viewers: {},
      comments: [],
      ...sample,
    }
  })
