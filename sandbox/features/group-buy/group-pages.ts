/*
 * Answers the group-buy requests: the groups of one product, a paged list of running groups, and
 * one group's detail, goods and members. The two lists start from the groups running at the time
 * of the call, while the other three look up one group by the id in the request, running or not.
 * Nothing here changes the world; each answer is worked out from it anew.
 */
import type {
  queryAllGroup,
  queryGroupDetail,
  queryGroupGoodsList,
  queryGroupUser,
  queryProductGroup,
} from '@/service/product'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { shopTime } from '../../shop-time.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { findProduct } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'
import { describeGroup, goodsOf } from './describe.ts'
import { groups, hasEnded, requireGroup } from './groups.ts'
import { membersOf } from './members.ts'

/**
 * Applies no order of its own, so both lists follow the table. A group counts from its start time
 * itself, but no longer at its end time.
 */
const runningGroups = ({ world, now }: Call<unknown>) =>
  groups(world).filter((group) => group.startTime <= now && !hasEnded(world, group))

export const endpoints: Endpoints = {
  /** Only some goods advertise their groups; the others are found in the zone. */
  'POST /pym-activity/api/transform/zone_group/query/group'(
    call: ProductCall,
  ): Answer<typeof queryProductGroup> {
    const { id, traits } = requireProduct(call)
    // The trait is tested before the groups, so a product without it gets an empty list even if a
    // running group includes it.
    if (!traits.includes('groupBuy')) return []
    const own = runningGroups(call).filter(({ goodsIds }) => goodsIds.includes(id))
    return own.map((group) => describeGroup(call, group))
  },

  'POST /pym-activity/api/zone_group/query/allgroup'(
    call: Call<Paging>,
  ): Answer<typeof queryAllGroup> {
    // The page is cut first, so only its groups are described.
    const { list, total } = pageOf(runningGroups(call), call.fields)
    return { list: list.map((group) => describeGroup(call, group)), total }
  },

  'POST /pym-activity/api/transform/zone_group/query/id': (
    call: Call,
  ): Answer<typeof queryGroupDetail> =>
    describeGroup(call, requireGroup(call.world, call.fields.id), call.fields.orderNo),

  'POST /pym-activity/api/transform/zone_group/query/goods': ({
    world,
    now,
    fields,
  }: Call): Answer<typeof queryGroupGoodsList> =>
    goodsOf(world, requireGroup(world, fields.groupId)).map((product) => goodsRow(product, now)),

  'POST /pym-activity/api/zone_group/query/user'({
    world,
    fields,
  }: Call<Paging & { groupId: string; subGroupIndex: string }>): Answer<typeof queryGroupUser> {
    // The index arrives as text, and membersOf compares it strictly, so without Number nobody
    // would match.
    const members = membersOf(
      world,
      requireGroup(world, fields.groupId),
      Number(fields.subGroupIndex),
    )
    // Members come newest first, so ids count down: of five, the newest gets 5 and the oldest 1.
    // Numbering before paging keeps the ids running on across pages.
    const rows = members.map(({ userName, userPhoto, goodsId, time }, index) => ({
      id: members.length - index,
      userName,
      userPhoto,
      createTimeStr: shopTime(time).slice(5, 16),
      productName: findProduct(world, goodsId)!.title,
    }))
    return pageOf(rows, fields)
  },
}
