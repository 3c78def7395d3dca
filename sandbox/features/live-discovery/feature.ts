import type { Feature } from '../../panel/feature.ts'

const link = (label: string, query = '') => ({ label, query, as: 6022 })

export const feature: Feature = {
  title: '直播：列表与回放',
  pages: () => [
    {
      title: '直播列表',
      route: '/sp-live/live-room/list',
      links: [link('直播中'), link('直播预告', 'liveStatus=0'), link('直播回放', 'liveStatus=2')],
    },
    { title: '直播间购物车', route: '/sp-live/live-room/cart', links: [link('购物车')] },
  ],
}
