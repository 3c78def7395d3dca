/*
 * Holds the channels of the shop and answers the requests for a channel, an activity, its
 * categories and the goods that leave today. The same channel list feeds the home page through
 * homeNavigations and the channel page through its endpoint. Activities are listed by id alone,
 * and activities.ts supplies their tabs, goods and categories.
 */
import type {
  getActivityDetail,
  getNavDetail,
  getTodayLimitConfig,
  goodsCateList,
  HomeNavigation,
} from '@/service/home'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { topicLink } from '../../links.ts'
import { picture } from '../../pictures.ts'
import { activityCategories, activityGoods, activityTabs, findActivity } from './activities.ts'

interface Navigation {
  id: number
  navName: string
  navSubName?: string
  /** Without one it isn't on the home page. */
  icon?: string
  /** The topic that its head picture shows and opens. */
  topic?: string
  /**
   * Activity ids, which activityTabs turns into tabs. The list may be empty.
   */
  activities: number[]
}

/**
 * The last channel has no icon and no activities, so it can be opened by its id but doesn't appear
 * on the home page.
 */
const navigations: Navigation[] = [
  { id: 1, navName: '包袋', icon: 'bags', topic: 'trip', activities: [611, 901, 103, 104] },
  { id: 2, navName: '美妆', icon: 'beauty', topic: 'beauty', activities: [201, 202, 621] },
  { id: 3, navName: '配饰', navSubName: '点到为止的心思', icon: 'accessories', activities: [631] },
  { id: 4, navName: '鞋履', navSubName: '走多远都不累', icon: 'shoes', activities: [641] },
  { id: 5, navName: '居家', icon: 'home', activities: [651] },
  { id: 6, navName: '童装', navSubName: '正在挑选，敬请期待', activities: [] },
]

/**
 * Returning an empty array drops a channel without an icon, so the six channels give five entries.
 */
export const homeNavigations = (): HomeNavigation[] =>
  navigations.flatMap(({ id, navName, icon }) =>
    icon ? { id, navName, navIcon: picture(`nav/${icon}.webp`) } : [],
  )

const headPicture = (name: string) => picture(`sized/w750h300/${name}.webp`)

type ActivityCall = Call<{ seckillId: string }>

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/navigation/:id'({ fields }: Call): Answer<typeof getNavDetail> {
    // The id comes from the path as a string. One that isn't a number becomes NaN and ends in the
    // refusal below.
    const navigation = navigations.find(({ id }) => id === Number(fields.id))
    if (!navigation) throw new Refusal('该频道已下线')
    const { navName, navSubName, topic, activities } = navigation
    // Without a topic this is undefined, and spreading undefined adds no fields, so the answer has
    // neither a head image nor a jump.
    const head = topic && { headImage: headPicture(topic), jump: topicLink(topic) }
    return { navName, navSubName, ...head, activityList: activityTabs(activities) }
  },

  'GET /pym-marketing/api/seckill/activity/get'({
    world,
    fields,
  }: ActivityCall): Answer<typeof getActivityDetail> {
    const activity = findActivity(Number(fields.seckillId))
    if (!activity) throw new Refusal('活动不存在或已结束')
    const { id, name, cateStyle } = activity
    // No category is passed, so the share text counts the goods of the whole activity.
    const goods = activityGoods(world, id)
    // The filter flag is 1 exactly when the activity has a cateStyle. An activity without goods
    // has no share picture, since goods[0] is then undefined.
    return {
      id,
      name,
      cateFilter: Number(!!cateStyle),
      cateStyle,
      shareTitle: `${name}，正在特卖`,
      shareDesc: `${goods.length}件好物等你来挑`,
      shareImgUrl: goods[0] && picture(`goods/${goods[0].picture}.webp`),
    }
  },

  'GET /pym-marketing/api/transform/home/seckill/goods_cate_list': ({
    world,
    fields,
  }: ActivityCall): Answer<typeof goodsCateList> =>
    activityCategories(world, Number(fields.seckillId)),

  'GET /pym-marketing/api/seckill/goods/stop_sale_today/config': (): Answer<
    typeof getTodayLimitConfig
  > => ({
    image: headPicture('ending'),
    jump: topicLink('member'),
    shareTitle: '今天过后就下架',
    shareDesc: '喜欢的别再等了',
    shareImage: picture('goods/watch-rose.webp'),
  }),
}
