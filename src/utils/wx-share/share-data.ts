import { shallowReactive } from 'vue'
import { store } from '@/framework/store'
import { $formatShareImg } from '@/framework/utils/common'
import type { Page } from '@/kit/pages/page'
import { pages } from '@/kit/pages/stack'
import { $addUidChannel, currentConfig } from '../common'

/** As what a page is shared: as a web page, and as a card that opens the mini program. */
export interface ShareData {
  title?: string
  desc?: string
  link?: string
  imgUrl?: string
  miniTitle?: string
  miniPath?: string
  miniImage?: string
}

export const home = '/pages/index/index'

const isHome = (page: Page) => `/${page.route}` === home

/** What pages have said of themselves; all others are shared as the shop. */
const ownData = shallowReactive(new WeakMap<Page, ShareData>())

export function setShareData(page: Page, data: ShareData = {}) {
  if (Object.keys(data).length) ownData.set(page, data)
  else ownData.delete(page)
}

/** Written anew at each reading: the user, their template and the shop may have changed. */
export function readShareData(page: Page): ShareData {
  const data = ownData.get(page)
  return data ? completeData(data, isHome(page)) : shopData(isHome(page))
}

export const forgetShareData = () => pages.forEach((page) => setShareData(page))

function completeData(data: ShareData, isHome: boolean): ShareData {
  const { mallShareImageH5, mallShareImageMini } = store.user.qovChannel
  return {
    ...data,
    desc: data.desc || '',
    link: $addUidChannel(data.link || ''),
    imgUrl: $formatShareImg(data.imgUrl || mallShareImageH5),
    miniPath: $addUidChannel(data.miniPath || ''),
    miniImage: $formatShareImg(data.miniImage || (isHome ? '' : mallShareImageMini)),
  }
}

/** The home page's card shows the page itself, unless the user has chosen a picture. */
function shopData(isHome: boolean): ShareData {
  const shop = store.user.myUserId ? store.user.qovChannel : undefined
  return {
    title: shop?.mallShareTitle,
    desc: shop?.mallShareDesc,
    link: $addUidChannel(`${currentConfig().qov}/?t=${Date.now()}`),
    imgUrl: shop?.mallShareImageH5,
    miniTitle: shop?.mallShareTitle,
    miniPath: $addUidChannel(home),
    miniImage: isHome && !shop?.tempId ? '' : shop?.mallShareImageMini,
  }
}
