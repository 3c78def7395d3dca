/*
 * Answers a product's requests for its group-buys, its relay and the relay's latest buyers with
 * fixed samples. Groups and relay depend on whether the product takes part, giving an empty list
 * or null otherwise, while the records and photos are the same for every call. Only the groups'
 * end time follows the clock.
 */
import type {
  GroupBuy,
  groupRelay,
  groupRelayHead,
  groupRelayRecord,
  GroupRelayRecord,
  queryProductGroup,
} from '@/service/product'
import { GROUP_ORDER_STATE, GROUP_STATE, GROUP_TYPE } from '@/service/product/codes'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import { isPartOf } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'

/**
 * Returns a new array each time, so a caller may cut or change its own.
 */
const photos = () => [1, 2, 3, 4].map((number) => picture(`avatar-${number}.webp`))

/**
 * Keeps the date and replaces the time, so calls at 09:15 and 21:40 on one day give the same end.
 */
const endOfDay = (time: number) => `${shopTime(time).slice(0, 10)} 23:59:59`

/**
 * The figures of each group must agree. The first has 3 of 5 buyers, three photos and is still
 * forming; the second reaches its 8 with 4 real and 4 sham buyers, and shows photos for the real
 * ones only.
 */
const groupsOf = (now: number): GroupBuy[] => [
  {
    id: 1,
    groupName: '西湖区邻里团',
    groupType: GROUP_TYPE.FIXED_END,
    groupEndTime: endOfDay(now),
    state: GROUP_STATE.RUNNING,
    groupOrderState: GROUP_ORDER_STATE.FORMING,
    subGroupIndex: 1,
    realNum: 3,
    shamNum: 0,
    groupNum: 5,
    order: photos()
      .slice(1)
      .map((userPhoto, id) => ({ id, userPhoto })),
  },
  {
    id: 2,
    groupName: '滨江区邻里团',
    groupType: GROUP_TYPE.FIXED_END,
    groupEndTime: endOfDay(now),
    state: GROUP_STATE.RUNNING,
    groupOrderState: GROUP_ORDER_STATE.SUCCEEDED,
    subGroupIndex: 1,
    realNum: 4,
    shamNum: 4,
    groupNum: 8,
    order: photos().map((userPhoto, id) => ({ id, userPhoto })),
  },
]

/**
 * Names and photos are paired by index, so a fifth name would have no photo. The times run 3, 11,
 * 19 and 27 minutes.
 */
const relayRecords = (): GroupRelayRecord[] =>
  ['阿**', '林*', '南**', '小*'].map((userName, index) => ({
    buyerPhoto: photos()[index],
    userName,
    timeStr: `${3 + index * 8}分钟前`,
    productTitle: '不锈钢保温杯 500ml',
  }))

export const endpoints: Endpoints = {
  'POST /pym-activity/api/transform/zone_group/query/group': (
    call: ProductCall,
  ): Answer<typeof queryProductGroup> => (isPartOf(call, 'groupBuy') ? groupsOf(call.now) : []),

  'GET /pym-activity/api/auth/group_relay/goods/join': (
    call: ProductCall,
  ): Answer<typeof groupRelay> =>
    isPartOf(call, 'groupRelay') ? { id: 1, groupWebName: '一起接龙，第50单起人人返10元' } : null,

  'POST /pym-order-app/api/auth/group_relay_order/list/by_goods_id': (): Answer<
    typeof groupRelayRecord
  > => relayRecords(),

  'POST /pym-order-app/api/auth/group_relay_order/photo/list': (): Answer<typeof groupRelayHead> =>
    photos(),
}
