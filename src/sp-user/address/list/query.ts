/*
 * Reads the address list's query into typed settings, and applies a newly picked region to the
 * overseas choice. Query values are text, so flags, ids and JSON records are converted here, with
 * a fallback for those that are missing or unreadable.
 */
import type { OrderSummary } from '@/components/address/urls'
import type { PageQuery } from '@/kit/pages/address'
import type { OverseaArea, OverseaData } from '@/service/address'
import type { AddressEditPrecheck } from '@/service/order'

/** The overseas choice while it is being made: a region may have no channel yet. */
export type OverseaDraft = Partial<OverseaData>

function readRecord<Fields>(json?: string): Fields | undefined {
  try {
    // A missing value makes `JSON.parse` throw and a stored `null` becomes undefined, so callers
    // meet one kind of absence.
    return JSON.parse(json!) ?? undefined
  } catch {
    return undefined
  }
}

export function readListQuery(query: PageQuery) {
  const hasOverseaTab = query.overseaPackageSupport === '1'
  // Without the tab, any overseas choice in the query is ignored.
  const overseaData = hasOverseaTab ? readRecord<OverseaDraft>(query.overseaData) : undefined
  return {
    isSelecting: query.type === 'select',
    addressType: query.addressType,
    selectedId: Number(query.selectedAddrId) || 0,
    order: readRecord<OrderSummary>(query.order),
    precheck: readRecord<AddressEditPrecheck>(query.buyBrandInfo) ?? {},
    hasOverseaTab,
    overseaData,
    isOverseaShown: hasOverseaTab && Boolean(overseaData?.addressId || query.isOverseas),
  }
}

/** A region's only channel is chosen with it. */
export function withArea(draft: OverseaDraft | undefined, area: OverseaArea): OverseaDraft {
  // With several channels or none, the empty strings below overwrite the draft's channel, which
  // belonged to the previous region.
  const only = area.overseaChannelList?.length === 1 ? area.overseaChannelList[0] : undefined
  return {
    ...draft,
    area,
    channel: only?.overseaPackageChannel ?? '',
    channelName: only?.overseaPackageChannelName ?? '',
  }
}
