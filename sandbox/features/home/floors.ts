import type { HomeFloor } from '@/service/product'
import type { World } from '../../world.ts'
import { searchGoods } from '../catalogue/products.ts'

interface Activity {
  id: number
  name: string
  /** The search keyword that selects the activity's goods. */
  keyword: string
}

interface Floor extends HomeFloor {
  activityList: Activity[]
}

const floors: Floor[] = [
  {
    id: 1,
    floorName: '包袋精选',
    floorSubName: '每一只都装得下你的一天',
    activityList: [
      { id: 101, name: '手提包', keyword: '手提包' },
      { id: 102, name: '水桶包', keyword: '水桶包' },
      { id: 103, name: '帆布包', keyword: '帆布' },
      { id: 104, name: '卡包钱包', keyword: '卡包' },
    ],
  },
  {
    id: 2,
    floorName: '香氛与彩妆',
    floorSubName: '满300减40',
    activityList: [
      { id: 201, name: '唇妆', keyword: '唇' },
      { id: 202, name: '香水', keyword: '香水' },
    ],
  },
  {
    id: 3,
    floorName: '慢下来的家',
    activityList: [{ id: 301, name: '居家', keyword: '居家' }],
  },
]

/** The activities that themed product pages show. */
const themes: Activity[] = [{ id: 901, name: '新月系列', keyword: '新月' }]

export const homeFloors = (): HomeFloor[] =>
  floors.map((floor) => ({
    ...floor,
    activityList: floor.activityList.map(({ id, name }) => ({ id, name })),
  }))

export function activityGoods(world: World, id: number) {
  const activities = [...themes, ...floors.flatMap(({ activityList }) => activityList)]
  const activity = activities.find((one) => one.id === id)
  return activity ? searchGoods(world, activity.keyword) : []
}
