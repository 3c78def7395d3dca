/*
 * Builds the panel's links to the gift pages, each with the query that the page reads and the user
 * to open it as. Most links point at sample packages by a fixed number. Those that need an end
 * time, a record or a gift number look it up in the world, which is why the list is a function of
 * it.
 */
import type { Page, PageLink } from '../../panel/feature.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { requirePackage } from './package-book.ts'
import { receivedShares } from './package.ts'
import { giftNoOf, giftsOf } from './won-gifts.ts'

const giver = 6022

/**
 * Sample 2 becomes G50000002. The samples must exist under these numbers for the links to work.
 */
const numberOf = (sample: number) => `G${50_000_000 + sample}`

const link = (label: string, sample: number, as = giver): PageLink => ({
  label,
  query: `giveGiftsNo=${numberOf(sample)}`,
  as,
})

/**
 * The JSON is encoded because its quotes and brackets would not survive in a query. `more` is
 * appended as it is, so it has to start with an ampersand and be encoded already.
 */
function compose(label: string, skuIds: number[], more = ''): PageLink {
  const skus = JSON.stringify(skuIds.map((skuId) => ({ skuId, nums: 1 })))
  return { label, query: `skus=${encodeURIComponent(skus)}${more}`, as: giver }
}

const composeLinks = [
  compose('有立减和补贴', [140101, 110701]),
  compose('限购，可开发票', [100101]),
  compose('冷链商品', [131701]),
  compose('指定三位好友', [130401], '&userIds=6021,6023,7101'),
  { label: '没有商品', as: giver },
]

const sentSamples: [label: string, sample: number][] = [
  ['领取中', 2],
  ['无人领取', 3],
  ['指定用户', 4],
  ['抽奖礼包', 8],
  ['十二份，全部领完', 7],
  ['部分领完', 9],
  ['已退款', 10],
]

const receiveLinks = [
  link('可领取', 2, 6021),
  link('没有地址', 2, 6024),
  link('神秘礼包', 3, 6021),
  link('指定给我', 4, 6021),
  link('指定给别人', 4, 6023),
  link('抽奖，分等级', 5, 6021),
  link('抽奖，比手气', 6, 6021),
  link('已领取', 8, 6020),
  link('已领完', 8, 6021),
]

/**
 * The later `query` replaces the one from `link`, to carry the end time as well. It is encoded
 * since a formatted time may hold spaces or colons.
 */
function recordsLink(world: World, label: string, sample: number): PageLink {
  const endTime = encodeURIComponent(shopTime(requirePackage(world, numberOf(sample)).endTime))
  return { ...link(label, sample), query: `giveGiftsNo=${numberOf(sample)}&endTime=${endTime}` }
}

/**
 * Received shares come newest first, so the last is the earliest receipt. The package needs at
 * least one, and the page opens as the user who received it.
 */
function shareLink(world: World, label: string, sample: number): PageLink {
  const { giftId, uid } = receivedShares(requirePackage(world, numberOf(sample))).at(-1)!
  return { label, query: `recordId=${giftId}`, as: uid }
}

/**
 * The index counts the gifts of 6022 in table order, which starts with the samples: index 0 has id
 * 1 and so number 880001, and index 4 is the first course. Reordering the samples changes what
 * these links show.
 */
function giftLink(world: World, label: string, index: number): PageLink {
  return { label, query: `giftNo=${giftNoOf(giftsOf(world, giver)[index]!)}`, as: giver }
}

export const giftPages = (world: World): Page[] => [
  { title: '挑选礼物', route: '/sp-marketing/gift/add', links: composeLinks },
  {
    title: '选择收礼用户',
    route: '/sp-marketing/gift/select',
    links: [{ label: '打开', as: giver }],
  },
  {
    title: '装扮并分享礼包',
    route: '/sp-marketing/gift/send',
    links: [link('可写文案', 1), link('不可写文案', 11, 6020)],
  },
  {
    title: '送出的礼包',
    route: '/sp-marketing/gift/detail',
    links: sentSamples.map(([label, sample]) => link(label, sample)),
  },
  {
    title: '礼包领取详情',
    route: '/sp-marketing/gift/receive-detail',
    links: sentSamples.map(([label, sample]) => recordsLink(world, label, sample)),
  },
  { title: '好友收礼', route: '/sp-marketing/gift/receive', links: receiveLinks },
  {
    title: '收到的礼包',
    route: '/sp-marketing/gift/my-receive-detail',
    links: [shareLink(world, '一等奖', 8), shareLink(world, '神秘礼包', 9)],
  },
  {
    title: '我的礼物',
    route: '/sp-user/user/mygift',
    links: [
      { label: '我赠送的', as: giver },
      { label: '奖品与课程', query: 'activeHeadTab=1', as: giver },
      { label: '好友送的', query: 'activeHeadTab=1', as: 6020, note: '在“已领取”里' },
      { label: '没有礼物', as: 6024 },
    ],
  },
  {
    title: '礼物介绍',
    route: '/sp-user/user/giftdetail',
    links: [
      giftLink(world, '一张图', 0),
      giftLink(world, '多张图', 4),
      giftLink(world, '没有图', 6),
    ],
  },
]
