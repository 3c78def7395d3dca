/*
 * Turns a channel's settings into share data through `campaignShare`, with the address parameters
 * that reopen the same view.
 */
import { campaignShare } from '@/components/campaign/share'
import type { CampaignShare } from '@/components/campaign/share'
import type { SeckillActivity, TodayLimitConfig } from '@/service/home'

const path = '/pages/index/nav'

export const todayLimitTitle = '今日下架'

export const todayLimitShare = ({ shareTitle, shareDesc, shareImage }: TodayLimitConfig) =>
  campaignShare({
    path,
    query: { pageType: 'todayLimit' },
    title: shareTitle || todayLimitTitle,
    desc: shareDesc,
    image: shareImage,
  })

/**
 * The caller chooses `query`: a single activity or a tab within a navigation. An empty
 * `shareTitle` also falls back to the name.
 */
export const activityShare = (
  { name, shareTitle, shareDesc, shareImgUrl }: Partial<SeckillActivity>,
  query: CampaignShare['query'],
) => campaignShare({ path, query, title: shareTitle || name, desc: shareDesc, image: shareImgUrl })
