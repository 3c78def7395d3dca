import { service } from '@/framework'

/** A warehouse that consolidates parcels and forwards them abroad. */
export interface OverseaChannel {
  overseaPackageChannel: string
  overseaPackageChannelName: string
}

/** A country or region, with the channels that serve it. */
export interface OverseaArea {
  id: number
  overseaArea: string
  overseaChannelList: OverseaChannel[]
}

export interface OverseaRule {
  overseaTitle?: string
  /** Rich text. */
  overseaContents?: string
  /** Picture URLs, separated by commas. */
  overseaImages?: string
  overseaJumpUrl?: string
  overseaJumpDesc?: string
}

export interface OverseaChannelDetail extends OverseaChannel {
  /** An order to this channel is sent to this address. */
  overseaPackageChannelAddressId: number
  overseaContactPhone?: string
  overseaRuleId?: number
  overseaTitle?: string
  overseaOrderRule?: OverseaRule | null
}

/** The shopper's overseas choice. Its `channel` tells it from a `UserAddress`. */
export interface OverseaData {
  channel: string
  channelName: string
  /** The warehouse's address. */
  addressId: number
  area?: OverseaArea
  overseaContactPhone?: string
}

/** The regions by their index letters. */
export const getOerseaAreaList = () =>
  service.get<{ areaMap?: Record<string, OverseaArea[]> }>({
    url: '/pym-marketing/api/auth/goods/oversea_package/area/list',
    fallback: {},
  })

export const getOerseaList = () =>
  service.postJson<OverseaChannel[]>({
    url: '/pym-marketing/api/auth/goods/oversea_package_channel/list',
    fallback: [],
  })

export const getOerseaDetail = (data: { overseaPackageChannel?: string } = {}) =>
  service.postForm<OverseaChannelDetail>({
    url: '/pym-marketing/api/auth/goods/oversea_package_channel/detail',
    data,
    needsData: true,
  })

export const getCommonRuleOrder = () =>
  service.get<OverseaRule>({
    url: '/pym-marketing/api/auth/goods/oversea_package_channel/rule_order',
    fallback: {},
  })

export const getOerseaRuleDetail = (data: { ruleId?: number | string } = {}) =>
  service.postForm<OverseaRule>({
    url: '/pym-marketing/api/auth/goods/oversea_package_channel/rule_detail',
    data,
    needsData: true,
  })

export const editOverseaContact = (encodedPhone: string) =>
  service.postForm({
    url: `/pym-marketing/api/auth/goods/oversea_package_channel/edit_contacts?overseaContactPhone=${encodedPhone}`,
    data: {},
  })
