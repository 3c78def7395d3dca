import type {
  BannerAnswer,
  getHomeFlowNew,
  getLuckyBagPopup,
  healthyEnterShow,
  requestBannerList,
  requestHomeConfig,
} from '@/service/home'
import type { requestStartPage } from '@/service/user/user'
import type { requestVisitReport } from '@/service/visitor'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { topicLink } from '../../links.ts'
import { picture } from '../../pictures.ts'
import { homeStyle } from './home-style.ts'

const navigation = (id: number, navName: string, name: string) => ({
  id,
  navName,
  navIcon: picture(`nav/${name}.webp`),
})

/** The background colour matches the picture's top edge. */
const banner = (id: number, name: string, background: string, isLight = true): BannerAnswer => ({
  id,
  image: background,
  backImg: picture(`banner-${name}.webp`),
  jump: topicLink(name),
  color: Number(isLight),
})

export const endpoints: Endpoints = {
  'GET /pym-common/api/terminal/app_start_page': (): Answer<typeof requestStartPage> => ({
    showUrl: picture('video/live-style-720.webp'),
    jump: topicLink('trip'),
  }),

  'GET /pym-marketing/api/transform/home/v2/config': (): Answer<typeof requestHomeConfig> => ({
    navigations: [
      navigation(1, '包袋', 'bags'),
      navigation(2, '美妆', 'beauty'),
      navigation(3, '配饰', 'accessories'),
      navigation(4, '鞋履', 'shoes'),
      navigation(5, '居家', 'home'),
    ],
    styleJson: JSON.stringify(homeStyle()),
  }),

  'GET /pym-marketing/api/transform/home/user/banner/list': (): Answer<
    typeof requestBannerList
  > => [
    banner(1, 'trip', '#f4e7d3'),
    banner(2, 'beauty', '#fae6df'),
    banner(3, 'home', '#e3efeb'),
    banner(4, 'member', '#097376', false),
  ],

  'POST /pym-activity/api/auth/lucky_bag_lottery/index/lottery': (): Answer<
    typeof getLuckyBagPopup
  > => null,

  'POST /pym-activity/api/transform/suspended/window/config/detail': (): Answer<
    typeof getHomeFlowNew
  > => null,

  'GET /pym-health/api/health/button/show': (): Answer<typeof healthyEnterShow> => 0,

  'POST /pym-user/api/auth/user/visitor/report': (): Answer<typeof requestVisitReport> => null,
}
