import type { ComponentPublicInstance } from 'vue'
import { store } from '@/framework/store'
import type { ShareRequest } from '@/kit/host'
import type { PageChild } from '@/kit/pages/own-page'
import { memberTaskReport } from '@/service/circle'
import type { CircleMaterial } from '@/service/circle'
import { TASK_MATTER } from '@/service/task-codes'
import { currentConfig } from '@/utils/common'
import { ignoreFailure } from '@/utils/ignore-failure'
import type { ShareData } from '@/utils/wx-share'
import { picturesOf } from './post-media'
import { detailUrl } from './urls'

type SharingPage = PageChild & Pick<ComponentPublicInstance, '$shareH5' | '$updateShareDataSync'>

const { VITE_IMAGE_HOST: pictures } = import.meta.env

/** `fromUid` earns the sharer a task when somebody opens the link. */
function withSharer(path: string) {
  const uid = store.user.myUserId || ''
  return `${path}${path.includes('?') ? '&' : '?'}uid=${uid}&fromUid=${uid}`
}

/** The share data of a community page. */
export function pageShareData(path: string, title?: string, picture?: string): ShareData {
  const miniPath = withSharer(path)
  const link = currentConfig().qov + miniPath
  return { title, desc: '', link, imgUrl: picture, miniTitle: title, miniPath, miniImage: picture }
}

export const communityShareData = (): ShareData => ({
  ...pageShareData('/sp-user/circle/index', '朋友们的圈', `${pictures}/community-share.jpg`),
  desc: '分享每刻幸福',
})

/** Sends a post's link to a chat. */
export function shareMaterialLink(page: SharingPage, post: CircleMaterial) {
  page.$shareH5({
    href: currentConfig().qov + withSharer(detailUrl(post.id)),
    imageUrl: post.imageShare,
    title: post.title,
    summary: post.contentShare,
  })
}

/** Like `shareMaterialLink`, and the post also becomes the page's mini-program card. */
export function shareMaterial(page: SharingPage, post: CircleMaterial) {
  page.$updateShareDataSync({
    miniTitle: post.title,
    miniPath: `${detailUrl(post.id)}&uid=${store.user.myUserId || ''}`,
    miniImage: post.imageShare || picturesOf(post)[0],
  })
  shareMaterialLink(page, post)
}

/** The post that a messenger's share button carries. */
export const postOfButton = ({ target }: ShareRequest) =>
  target?.dataset?.setshare as CircleMaterial | undefined

export const shareCard = (post: CircleMaterial) => ({
  title: post.contentShare || post.title,
  path: withSharer(detailUrl(post.id)),
  imageUrl: post.imageShare || `${pictures}/coupon-share.jpg`,
})

/** Credits the user whose shared link has opened the page. */
export function reportSharedPage({ fromUid }: { fromUid?: string }) {
  if (!fromUid) return
  const busObj = JSON.stringify({ type: 1 })
  memberTaskReport({ matter: TASK_MATTER.SHARE, busObj, fromUid }).catch(ignoreFailure)
}
