/*
 * Builds the share data of a reward campaign, whose title stands in for an empty description.
 */
import type { BuyReward } from '@/service/buy-reward'
import { offerShare } from '../../components/offer-share'

export const rewardShare = ({ id, shareDesc, title, shareImg }: BuyReward) =>
  offerShare({
    path: '/sp-marketing/buy-reward/index',
    query: { id },
    title: shareDesc || title,
    image: shareImg,
  })
