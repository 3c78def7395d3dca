/*
 * Answers the requests of the relay page and of the product pages that advertise a relay. The
 * relay page names its relay by id and gets its details, goods and records; a product page names a
 * product, from which the running relay is found. Both sides take their records from recordsOf, so
 * a paid order shows up in either. The one thing stored here is who has looked at each relay.
 */
import type { activityDetail, getGoodsList, getRecordList } from '@/service/group-relay'
import { GROUP_RELAY_STATUS } from '@/service/offer-codes'
import type { groupRelay, groupRelayHead, groupRelayRecord } from '@/service/product'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { table } from '../../world.ts'
import { neighbour } from '../account/neighbours.ts'
import { phaseOf, timeTexts } from '../campaigns/schedule.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { offerOf } from '../catalogue/rows.ts'
import { goodsOf, recordsOf, relays, requireRelay } from './relays.ts'

/** The uids of those who have looked, by relay. */
const visitors = table('relayVisitors', (): Record<number, number[]> => ({}))

/**
 * Stands in for the visits of people without an account: 41 neighbours give 1,271.
 */
const VISITS_PER_NEIGHBOUR = 31

function relayPage<Row>(rows: Row[], paging: Paging) {
  // The page size may be text, hence Number. With 45 rows and a size of 20 there are 3 pages; with
  // no rows there are 0.
  return {
    list: pageOf(rows, paging).list,
    pages: Math.ceil(rows.length / Number(paging.pageSize)),
  }
}

/** Only some goods advertise their relay. */
function advertisedRelay(call: ProductCall) {
  const { category, traits } = requireProduct(call)
  if (!traits.includes('groupRelay')) return
  // The first match in the order of `relays` wins. Categories may overlap, as 鞋履 does in relays 1
  // and 2, so the phase matters as well.
  return relays.find(
    (relay) => relay.categories.includes(category) && phaseOf(call.world, relay) === 'RUNNING',
  )
}

/**
 * Serves both the record list and the photo list, which keeps the photos in step with the records.
 */
function latestRecords(call: ProductCall) {
  const relay = advertisedRelay(call)
  return relay ? recordsOf(call.world, relay).slice(0, 4) : []
}

export const endpoints: Endpoints = {
  'POST /pym-activity/api/auth/group_relay/info'({
    world,
    account,
    fields,
  }: Call): Answer<typeof activityDetail> {
    const relay = requireRelay(fields.id)
    const { id, name, size, neighbours } = relay
    // Stored before the count below, so the caller's own visit is included. The set keeps a
    // repeated visit from counting twice, and on the first visit to a relay it starts out empty.
    // The first visitor of relay 1 sees 1,271 + 1 = 1,272.
    const seenBy = (visitors(world)[id] = [...new Set(visitors(world)[id]).add(account.uid)])
    const { startTime, endTime } = timeTexts(world, relay)
    return {
      id,
      groupName: name,
      groupStatus: GROUP_RELAY_STATUS[phaseOf(world, relay)],
      groupStartTime: startTime,
      groupEndTime: endTime,
      successNum: recordsOf(world, relay).length,
      browseNum: neighbours * VISITS_PER_NEIGHBOUR + seenBy.length,
      groupNum: size,
      visitUserList: [account, ...(neighbours ? [2, 5, 7].map(neighbour) : [])].map(
        ({ userName, userPhoto }) => ({ userPhoto, description: `${userName} 刚刚看过` }),
      ),
      description: `<p>每付款一单记一次接龙，满${size}人开团。付款后两天内发货。</p>`,
    }
  },

  /** The goods that the user came from stands first. */
  'POST /pym-activity/api/auth/group_relay/goods/list'({
    world,
    now,
    fields,
  }: Call<Paging & { groupId: string; goodsId: string }>): Answer<typeof getGoodsList> {
    // Gives 1 for the product that the user came from and 0 for the rest. The sort is stable, so
    // the others keep their order, and without a `goodsId` nothing moves.
    const isFirst = ({ id }: { id: number }) => Number(id === Number(fields.goodsId))
    // Sorting in place is harmless, since goodsOf builds a new array each time.
    const goods = goodsOf(world, requireRelay(fields.groupId)).sort(
      (one, other) => isFirst(other) - isFirst(one),
    )
    return relayPage(
      goods.map((product) => ({ ...offerOf(product, now), goodsId: product.id })),
      fields,
    )
  },

  'POST /pym-order-app/api/auth/group_relay_order/record/page': ({
    world,
    fields,
  }: Call<Paging & { groupRelayId: string }>): Answer<typeof getRecordList> =>
    relayPage(recordsOf(world, requireRelay(fields.groupRelayId)), fields),

  'GET /pym-activity/api/auth/group_relay/goods/join'(
    call: ProductCall,
  ): Answer<typeof groupRelay> {
    const relay = advertisedRelay(call)
    return relay ? { id: relay.id, groupName: relay.name } : null
  },

  'POST /pym-order-app/api/auth/group_relay_order/list/by_goods_id': (
    call: ProductCall,
  ): Answer<typeof groupRelayRecord> => latestRecords(call),

  'POST /pym-order-app/api/auth/group_relay_order/photo/list': (
    call: ProductCall,
  ): Answer<typeof groupRelayHead> => latestRecords(call).map(({ buyerPhoto }) => buyerPhoto!),
}
