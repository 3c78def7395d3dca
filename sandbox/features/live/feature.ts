/*
 * Describes the live feature to the sandbox panel: the director's sections and links to three
 * pages, with the room page linked once for each kind of room state.
 */
import type { Feature } from '../../panel/feature.ts'
import { directorSections } from './director/sections.ts'

/**
 * The ids depend on the order in `samples.ts`, which counts from 9001: 9005 is the fifth sample,
 * the paused one, and 9007 the first of the past lives.
 */
const room = (label: string, liveId: number) => ({ label, query: `liveId=${liveId}`, as: 6022 })

export const feature: Feature = {
  title: '直播',
  sections: directorSections,
  pages: () => [
    {
      title: '直播间',
      route: '/sp-live/live-room/app',
      links: [
        room('直播中', 9001),
        room('直播中（HLS）', 9002),
        room('预告（图片）', 9003),
        room('预告（视频）', 9004),
        room('暂停', 9005),
        room('已关闭', 9006),
        room('已结束', 9007),
      ],
    },
    {
      title: '直播间浮层',
      route: '/sp-live/live-room/app-live-control',
      links: [{ ...room('直接打开', 9001), note: '会连同视频页一起打开' }],
    },
    {
      title: '直播间（单页）',
      route: '/sp-live/live-room/index',
      links: [{ label: '好友分享的链接', query: 'liveId=9001&sId=6021', as: 6022 }],
    },
  ],
}
