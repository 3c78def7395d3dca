/*
 * Builds the sample posts that only their owners see, for one writer with posts in several states
 * and another with many drafts. Each sample names just what is special about it, and
 * `unpublishedPosts` lays it over a set of defaults. The ids are fixed because panel links and
 * tests refer to them, and they must not clash with those of the public samples.
 */
import { POST_STATE, POST_TYPE } from '@/service/circle/codes'
import { hour } from '../../durations.ts'
import { picture } from '../../pictures.ts'
import { scene } from '../community/column-tree.ts'
import { noReactions } from '../community/post.ts'
import type { Post } from '../community/post.ts'

export const WRITER_UID = 6023

/** Has more drafts than one page holds. */
export const DRAFTER_UID = 6020

/**
 * Scene picture name to title. The twelve entries get ids 911 to 922 in this order, so a new one
 * belongs at the end.
 */
const unfinished = {
  'bag-contents': '出差三天的随身小包',
  'autumn-scarf': '降温前先把围巾洗一遍',
  'bath-shelf': '浴室置物架整理前后',
  'beach-day': '海边带什么，清单还在补',
  'candle-evening': '点了一周的无花果蜡烛',
  'flats-floor': '三双平底鞋轮着穿',
  'gift-table': '给同事的离职礼物',
  'lipstick-paper': '手里几支红色的区别',
  'nails-terrazzo': '第一次自己涂渐变',
  'pearls-silk': '外婆的珍珠重新串好了',
  picnic: '四个人的野餐要备多少',
  'vase-window': '窗台上的花瓶换了位置',
}

/**
 * The first name is also the cover, so at least one name is needed.
 */
const photos = (...names: string[]) => ({ images: names.map(scene), cover: scene(names[0]!) })

/**
 * Lists what a sample must state itself. The rest may be left out, and a stated value wins over
 * the default because the sample is spread last: the drafter's `uid` replaces the writer's.
 */
type Sample = Partial<Post> & Pick<Post, 'id' | 'state' | 'title' | 'images' | 'cover'>

/**
 * A function, so that each call makes new objects. Endpoints edit posts in place, and shared
 * objects would carry those edits into the next set. Order sets the age, five hours per place: 901
 * is 5 hours old, 904 is 20 and 911 is 25.
 */
const samples = (): Sample[] => [
  {
    id: 901,
    state: POST_STATE.IN_REVIEW,
    ...photos('perfume-sun', 'rose-tulips', 'dressing-table'),
    title: '像把午后的太阳穿在身上',
    content:
      '前调是刚剥开的橘子，半小时后慢慢变成雪松和一点琥珀。早上喷两下，下班时袖口还有淡淡的味道。',
    productIds: [1301, 1304],
    topicIds: [4],
    columnId: 21,
  },
  {
    id: 902,
    state: POST_STATE.REJECTED,
    reason: '“三天淡斑”属于功效承诺，请改为自己的使用感受',
    ...photos('serum-stones'),
    title: '这瓶精华三天淡斑，闭眼入',
    content: '质地像水一样，拍两下就吸收了。',
    topicIds: [5],
    columnId: 22,
  },
  {
    id: 903,
    state: POST_STATE.DRAFT,
    ...photos('morning-coffee', 'vase-window'),
    title: '周日上午的一杯手冲',
    content: '杯壁厚，放半小时还是温的。',
    topicIds: [6, 11],
    columnId: 31,
  },
  {
    id: 904,
    state: POST_STATE.DRAFT,
    type: POST_TYPE.VIDEO,
    images: [],
    videoUrl: picture('video/perfume-amber.mp4'),
    cover: picture('video/perfume-amber.webp'),
    duration: 6,
    title: '瓶身在阳光下转一圈',
  },
  ...Object.entries(unfinished).map(([photo, title], index) => ({
    id: 911 + index,
    uid: DRAFTER_UID,
    state: POST_STATE.DRAFT,
    ...photos(photo),
    title,
  })),
]

/** The posts that the public doesn't see: in review, rejected, and drafts. */
export const unpublishedPosts = (now: number): Post[] =>
  samples().map((sample, index) => ({
    ...noReactions(),
    uid: WRITER_UID,
    time: now - (index + 1) * 5 * hour,
    type: POST_TYPE.PICTURES,
    content: '',
    videoUrl: '',
    allowsDownload: null,
    productIds: [],
    topicIds: [],
    columnId: null,
    ...sample,
  }))
