/*
 * Takes one picture from the user, measures it, uploads the file and then registers the result as
 * the background.
 */
import { $toast } from '@/framework/utils/common'
import { measurePicture } from '@/kit/media'
import { uploadBackgroundImg } from '@/service/circle'
import { choosePictures } from '@/utils/choose-pictures'
import { ignoreFailure } from '@/utils/ignore-failure'
import { uploadFile } from '@/utils/upload-file'

export async function changeBackground() {
  const [picture] = await choosePictures({ count: 1, sourceType: ['album', 'camera'] })
  if (!picture) return
  const size = await measurePicture(picture).catch(ignoreFailure)
  // A picture that can't be measured stops here, before anything is uploaded.
  if (!size) return void $toast('抱歉，暂不支持该图片格式')
  // An 800 by 600 picture passes w800h600.
  const bgImage = await uploadFile(picture, `w${size.width}h${size.height}`)
  await uploadBackgroundImg({ bgImage })
  void $toast('上传成功')
}
