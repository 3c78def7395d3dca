import { campaignShare } from '@/components/campaign/share'
import { $formatQuery } from '@/framework/utils/common'
import type { PageQuery } from '@/kit/pages/address'
import type { GroupBuy } from '@/service/product'

export const groupSharePicture = `${import.meta.env.VITE_IMAGE_HOST}/group-share.png`

export const groupTitle = ({ groupWebName, groupName }: GroupBuy) => groupWebName || groupName

export function groupShare(group: GroupBuy) {
  const title = group.plug?.shareTitle || groupTitle(group)
  return campaignShare({
    path: '/sp-marketing/product/collage-detail',
    query: { id: group.id },
    title,
    desc: title,
    image: group.plug?.shareImages || groupSharePicture,
  })
}

/** The query of the page that shows a group's members. */
export interface SubGroupQuery {
  groupId: number
  subGroupIndex?: number
}

/** The query of the page that shows a group's goods, and what a purchase in the group needs. */
export interface GroupOffer extends SubGroupQuery {
  endTime?: string
}

export const groupGoodsUrl = (query: GroupOffer) =>
  `/sp-marketing/product/collage-goods${$formatQuery(query)}`

export const groupMembersUrl = (query: SubGroupQuery) =>
  `/sp-marketing/product/collage-user${$formatQuery(query)}`

export const readSubGroup = ({ groupId, subGroupIndex }: PageQuery): SubGroupQuery => ({
  groupId: Number(groupId),
  subGroupIndex: subGroupIndex ? Number(subGroupIndex) : undefined,
})
