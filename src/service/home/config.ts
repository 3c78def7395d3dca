import { service } from '@/framework'
import type { LinkTarget } from '@/utils/jump/link'

export interface HomeConfigAnswer {
  navigations?: HomeNavigation[]
  channelConfigs?: ChannelConfig[] | null
  banners?: BannerAnswer[] | null
  videoUrl?: string
  /** JSON text of the home style. */
  styleJson?: string
}

export interface HomeConfig extends Omit<HomeConfigAnswer, 'banners'> {
  banners?: HomeBanner[]
  channels?: HomeChannel[]
  /** The total height of all channels, including those that aren't drawn. */
  channelsHeight: number
}

export const NAV_SHOW_TYPE = { PICTURE: 1 } as const

export interface HomeNavigation {
  id: number
  navName: string
  navIcon?: string
  /** With `showType` 1, this picture replaces the icon and the name. */
  navImg?: string
  showType?: number
}

export const CHANNEL_TYPE = { PICTURE: 1, LIVE: 2 } as const

export interface ChannelConfig {
  bgUrl: string
  /** JSON text of a `ChannelContent`. */
  bgContent?: string | null
}

export interface ChannelContent {
  height?: number
  location?: TapRow[]
  titleHeight?: number
  titleUrl?: string
  type?: number
  /** Separated by commas. */
  anchorList?: string
}

/** A picture with tappable areas; type 2 shows live rooms beside it. */
export interface HomeChannel {
  bgUrl: string
  height: number
  location: TapRow[]
  titleHeight: number | ''
  titleUrl: string
  type: number
  anchorList: string[]
}

/**
 * A row of tappable areas. `height` and `point` are percentages of the picture's height and width.
 */
export interface TapRow {
  id: number | string
  height: number
  items: { id: number | string; point: number; jump?: LinkTarget }[]
}

export interface BannerAnswer {
  id: number
  /** The background behind the header and the banner. */
  image?: string
  backImg: string
  /** JSON text of a link. */
  jump?: string
  /** Set when the text of the header is dark. */
  color?: number
}

export interface HomeBanner extends Omit<BannerAnswer, 'image'> {
  image: string
  bg?: string
}

const completeBanner = (banner: BannerAnswer): HomeBanner => ({
  ...banner,
  bg: banner.image,
  image: banner.backImg,
})

export const requestHomeConfig = () =>
  service.get<HomeConfigAnswer>({
    url: '/pym-marketing/api/transform/home/v2/config',
    fallback: {},
  })

export async function getConfig(): Promise<HomeConfig> {
  const answer = await requestHomeConfig()
  const channels = answer.channelConfigs?.map(readChannel)
  return {
    ...answer,
    banners: answer.banners?.map(completeBanner),
    channels: channels?.filter(isDrawn),
    channelsHeight: channels?.reduce((sum, { height }) => sum + height, 0) ?? 0,
  }
}

type ReadChannel = Omit<HomeChannel, 'location'> & Pick<ChannelContent, 'location'>

function readChannel({ bgUrl, bgContent }: ChannelConfig): ReadChannel {
  const content: ChannelContent = JSON.parse(bgContent || '{}')
  return {
    bgUrl,
    height: Number(content.height) || 0,
    location: content.location,
    titleHeight: content.titleHeight ?? '',
    titleUrl: content.titleUrl ?? '',
    type: content.type || CHANNEL_TYPE.PICTURE,
    anchorList: content.anchorList?.split(',').filter(Boolean) ?? [],
  }
}

const isDrawn = (channel: ReadChannel): channel is HomeChannel =>
  !!channel.height && !!channel.location

export const requestBannerList = () =>
  service.get<BannerAnswer[] | null>({
    url: '/pym-marketing/api/transform/home/user/banner/list',
  })

export async function getBannerList(): Promise<HomeBanner[]> {
  const banners = await requestBannerList()
  return banners?.map(completeBanner) ?? []
}
