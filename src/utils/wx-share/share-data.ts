import { shallowReactive } from 'vue'
import { store } from '@/framework/store'
import { $formatShareImg } from '@/framework/utils/common'
import type { Page } from '@/kit/pages/page'
import { pages } from '@/kit/pages/stack'
import { $addUidChannel, currentConfig } from '../common'

/** How a page is shared: as a web link, and as a mini-program card. */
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

/** The share data that pages have set; other pages share the shop's defaults. */
const ownData = shallowReactive(new WeakMap<Page, ShareData>())

export function setShareData(page: Page, data: ShareData = {}) {
  if (Object.keys(data).length) ownData.set(page, data)
  else ownData.delete(page)
}

/** Computed on every read, because the user, their template or the shop may have changed. */
export function readShareData(page: Page): ShareData {
  const data = ownData.get(page)
  return data ? completeData(data, isHome(page)) : shopData(isHome(page))
}

export const resetShareData = () => pages.forEach((page) => setShareData(page))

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

/**
 * The home page's card has no picture (so the messenger takes a screenshot) unless a template sets
 * one.
 */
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
