import { $saveVideo, $toast } from '@/framework/utils/common'
import { hideLoading, showLoading } from '@/kit/feedback'

export async function downloadVideo(address: string) {
  showLoading('下载中...')
  const file = await fetchFile(address)
  if (file) await $saveVideo(file).catch(() => {}) // it has shown its own error
  hideLoading()
  if (file) URL.revokeObjectURL(file)
  else void $toast('下载失败，请尝试重新下载')
}

async function fetchFile(address: string): Promise<string | undefined> {
  try {
    const response = await fetch(address)
    if (response.ok) return URL.createObjectURL(await response.blob())
  } catch (error) {
    console.error('the video was not downloaded', error)
  }
}
