import { store } from '@/framework/store'
import { currentConfig } from '@/utils/common'
import type { ShareData } from '@/utils/wx-share'

export interface CampaignShare {
  /** The route of the page that the share opens. */
  path: string
  /** Plain values; they are encoded here. */
  query?: Record<string, string | number | null | undefined>
  title?: string | null
  desc?: string | null
  /** Without one, the shop's picture is shared. */
  image?: string | null
}

/** What a campaign page passes to `$updateShareData`. Both links end in the sharer's `uid`. */
export function campaignShare({ path, query, title, desc, image }: CampaignShare): ShareData {
  const fields = Object.entries({ ...query, uid: store.user.myUserId || '' })
  const search = fields.map(([key, value]) => `${key}=${encodeURIComponent(value ?? '')}`)
  const miniPath = `${path}?${search.join('&')}`
  return {
    title: title ?? '',
    desc: desc ?? '',
    link: currentConfig().qov + miniPath,
    imgUrl: image ?? '',
    miniTitle: title ?? '',
    miniPath,
    miniImage: image ?? '',
  }
}
