import { reactive } from 'vue'
import { cancelCollect, cancelLikes, needCollect, neeedLikes } from '@/service/circle'
import type { CircleMaterial } from '@/service/circle'
import type { Reaction } from './counts'

const requests = {
  like: { set: neeedLikes, clear: cancelLikes },
  collet: { set: needCollect, clear: cancelCollect },
}

/** In ms. A quick answer must not let the second tap of a double tap take the reaction back. */
const shortestPause = 300

/** Likes and collects a post; each is busy until the back end has answered. */
export function useReactions(post: () => CircleMaterial, onAccepted: (change: Reaction) => void) {
  const isBusy = reactive({ like: false, collet: false })
  const tappedAt = { like: -Infinity, collet: -Infinity }

  async function toggle(actionAttr: Reaction['actionAttr'], isSet?: number) {
    const now = performance.now()
    if (isBusy[actionAttr] || now - tappedAt[actionAttr] < shortestPause) return
    tappedAt[actionAttr] = now
    isBusy[actionAttr] = true
    try {
      await requests[actionAttr][isSet ? 'clear' : 'set'](post().id)
      onAccepted({ actionType: isSet ? 0 : 1, actionAttr })
    } finally {
      isBusy[actionAttr] = false
    }
  }

  return reactive({
    isBusy,
    toggleLike: () => toggle('like', post().isLike),
    toggleCollect: () => toggle('collet', post().isCollect),
  })
}
