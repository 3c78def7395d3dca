/*
 * Offers a post as a mini-program card, a web link or a poster, or copies its link. The messenger
 * actions go through toMessenger, which reports the share before sending, while copying reports by
 * itself. Links and posters are built from the material getter at the moment of use, so they
 * follow the current post. The posters are cached until the link changes or the scope ends.
 */
import { onScopeDispose } from 'vue'
import { store } from '@/framework/store'
import { $copy, $formatShareImg, $toast } from '@/framework/utils/common'
import { showLoading } from '@/kit/feedback'
import { shareMiniProgram, sharePicture, shareWebPage } from '@/kit/messenger'
import { share } from '@/service/circle'
import type { CircleMaterial } from '@/service/circle'
import { $addUidChannel, currentConfig, miniProgramType } from '@/utils/common'
import { logFailure } from '@/utils/debug-log'
import { ignoreFailure } from '@/utils/ignore-failure'
import { useIsInFront } from '@/utils/in-front'
import { createPosters } from './posters'
import type { Posters } from './posters'

export type SharedMaterial = Pick<CircleMaterial, 'id' | 'title' | 'imageShare' | 'contentShare'>

/** The six ways to share a post. Each reports one share. */
export function useMaterialShare(material: () => SharedMaterial) {
  const isInFront = useIsInFront()
  // At most one pair of posters is held, under the link it was drawn for.
  let made: { key: string; posters: Posters } | undefined
  onScopeDispose(() => made?.posters.release())

  const uid = () => store.user.myUserId || ''
  const path = () => `sp-user/circle/detail?id=${material().id}`
  const h5Link = () => $addUidChannel(`${currentConfig().qov}/${path()}`)
  const thumbnail = () => $formatShareImg(material().imageShare)
  // A failed report must not disturb the sharing itself.
  const report = () => void share({ id: material().id }).catch(ignoreFailure)

  /** The link names both the post and the sharer, so a change of either needs new posters. */
  function posters() {
    const { id, imageShare: picture } = material()
    const link = h5Link()
    if (made?.key !== link) {
      made?.posters.release()
      // Post 5 shared by user 8 gives cid=5,uid=8; without a user id the part after uid= is empty.
      const scene = `cid=${id},uid=${uid()}`
      made = { key: link, posters: createPosters({ picture, link, scene }) }
    }
    return made.posters
  }

  // The send isn't awaited, so a poster may still be in the making when this returns.
  function toMessenger(send: () => unknown) {
    report()
    void send()
    // Last, so that the platform's own, less helpful toast doesn't replace it.
    if (!currentConfig().isInstallWechat()) void $toast('请先安装微信')
  }

  async function sendPoster(kind: 'web' | 'mini') {
    const loading = showLoading('正在生成海报...', { mask: true })
    try {
      const poster = await posters()[kind]()
      // Drawing takes a while, and the user may have moved on; the messenger then must not open
      // over another page. The finished poster stays cached for the next try.
      if (isInFront()) void sharePicture(poster)
    } catch (failure) {
      logFailure('share-popup: the poster was not drawn', failure)
    } finally {
      loading.hide()
    }
  }

  function sendLink(scene: 'WXSceneSession' | 'WXSceneTimeline') {
    const { title, contentShare: summary } = material()
    return shareWebPage({ href: h5Link(), title, summary, imageUrl: thumbnail() }, scene)
  }

  const sendCard = () =>
    shareMiniProgram({
      title: material().title,
      imageUrl: thumbnail(),
      miniProgram: {
        id: currentConfig().wxMiniOriginId,
        path: `${path()}&uid=${uid()}`,
        type: miniProgramType,
        webUrl: h5Link(),
      },
    })

  return {
    miniCard: () => toMessenger(sendCard),
    miniPoster: () => toMessenger(() => sendPoster('mini')),
    linkToChat: () => toMessenger(() => sendLink('WXSceneSession')),
    linkToTimeline: () => toMessenger(() => sendLink('WXSceneTimeline')),
    linkPoster: () => toMessenger(() => sendPoster('web')),
    copyLink() {
      report()
      void $copy(h5Link())
    },
  }
}
