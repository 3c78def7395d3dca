import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { jump } from '@/utils/jump'
import type { CheckInActivity } from './check-in'
import type { SeckillGoods } from './product'

export interface BrowseReport {
  clockId: number
  /** In seconds. */
  conditionTime: number
  /** As JSON text. */
  conditionPage: string
}

/** The campaign whose browse condition waits for the next page that has the counter. */
let activityInfo: CheckInActivity | null = null

export function goBrowse(activity: CheckInActivity) {
  activityInfo = activity
  return jump(activity.conditionPage)
}

/** Hands the waiting condition out once, as the report to send when its time is up. */
export function takeBrowseCondition(): BrowseReport | undefined {
  if (!activityInfo?.conditionPageTimes) return
  const { id, conditionPageTimes, conditionPage } = activityInfo
  activityInfo = null
  return {
    clockId: id,
    conditionTime: conditionPageTimes,
    conditionPage: JSON.stringify(conditionPage),
  }
}

export const reportBrowse = (data: BrowseReport) =>
  service.postJson<unknown>({
    url: '/pym-activity/api/auth/crowd_clock/report/event_browse_page',
    data,
  })

/** The goods whose purchase fulfils a check-in's condition. */
export const getshopList = ({ clockId, pageNum }: { clockId?: number; pageNum: number }) =>
  service.postForm<PageResult<SeckillGoods>>({
    url: '/pym-activity/api/auth/crowd_clock/product_list',
    data: { clockId, pageNum, pageSize: 20 },
  })
