import type { LiveEngagementStats } from '@/service/live'

/** A plain count doesn't include this viewer yet; a shortened one ("1.2万") stays as it is. */
export const viewersWithOwn = ({ viewStr, viewingCount }: LiveEngagementStats) =>
  Number(viewStr) === Number(viewingCount) ? Number(viewingCount) + 1 : viewStr
