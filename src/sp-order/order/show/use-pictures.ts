import { onUnmounted, reactive } from 'vue'
import { $toast } from '@/framework/utils/common'
import { logFailure } from '@/utils/debug-log'

/** Each resolves with the blob address of a picture. */
type Drawings = (() => Promise<string>)[]

/** Draws pictures one after another. After a failure, `draw` goes on with the one that failed. */
export function usePictures() {
  let isGone = false
  const pictures = reactive({ files: [] as string[], isDrawing: false, draw })

  /** Resolves with whether all pictures exist. */
  async function draw(drawings: Drawings): Promise<boolean> {
    pictures.isDrawing = true
    try {
      for (const drawing of drawings.slice(pictures.files.length)) {
        if (!isGone) pictures.files.push(await drawing())
      }
      return !isGone
    } catch (failure) {
      logFailure('receipt: drawing failed', failure)
      if (!isGone) void $toast('生成回执单失败，请重试')
      return false
    } finally {
      pictures.isDrawing = false
      if (isGone) release()
    }
  }

  function release() {
    isGone = true
    for (const file of pictures.files) URL.revokeObjectURL(file)
  }

  onUnmounted(release)
  return pictures
}
