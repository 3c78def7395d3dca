import { $formatShareImg } from '@/framework/utils/common'
import { loadPicture } from '@/kit/canvas'
import { getWxQrCode } from '@/service/share-code'
import type { UserInfo } from '@/service/user/app'
import { objectUrls } from '@/utils/object-urls'
import { once } from '@/utils/once'
import { drawProductImg, drawProductInfo } from '../draw-newposter'
import { drawUserPoster } from '../draw-userPoster'
import type { PosterContent } from './content'

const scale = 1.4

export type PosterSession = ReturnType<typeof createSession>

/**
 * The state of the popup from opening to closing. A poster that finishes after the popup has closed
 * goes into its own session, so it cannot show up in the next one.
 */
export function createSession({ productImgList, code, ...content }: PosterContent, user: UserInfo) {
  const { track, release } = objectUrls()

  const loadCode = once(async () => {
    const picture = await getWxQrCode(code)
    await loadPicture(picture)
    return picture
  })

  const drawInfo = once(async () => {
    const avaratImg = await track(
      drawUserPoster({
        user,
        frameUrl: user.frameImage,
        xyData: user.skewing || '{}',
        sizeProportion: user.sizeProportion || 1,
      }),
    )
    const qrcodeImgUrl = await loadCode()
    return track(drawProductInfo({ ...content, user, qrcodeImgUrl, avaratImg, scale }))
  })

  const posters = productImgList.map((picture) =>
    once(async () => {
      const infoImg = await drawInfo()
      const productImg = $formatShareImg(picture, true)
      return track(drawProductImg({ productImg, infoImg, scale }))
    }),
  )

  return {
    productImgList,
    /** The finished posters, by the index of their picture. */
    productCanvasList: [] as string[],
    saved: [] as boolean[],
    currentIndex: 0,
    shownPoster: '',
    isDrawing: false,
    loadCode,
    drawPoster: (index: number) => posters[index]!(),
    release,
  }
}
