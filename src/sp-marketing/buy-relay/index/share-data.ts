/*
 * Builds what a shared relay shows and where it leads. The fallbacks use `||`, so an empty title
 * or image gives way too; `miniImage` falls back to a logo of its own.
 */
import { campaignShare } from '@/components/campaign/share'
import type { GroupRelayDetail } from '@/service/group-relay'

const { VITE_SHOP_LOGO: logo, VITE_SHOP_MINI_LOGO: miniLogo } = import.meta.env

export const relayShare = ({
  id,
  shareTitle,
  shareImage,
  groupWebName,
  groupName,
}: GroupRelayDetail) => ({
  ...campaignShare({
    path: '/sp-marketing/buy-relay/index',
    query: { jielongGroupId: id },
    title: shareTitle || groupWebName || groupName,
    image: shareImage || logo,
  }),
  miniImage: shareImage || miniLogo,
})
