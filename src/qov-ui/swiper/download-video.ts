/*
 * Downloads a video behind a masked loading notice, then saves it through an object URL.
 */
import { $saveVideo, $toast } from '@/framework/utils/common'
import { downloadFile } from '@/kit/download'
import { showLoading } from '@/kit/feedback'

export async function downloadVideo(address: string) {
  const loading = showLoading('下载中...', { mask: true })
  try {
    const file = URL.createObjectURL(await downloadFile(address))
    await $saveVideo(file).catch(() => {}) // it has shown its own error
    // Waits for the save to settle, and also runs after a failed one, because its error is
    // swallowed above.
    URL.revokeObjectURL(file)
  } catch (error) {
    console.error('the video was not downloaded', error)
    void $toast('下载失败，请尝试重新下载')
  } finally {
    loading.hide()
  }
}
