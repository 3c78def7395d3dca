/*
 * Offers sandbox links into the live list, cart, anchor, replay and square pages, and adds the
 * square's panel section. The page list is built from the world on request, because the product
 * link needs a room's current goods. The square links start from the same first room number as the
 * sample list.
 */
import type { Feature } from '../../panel/feature.ts'
import { requireRoom } from '../live/book.ts'
import { firstRoomId, squareSection } from './square.ts'

const link = (label: string, query = '') => ({ label, query, as: 6022 })

export const feature: Feature = {
  title: '直播：列表与回放',
  sections: { 'live-square': squareSection },
  pages(world) {
    // Index 1 is the first position that `goodsOf` marks as recorded, since 1 % 3 is 1. Index 0 or
    // 2 would link to goods without a recording.
    const clip = `liveId=9007&goodsId=${requireRoom(world, 9007).goodsIds[1]}`
    const replays = [link('整场回放', 'liveId=9007'), link('商品讲解', clip)]
    return [
      {
        title: '直播列表',
        route: '/sp-live/live-room/list',
        links: [link('直播中'), link('直播预告', 'liveStatus=0'), link('直播回放', 'liveStatus=2')],
      },
      { title: '直播间购物车', route: '/sp-live/live-room/cart', links: [link('购物车')] },
      {
        title: '主播主页',
        route: '/sp-live/anchor/index',
        links: [link('有预告', 'anchorId=71'), link('没有简介和预告', 'anchorId=72')],
      },
      { title: '直播回放', route: '/sp-live/live-room/replay-video', links: replays },
      {
        title: '回放浮层',
        route: '/sp-live/live-room/replay-cover',
        links: [{ ...link('直接打开', 'liveId=9007'), note: '会连同视频页一起打开' }],
      },
      { title: '直播回放（单页）', route: '/sp-live/live-room/replay', links: replays },
      {
        title: '直播广场',
        route: '/sp-marketing/live/livesquare',
        links: [
          link('列表'),
          link('直接生成海报', `roomId=${firstRoomId}`),
          link('扫码进入', `scene=${encodeURIComponent(`liveId=${firstRoomId},uid=6021`)}`),
        ],
      },
    ]
  },
}
