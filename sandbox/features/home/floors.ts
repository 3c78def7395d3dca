import type { HomeFloor } from '@/service/product'
import { activityTabs } from './activities.ts'

/** Their layouts are in the home style. */
export const homeFloors = (): HomeFloor[] => [
  {
    id: 1,
    floorName: '包袋精选',
    floorSubName: '每一只都装得下你的一天',
    activityList: activityTabs([101, 102, 103, 104]),
  },
  {
    id: 2,
    floorName: '香氛与彩妆',
    floorSubName: '满300减40',
    activityList: activityTabs([201, 202]),
  },
  {
    id: 4,
    floorName: '心意礼盒',
    floorSubName: '替你包好，附手写卡片',
    activityList: activityTabs([401]),
  },
  { id: 3, floorName: '慢下来的家', activityList: activityTabs([301]) },
  { id: 5, floorName: '轻装出门', activityList: activityTabs([501, 502]) },
]
