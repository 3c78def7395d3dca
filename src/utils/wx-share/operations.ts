/*
 * Share functions that are installed as global properties, so `this` is the calling component and
 * leads to its page. The two that open a share take each value from the argument first, then from
 * the page's share data, and in places from a shop-wide default. `||` makes empty strings fall
 * through as well.
 */
import { config } from '@/framework/config'
import { store } from '@/framework/store'
import { $formatShareImg } from '@/framework/utils/common'
import { shareMiniProgram, shareWebPage } from '@/kit/messenger'
import { pageOf } from '@/kit/pages/own-page'
import type { PageChild } from '@/kit/pages/own-page'
import { topPage } from '@/kit/pages/stack'
import { miniProgramType } from '../common'
import { home, readShareData, setShareData } from './share-data'
import type { ShareData } from './share-data'

interface WebShare {
  href?: string
  title?: string
  summary?: string
  imageUrl?: string
}

interface MiniShare {
  href?: string
  miniTitle?: string
  miniPath?: string
  miniImage?: string
}

/** Undefined when a template passes the function itself as a click handler. */
type Caller = PageChild | undefined

/**
 * Without a component as caller, the page on top of the stack supplies the data.
 */
const shareDataOf = (caller: Caller) => readShareData(pageOf(caller) ?? topPage()!)

export function $updateShareDataSync(this: Caller, data?: ShareData) {
  const page = pageOf(this)
  // Updating has no fallback to the top page: a caller without a page changes nothing and only
  // logs an error.
  if (page) setShareData(page, data)
  else console.error('请在页面中更新分享信息')
}

/**
 * The update is done before the promise is returned, so callers needn't await it.
 */
export async function $updateShareData(this: Caller, data?: ShareData) {
  $updateShareDataSync.call(this, data)
}

export function $updateDefaultShareData(this: Caller) {
  $updateShareDataSync.call(this)
}

export function $shareH5(this: Caller, changes: WebShare = {}) {
  const data = shareDataOf(this)
  const image = changes.imageUrl || data.imgUrl || store.user.qovChannel.mallShareImageH5
  void shareWebPage({
    href: changes.href || data.link,
    title: changes.title || data.title,
    summary: changes.summary || data.desc || '',
    imageUrl: $formatShareImg(image),
  })
}

export function $shareMiniapp(this: Caller, changes: MiniShare = {}) {
  const data = shareDataOf(this)
  const image = changes.miniImage || data.miniImage || store.user.qovChannel.mallShareImageMini
  // The result isn't awaited, so the function returns before sharing has finished.
  void shareMiniProgram({
    title: changes.miniTitle || data.miniTitle,
    imageUrl: $formatShareImg(image),
    miniProgram: {
      id: config.wxMiniOriginId,
      type: miniProgramType,
      path: changes.miniPath || data.miniPath || home,
      webUrl: changes.href || data.link || '',
    },
  })
}
