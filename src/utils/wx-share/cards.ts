import type { ComponentPublicInstance } from 'vue'
import { store } from '@/framework/store'
import type { ShareRequest } from '@/kit/host'
import type { PageHooks } from '@/kit/pages/hooks'
import { logger } from '../logger'
import { home } from './share-data'

/** What the messenger app shows of a page. */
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

/** As what a page is shared when it doesn't answer itself. */
export const cardHooks = {
  onShareAppMessage(this: View, request: ShareRequest) {
    if (this.$logEvent) logger.logEvent(this.$logEvent)
    const isButton = request.from === 'button'
    return isButton && this.$onBtnShare ? this.$onBtnShare(request) : cardOf(this)
  },

  onAddToFavorites(this: View) {
    return cardOf(this)
  },

  /** Nobody else has a use for the pages on which users write their share templates. */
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
