import { campaignShare } from '@/components/campaign/share'
import type { CampaignShare } from '@/components/campaign/share'

/** The mini program knows the pages of these offers without the first slash. */
export function offerShare(share: CampaignShare) {
  const data = campaignShare(share)
  return { ...data, miniPath: data.miniPath!.slice(1) }
}
