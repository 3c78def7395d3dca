import { service } from '@/framework'

export interface ChannelsProductInfo {
  /** The main material; a video when the address contains "mp4". */
  materialUrl?: string
  /** All materials, joined with commas. */
  multMaterialUrl?: string
}

export const getProductInfo = (goodsId: number | string) =>
  service.get<ChannelsProductInfo>({
    url: '/pym-marketing/api/auth/video/channel/publish/page',
    data: { goodsId },
    fallback: {},
  })

/** The link of the mall's own article. */
export const getPublishLink = () =>
  service.get<string>({ url: '/pym-marketing/api/home/article_link', needsData: true })
