/*
 * Answers the requests that the home page makes as it opens: the start picture, the layout config,
 * the banners and the details of a shop's owner. The config gathers the navigations, the picture
 * columns and the style from their own modules. Of these, just the style depends on the caller,
 * through isFestive. Nothing is stored here.
 */
import type {
  BannerAnswer,
  healthyEnterShow,
  requestBannerList,
  requestHomeConfig,
  requestShopInfo,
} from '@/service/home'
import type { requestStartPage } from '@/service/user/user'
import type { requestVisitReport } from '@/service/visitor'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { topicLink } from '../../links.ts'
import { picture } from '../../pictures.ts'
import { accounts } from '../account/accounts.ts'
import { homeColumns } from './columns.ts'
import { isFestive } from './decorations.ts'
import { homeStyle } from './home-style.ts'
import { homeNavigations } from './navigations.ts'

/** The background colour matches the picture's top edge. */
const banner = (id: number, name: string, background: string, isLight = true): BannerAnswer => ({
  id,
  image: background,
  backImg: picture(`banner-${name}.webp`),
  jump: topicLink(name),
  color: Number(isLight),
})

/**
 * The style is serialized before it goes into the answer, so a reader has to parse it a second
 * time. Of the banners, 'member' alone passes false for isLight and so gets colour 0, while the
 * others get 1.
 */
export const endpoints: Endpoints = {
  'GET /pym-common/api/terminal/app_start_page': (): Answer<typeof requestStartPage> => ({
    showUrl: picture('video/live-style-720.webp'),
    jump: topicLink('trip'),
  }),

  'GET /pym-marketing/api/transform/home/v2/config': (
    call: Call,
  ): Answer<typeof requestHomeConfig> => ({
    navigations: homeNavigations(),
    channelConfigs: homeColumns(),
    styleJson: JSON.stringify(homeStyle(isFestive(call))),
  }),

  'GET /pym-marketing/api/transform/home/user/banner/list': (): Answer<
    typeof requestBannerList
  > => [
    banner(1, 'trip', '#f4e7d3'),
    banner(2, 'beauty', '#fae6df'),
    banner(3, 'home', '#e3efeb'),
    banner(4, 'member', '#097376', false),
  ],

  'POST /pym-pay-account/api/shopkeeper/query_shop_info'({
    world,
    fields,
  }: Call): Answer<typeof requestShopInfo> {
    // The field is converted because the comparison is strict. A missing uid becomes NaN, which
    // equals no account's uid, so the answer is null.
    const owner = accounts(world).find(({ uid }) => uid === Number(fields.uid))
    if (!owner) return null
    return { userName: owner.userName, userPhoto: owner.userPhoto, shopSuffix: '的小店' }
  },

  'GET /pym-health/api/health/button/show': (): Answer<typeof healthyEnterShow> => 0,

  'POST /pym-user/api/auth/user/visitor/report': (): Answer<typeof requestVisitReport> => null,
}
