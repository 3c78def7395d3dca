/*
 * Window settings for the live pages, most of them built from the kinds that rooms, players and
 * overlays share.
 */
import { live, livePlayer, overlay, refreshed } from './kinds'
import type { PageTable } from './kinds'

/**
 * The routes test names both overlays and the refreshed cart, so changing their kind means
 * changing it too.
 */
export const livePages: PageTable = {
  '/sp-live/live-room/index': live(),
  '/sp-live/live-room/app': livePlayer,
  '/sp-live/live-room/list': '直播广场',
  '/sp-live/live-room/replay': live('讲解回放'),
  '/sp-live/live-room/cart': refreshed('购物车'),
  '/sp-live/live-room/app-live-control': overlay,
  '/sp-live/live-room/replay-video': livePlayer,
  '/sp-live/live-room/replay-cover': overlay,
  '/sp-live/anchor/index': '主播主页',
}
