import { currentConfig } from '@/utils/common'
import type { ShareData } from '@/utils/wx-share'

const picture = `${import.meta.env.VITE_IMAGE_HOST}/interactive.png`

/** The interaction tab's share data. `$updateShareData` fills in the user id. */
export function interactiveShare(): ShareData {
  const query = '?whichPage=interactiveRef&uid='
  return {
    title: '互动中心',
    desc: '你的每一次点击，都是双向奔赴',
    link: currentConfig().qov + query,
    imgUrl: picture,
    miniTitle: '互动中心',
    miniPath: `pages/index/index${query}`,
    miniImage: picture,
  }
}
