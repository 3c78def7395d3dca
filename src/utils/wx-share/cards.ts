import type { ComponentPublicInstance } from 'vue'
import { store } from '@/framework/store'
import type { ShareRequest } from '@/kit/host'
import type { PageHooks } from '@/kit/pages/hooks'
import { logger } from '../logger'
import { home } from './share-data'

/** The card that the messenger app shows for a shared page. */
export interface PageCard {
  title?: string
  path?: string
  imageUrl?: string
}

type View = ComponentPublicInstance

const cardOf = ({ $shareData }: View): PageCard => ({
  title: $shareData.miniTitle,
  path: $shareData.miniPath,
  imageUrl: $shareData.miniImage,
})

/** The default share hooks, for pages that define none of their own. */
export const cardHooks = {
  onShareAppMessage(this: View, request: ShareRequest) {
    if (this.$logEvent) logger.logEvent(this.$logEvent)
    const isButton = request.from === 'button'
    return isButton && this.$onBtnShare ? this.$onBtnShare(request) : cardOf(this)
  },

  onAddToFavorites(this: View) {
    return cardOf(this)
  },

  /** The share-template pages are of no use to other people, so they share the shop instead. */
  onShareTimeline(this: View) {
    const card = cardOf(this)
    const { myUserId, qovChannel } = store.user
    const [path = '', query = ''] = (card.path || `${home}?uid=${myUserId || ''}`).split(/\?(.*)/s)
    return path.includes('/sp-user/share/')
      ? {
          title: qovChannel.mallShareTitle,
          path: home,
          query,
          imageUrl: qovChannel.mallShareImageMini,
        }
      : { ...card, path, query }
  },
} satisfies PageHooks
