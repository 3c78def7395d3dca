/*
 * Keeps a room's poster as reactive state and controls its drawing. A call to show fetches the
 * code, draws, and stores the URL that save later puts into the album. The loading handle in
 * `drawing` also identifies the current run: each run compares it with its own handle after
 * waiting, so a cancelled run changes nothing on screen.
 */
import { onScopeDispose, reactive, ref } from 'vue'
import { $toast } from '@/framework/utils/common'
import { saveToAlbum } from '@/kit/album'
import { showLoading } from '@/kit/feedback'
import type { Loading } from '@/kit/feedback'
import { getWxQrCode } from '@/service/share-code'
import { logFailure } from '@/utils/debug-log'
import { ignoreFailure } from '@/utils/ignore-failure'
import { objectUrls } from '@/utils/object-urls'
import { drawPoster } from './draw-poster'
import type { PosterContent } from './draw-poster'
import { sharedRoomPage, sharerId } from './room-links'

/** A room's poster. It is drawn once, and shown again on later requests. */
export function usePoster(content: PosterContent, onDrawn: () => void) {
  const isShown = ref(false)
  const file = ref('')
  const { track, release } = objectUrls()
  /** Stands for the drawing under way; one that was cancelled finds another here, or none. */
  let drawing: Loading | undefined

  function endDrawing() {
    drawing?.hide()
    drawing = undefined
  }

  function hide() {
    endDrawing()
    isShown.value = false
  }

  async function show() {
    isShown.value = true
    if (file.value) return
    // A second request during a drawing starts afresh; the older run no longer matches and drops
    // its result.
    endDrawing()
    const own = (drawing = showLoading('正在生成海报...'))
    // Names the step under way, so that the catch can tell a failed code request from a failed
    // drawing.
    let problem = '二维码生成失败'
    try {
      const scene = `sId=${sharerId()},liveId=${content.liveInfoVo.id}`
      const code = await getWxQrCode({ page: sharedRoomPage, scene })
      problem = '生成失败'
      const drawn = await track(drawPoster(content, code))
      // Checked before the file is stored; otherwise a cancelled drawing would still call onDrawn.
      if (drawing !== own) return
      file.value = drawn
      endDrawing()
      onDrawn()
    } catch (failure) {
      logFailure('live poster:', failure)
      // A cancelled run is logged but goes no further, because hide would end a newer drawing.
      if (drawing !== own) return
      hide()
      void $toast(problem)
    }
  }

  async function save() {
    if (!file.value) return void $toast('海报生成中...')
    await saveToAlbum(file.value).then(() => void $toast('保存成功'), ignoreFailure)
  }

  // Clears `drawing` as well, so a run still waiting when the component goes drops its result.
  onScopeDispose(hide)
  onScopeDispose(release)

  return reactive({ isShown, file, show, hide, save })
}
