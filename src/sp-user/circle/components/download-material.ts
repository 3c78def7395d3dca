import { $toast } from '@/framework/utils/common'
import { bus } from '@/kit/bus'
import { showLoading } from '@/kit/feedback'
import type { CircleMaterial } from '@/service/circle'
import { tellSaved } from '@/utils/album-permission'
import { downloadMedia, saveAllMedia, saveDownloaded, tellSavedCounts } from '@/utils/save-media'
import { isVideoPost } from './post-media'

/** True when the transfer broke or stalled; false when the server or the album refused. */
export const isTransferFailure = ({ name }: Error) => name === 'TypeError' || name === 'AbortError'

/** Resolves with whether the video is in the album. */
export async function downloadVideo(url = ''): Promise<boolean> {
  bus.emit('videoPlayChange', false)
  const loading = showLoading('正在下载中...')
  try {
    await saveDownloaded(await downloadMedia(url).finally(loading.hide), url)
    void $toast('下载完成')
    return true
  } catch (error) {
    tellSaved(isTransferFailure(error as Error) ? '视频格式出现问题' : '下载失败~', [error])
    return false
  }
}

/** Saves a post's video or all its pictures, and tells the outcome in one toast. */
export async function downloadMaterial(post: CircleMaterial) {
  if (isVideoPost(post)) await downloadVideo(post.videoUrl)
  else tellSavedCounts(await saveAllMedia((post.image ?? '').split(',')))
}
