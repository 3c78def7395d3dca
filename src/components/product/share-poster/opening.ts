import { $formatShareImg } from '@/framework/utils/common'
import { loadPicture } from '@/kit/canvas'
import { getWxQrCode } from '@/service/share-code'
import type { UserInfo } from '@/service/user/app'
import { drawProductImg, drawProductInfo } from '../draw-newposter'
import { drawUserPoster } from '../draw-userPoster'
import type { PosterSubject } from './subject'

const scale = 1.4

export type Opening = ReturnType<typeof newOpening>

/**
 * All that belongs to one opening of the popup. What is drawn after the popup was closed ends up
 * in an opening that nobody looks at any more.
 */
export function newOpening({ productImgList, code, ...subject }: PosterSubject, user: UserInfo) {
  const { keep, forget } = temporaryFiles()

  const loadCode = once(async () => {
    const picture = await getWxQrCode(code)
    await loadPicture(picture)
    return picture
  })

  const drawInfo = once(async () => {
    const avaratImg = await keep(
      drawUserPoster({
        user,
        frameUrl: user.frameImage,
        xyData: user.skewing || '{}',
        sizeProportion: user.sizeProportion || 1,
      }),
    )
    const qrcodeImgUrl = await loadCode()
    return keep(drawProductInfo({ ...subject, user, qrcodeImgUrl, avaratImg, scale }))
  })

  const posters = productImgList.map((picture) =>
    once(async () => {
      const infoImg = await drawInfo()
      const productImg = $formatShareImg(picture, true)
      return keep(drawProductImg({ productImg, infoImg, scale }))
    }),
  )

  return {
    productImgList,
    /** The finished posters, each at the place of its picture. */
    productCanvasList: [] as string[],
    saved: [] as boolean[],
    currentIndex: 0,
    posterOnShow: '',
    isDrawing: false,
    loadCode,
    drawPoster: (index: number) => posters[index]!(),
    forget,
  }
}

/** Makes a thing when it is first asked for, and anew only when that has failed. */
function once<Thing>(make: () => Promise<Thing>): () => Promise<Thing> {
  let thing: Promise<Thing> | undefined
  return () =>
    (thing ??= make().catch((failure) => {
      thing = undefined
      throw failure
    }))
}

/** Files that are all given back together, also those that come later. */
function temporaryFiles() {
  let forget = () => {}
  const end = new Promise<void>((resolve) => (forget = resolve))

  async function keep(file: Promise<string>): Promise<string> {
    const address = await file
    void end.then(() => URL.revokeObjectURL(address))
    return address
  }
  return { keep, forget }
}
