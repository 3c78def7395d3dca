/*
 * Saves a video or a set of pictures to the device, showing a loading notice meanwhile and
 * reporting the failures.
 */
import { $saveImg, $saveVideo, $toast } from '@/framework/utils/common'
import { showLoading } from '@/kit/feedback'
import { withObjectUrl } from '@/kit/media'
import { sleep } from '@/kit/timers'
import { tellSaved } from '@/utils/album-permission'
import { ignoreFailure } from '@/utils/ignore-failure'
import { downloadMedia, endSaves } from '@/utils/save-media'

const resultDelay = 300

export async function saveVideo(url: string) {
  const loading = showLoading('正在保存...')
  const file = await downloadMedia(url).catch(ignoreFailure)
  // Without the catch, a rejected save would skip loading.hide() and leave the notice up.
  if (file) await withObjectUrl(file, $saveVideo).catch(ignoreFailure)
  else void $toast('保存失败，请尝试重新保存')
  loading.hide()
}

const savePicture = async (url: string) =>
  withObjectUrl(await downloadMedia(url), (address) => $saveImg(address, false, false))

export async function savePictures(urls: string[]) {
  const loading = showLoading('正在保存...')
  // The map starts the saves together, so one slow picture does not hold back the start of the
  // next.
  const { failures } = await endSaves(urls.map(savePicture))
  loading.hide()
  await sleep(resultDelay)
  tellSaved(failures.length ? '保存失败，请尝试重新保存!' : '保存成功!', failures)
}
