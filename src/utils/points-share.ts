/*
 * Builds what is shared from the points pages. The web link and the mini program use the same
 * path, which carries the sharer's user id.
 */
import { store } from '@/framework/store'
import { currentConfig } from './common'
import type { ShareData } from './wx-share'

const { VITE_IMAGE_HOST: pictures } = import.meta.env

/** The share data of the points pages. */
export function pointsShare(): ShareData {
  // Without a user the `uid` field stays in the path but is empty.
  const path = `/sp-marketing/integral/myintegral?uid=${store.user.myUserId || ''}`
  return {
    title: '积分商城',
    desc: '让点滴积累变成生活的小确幸',
    link: currentConfig().qov + path,
    imgUrl: `${pictures}/points.png`,
    miniTitle: '积分商城',
    miniPath: path,
    miniImage: `${pictures}/points-mini.png`,
  }
}
