import { myCouponsUrl } from '@/components/user/coupon-urls'
import { $formatQuery } from '@/framework/utils/common'
import { push, redirect } from '@/kit/pages/stack'
import { myGiftsUrl } from '@/service/gift'
import { currentConfig } from '@/utils/common'
import { jump } from '@/utils/jump'

interface WonPrize {
  /** A `RewardType`. Campaigns that number their prize types translate their own codes. */
  type?: string | null
  /** The id of the lottery or of the certificate. */
  id?: number | string | null
}

interface OpenOptions {
  /** Where points are shown: on the points home or in the points records. */
  pointsPage?: 'home' | 'records'
  /** The link key of the certificate page. "loginH5" hands the login over to it. */
  certificateKey?: 'loginH5' | 'h5'
  /** Opens the prize's page in place of the current one. Not for certificates. */
  replace?: boolean
}

const pointsPages = {
  home: '/sp-marketing/integral/myintegral',
  records: '/sp-marketing/integral/index',
}

function prizeUrl({ type, id }: WonPrize, pointsPage: keyof typeof pointsPages) {
  switch (type) {
    case 'points':
      return pointsPages[pointsPage]
    case 'gift':
      return myGiftsUrl()
    case 'coupon':
      return myCouponsUrl
    case 'lottery':
      return `/sp-user/user/trantabledraw${$formatQuery({ lotteryId: id ?? '' })}`
    case 'avatarFrame':
      return '/sp-user/user/edit'
  }
}

/** Opens the page where a prize can be seen or used. Cash and unknown types have no such page. */
export async function openPrize(prize: WonPrize, options: OpenOptions = {}): Promise<void> {
  const { pointsPage = 'home', certificateKey = 'loginH5', replace } = options
  if (prize.type === 'achievement') {
    const url = `${currentConfig().zhuantiUrl}/report/cert-config/?certificateId=${prize.id ?? ''}`
    return jump({ key: certificateKey, value: { url } })
  }
  const url = prizeUrl(prize, pointsPage)
  if (url) await (replace ? redirect(url) : push(url))
}
