/*
 * Answers the list of activity banners from one fixed map. Each key names both a picture under
 * `activities` and, through its value, the page to open, so a new banner needs an entry and a
 * picture of the same name. The banners appear in the order in which the entries are written.
 */
import type { getHotList } from '@/service/hot-activity'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { pageLink } from '../../links.ts'
import { picture } from '../../pictures.ts'
import { videoSale } from './sales.ts'

/** The page behind each banner, by the banner's picture. */
const routes = {
  freezing: '/sp-marketing/product/freezing-price',
  'group-buy': '/sp-marketing/product/collage-list',
  videos: `/sp-marketing/goods/video?activityId=${videoSale.id}`,
  health: '/sp-order/healthy/recommend?recordCode=H1001',
  ranking: '/sp-marketing/consume-rank/list',
  'buy-reward': '/sp-marketing/buy-reward/index?id=1',
  relay: '/sp-user/user/jielongActive?jielongId=1',
}

export const endpoints: Endpoints = {
  'POST /pym-activity/api/transform/hot_activity_config/list': (): Answer<typeof getHotList> =>
    Object.entries(routes).map(([name, route]) => ({
      imageUrl: picture(`activities/${name}.webp`),
      jumpUrl: pageLink(route),
    })),
}
