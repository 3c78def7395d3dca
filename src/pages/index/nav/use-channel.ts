import { reactive } from 'vue'
import { getActivityDetail, getNavDetail, getTodayLimitConfig, goodsCateList } from '@/service/home'
import type { GoodsCategory, NavDetail, SeckillActivity } from '@/service/home'
import { getProductList } from '@/service/product'
import type { SeckillGoods } from '@/service/product'
import { newestRun } from '@/utils/newest-run'
import type { ShareData } from '@/utils/wx-share'
import { activityShare, todayLimitShare, todayLimitTitle } from './shares'

export interface ChannelQuery {
  /** "active" for one activity, "todayLimit" for the goods that leave sale today. */
  pageType?: string
  /** Otherwise: the navigation's id, and the activity whose tab opens first. */
  id?: string
  aid?: string
  /** With "active": the activity's id. */
  typeValue?: string
}

type Mode = 'navigation' | 'activity' | 'todayLimit'

const todayLimitId = -1
const allCategories = -1

/** The state of a channel page. After a change of tab, category or order, call `loadGoods`. */
export function useChannel(share: (data: ShareData) => unknown) {
  let query: ChannelQuery = {}

  const channel = reactive({
    mode: 'navigation' as Mode,
    record: undefined as NavDetail | undefined,
    tabIndex: 0,
    activity: undefined as Partial<SeckillActivity> | undefined,
    categories: [] as GoodsCategory[],
    categoryIndex: 0,
    /** Empty stands for the first category. */
    cateId: allCategories as number | '',
    sortType: '' as number | '',
    open,
    chooseTab,
    chooseCategory,
    loadGoods,
  })

  function open(pageQuery: ChannelQuery) {
    query = pageQuery
    if (query.pageType === 'active') channel.mode = 'activity'
    if (query.pageType === 'todayLimit') openTodayLimit()
  }

  /** The goods don't wait for the categories and the head picture, and do without them. */
  function openTodayLimit() {
    channel.mode = 'todayLimit'
    channel.record = { navName: todayLimitTitle }
    channel.activity = {}
    goodsCateList(todayLimitId).then(
      (list) => (channel.categories = list ?? []),
      () => {},
    )
    getTodayLimitConfig().then(
      (config) => {
        channel.record = { navName: todayLimitTitle, headImage: config?.image, jump: config?.jump }
        share(todayLimitShare(config ?? {}))
      },
      () => {},
    )
  }

  function chooseTab(tabIndex: number) {
    Object.assign(channel, {
      tabIndex,
      activity: undefined,
      categories: [],
      categoryIndex: 0,
      cateId: '',
    })
  }

  function chooseCategory(index: number) {
    channel.categoryIndex = index
    channel.cateId = channel.categories[index]!.cateId
  }

  /** First loads what is still missing, so that a retry mends whichever step has failed. */
  async function loadGoods(): Promise<SeckillGoods[]> {
    const isNewest = newestRun(channel, 'goods')
    if (channel.mode === 'navigation' && !channel.record) await loadNavigation(isNewest)
    const id = activityId()
    if (id === undefined || !isNewest()) return []
    if (!channel.activity) await loadActivity(id, isNewest)
    if (!isNewest()) return []
    const cateId = channel.cateId || channel.categories[0]?.cateId
    return getProductList(id, 'other', cateId, channel.sortType)
  }

  function activityId() {
    if (channel.mode === 'todayLimit') return todayLimitId
    if (channel.mode === 'activity') return query.typeValue
    return channel.record?.activityList?.[channel.tabIndex]?.id
  }

  async function loadNavigation(isNewest: () => boolean) {
    const record = (await getNavDetail(query.id ?? '')) ?? {}
    if (!isNewest()) return
    channel.record = record
    const shared = record.activityList?.findIndex(({ id }) => String(id) === String(query.aid))
    chooseTab(Math.max(0, shared ?? 0))
  }

  async function loadActivity(id: number | string, isNewest: () => boolean) {
    const activity: Partial<SeckillActivity> = (await getActivityDetail(id)) ?? {}
    const categories = activity.cateFilter && isNewest() ? await goodsCateList(id) : []
    if (!isNewest()) return
    Object.assign(channel, { activity, categories: categories ?? [] })
    const isAlone = channel.mode === 'activity'
    if (isAlone) channel.record = { ...activity, navName: activity.name }
    share(
      activityShare(
        activity,
        isAlone ? { pageType: 'active', typeValue: id } : { id: query.id, aid: id },
      ),
    )
  }

  return channel
}
