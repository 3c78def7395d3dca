/*
 * Loads the poster templates and draws a poster for the chosen one. `load` must run first: it
 * fills `images` and, at the same indexes, `drawings`, and then chooses the first. `choose` runs a
 * drawing, stores its URL in `drawn` and shows it if it is still the chosen one. The avatar and
 * the QR code come from `prepare`, which the drawings share.
 */
import { computed, onScopeDispose, reactive, ref } from 'vue'
import { drawUserPoster } from '@/components/product/draw-userPoster'
import { store } from '@/framework/store'
import { $toast } from '@/framework/utils/common'
import { loadPicture } from '@/kit/canvas'
import { getQrTemplate } from '@/service/user/user'
import { $addUidChannel, currentConfig } from '@/utils/common'
import { logFailure } from '@/utils/debug-log'
import { useIsInFront } from '@/utils/in-front'
import { objectUrls } from '@/utils/object-urls'
import { once } from '@/utils/once'
import { drawCode, drawPoster } from './draw-poster'

/** Absolute, because it is scanned on another phone. */
const homeLink = () =>
  new URL($addUidChannel(`${currentConfig().qov}/pages/index/index`), location.href).href

/** The user's share posters. Each is drawn when it is first chosen, and then kept. */
export function usePosters() {
  const images = ref<string[]>([])
  const drawn = ref<string[]>([])
  const index = ref(0)
  /** The previous poster stays on screen while the next one is drawn. */
  const shown = ref('')
  const hasFailed = ref(false)
  // Undefined until the chosen poster is drawn, while `shown` may still hold the previous one.
  const chosen = computed(() => drawn.value[index.value])

  const isInFront = useIsInFront()
  const { track, release } = objectUrls()
  // The object URLs are released with the scope, so they must not be used after it.
  onScopeDispose(release)
  let drawings: (() => Promise<string>)[] = []

  const prepare = once(async () => {
    const user = store.user.myUserInfo ?? {}
    const { frameImage: frameUrl, skewing, sizeProportion, userName } = user
    const framed = drawUserPoster({
      user,
      frameUrl,
      xyData: skewing || '{}',
      sizeProportion: sizeProportion || 1,
    })
    return { avatar: await loadPicture(await track(framed)), code: drawCode(homeLink()), userName }
  })

  async function load() {
    images.value = (await getQrTemplate()).map(({ image }) => image)
    drawings = images.value.map((image) =>
      once(async () => track(drawPoster({ image, ...(await prepare()) }))),
    )
    if (isInFront()) void $toast(drawings.length ? '海报生成中，请稍后～' : '暂无海报图片')
    if (drawings.length) void choose(0)
  }

  async function choose(next: number) {
    index.value = next
    hasFailed.value = false
    try {
      drawn.value[next] = await drawings[next]!()
      // Drawings can overlap: if 1 is chosen while 0 is being drawn, 0 is kept in `drawn` but
      // doesn't replace what is on screen.
      if (index.value === next) shown.value = chosen.value!
    } catch (failure) {
      logFailure('poster:', failure)
      // A failure of a poster that is no longer chosen is only logged.
      if (index.value !== next) return
      hasFailed.value = true
      if (isInFront()) void $toast('绘制失败')
    }
  }

  return reactive({ images, index, shown, chosen, hasFailed, load, choose })
}
