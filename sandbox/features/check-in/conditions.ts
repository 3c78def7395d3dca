/*
 * Works out whether a member meets a campaign's conditions, records page visits and lists the
 * goods in question. The same `conditionsOf` answers the client and serves the check-in itself, so
 * both see the same state. It reads the list that visit reports add to, so a visit must be
 * reported before the check-in.
 */
import type { checkCondition } from '@/service/check-in'
import type { BrowseReport, getshopList, reportBrowse } from '@/service/check-in-browse'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import type { World } from '../../world.ts'
import { periodOf } from '../campaigns/schedule.ts'
import { shopGoods } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'
import { paidOrdersOf } from '../orders/bought.ts'
import { browsersOf, campaignOf } from './book.ts'
import type { Campaign } from './campaigns.ts'

const goodsOf = (world: World, campaign: Campaign) =>
  shopGoods(world).filter(({ category }) => category === campaign.category)

/** Orders count from the campaign's start, as long as they aren't cancelled or refunded. */
export function conditionsOf(world: World, campaign: Campaign, uid: number) {
  // The campaign's own start, not the later first check-in day, so orders paid in the lead days
  // count.
  const { start } = periodOf(world, campaign)
  const orders = paidOrdersOf(world, uid).filter(({ payTime }) => payTime! >= start)
  const boughtIds = orders.flatMap(({ lines }) => lines.map(({ goodsId }) => goodsId))
  // A condition that the campaign doesn't set is met: without `orders`, even zero orders reach the
  // needed 0.
  return {
    orderQty: orders.length >= (campaign.orders ?? 0),
    browsePage: !campaign.browse || browsersOf(world, campaign).includes(uid),
    productBuy:
      !campaign.category || goodsOf(world, campaign).some(({ id }) => boughtIds.includes(id)),
  }
}

export const endpoints: Endpoints = {
  'POST /pym-activity/api/auth/crowd_clock/get/submit_condition': ({
    world,
    account,
    fields,
  }: Call): Answer<typeof checkCondition> =>
    conditionsOf(world, campaignOf(fields.id), account.uid),

  'POST /pym-activity/api/auth/crowd_clock/report/event_browse_page'({
    world,
    account: { uid },
    fields,
  }: Call<BrowseReport>): Answer<typeof reportBrowse> {
    const campaign = campaignOf(fields.clockId)
    // Without a `browse` condition this is undefined, so the report is refused as well.
    const isLongEnough = campaign.browse && fields.conditionTime >= campaign.browse.seconds
    if (!isLongEnough) throw new Refusal('浏览时长不足')
    // A uid is stored once and without a day, so one long enough visit also counts on later days.
    if (!browsersOf(world, campaign).includes(uid)) browsersOf(world, campaign).push(uid)
  },

  'POST /pym-activity/api/auth/crowd_clock/product_list'({
    world,
    fields,
    now,
  }: Call<Paging & { clockId: string }>): Answer<typeof getshopList> {
    const rows = goodsOf(world, campaignOf(fields.clockId)).map((goods) => goodsRow(goods, now))
    return pageOf(rows, fields)
  },
}
