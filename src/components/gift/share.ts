import { $unicodeSplit } from '@/framework/utils/common'
import { giftReceiveUrl } from '@/service/give-gifts'
import { currentConfig } from '@/utils/common'
import type { ShareData } from '@/utils/wx-share'

export const DEFAULT_SHARE_TEXT = '挑选了一份礼物送给你，快收下这份心意'

const MAX_NAME_LENGTH = 7

export const shortName = (name?: string | null) =>
  name && name.length > MAX_NAME_LENGTH
    ? `${$unicodeSplit(name).slice(0, MAX_NAME_LENGTH).join('')}...`
    : (name ?? '')

/** The giver's own text, or else the default one after the giver's name. */
export const cardTitle = (ownText: string | undefined, name?: string | null) =>
  ownText || (name ?? '') + DEFAULT_SHARE_TEXT

interface Card {
  title: string
  desc?: string
  /** The picture of the box. */
  image?: string
}

/** The share data of a package, which leads a friend to the page where it is received. */
export function packageShare(giveGiftsNo: string, card: Card): ShareData {
  const { title, desc = '数量有限，先到先得～', image } = card
  const miniPath = giftReceiveUrl(giveGiftsNo)
  const link = currentConfig().qov + miniPath
  return { title, miniTitle: title, desc, link, miniPath, imgUrl: image, miniImage: image }
}
