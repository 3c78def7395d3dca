/*
 * Builds the data of a share card, with one path serving both the web link and the mini program.
 */
import { giveLink } from '@/components/user/coupon-urls'
import type { GiveLinkQuery } from '@/components/user/coupon-urls'
import { store } from '@/framework/store'
import { currentConfig } from '@/utils/common'

const defaultPicture = `${import.meta.env.VITE_IMAGE_HOST}/coupon-share.jpg`

/** The card that leads a friend to a give. */
export function giveShareData(title: string, picture: string | undefined, query: GiveLinkQuery) {
  // `uid` comes after the spread, so the current user's id wins over one in the query.
  const miniPath = giveLink({ ...query, uid: store.user.myUserId || '' })
  // `||` also replaces an empty picture.
  const imgUrl = picture || defaultPicture
  const link = currentConfig().qov + miniPath
  return { title, desc: '', link, imgUrl, miniTitle: title, miniPath, miniImage: imgUrl }
}
