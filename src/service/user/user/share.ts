import { service } from '@/framework'

/** What a user's shares carry in place of the shop's own words. */
export interface ShareSetting {
  /** The shop's own template has none. */
  id?: number
  shareTitle: string
  shareContent: string
  shareImage: string
  /** 1 in use, 2 rejected. */
  state: number
  isDefault?: boolean
  reason?: string
}

/** The template in use, with what stands in for an empty field and how long a text may be. */
export interface ShareSettingDetail extends ShareSetting {
  defaultShareTitle: string
  defaultShareContent: string
  defaultShareImage: string
  limitTitleSize: number
  limitContentSize: number
}

export const requestShareSetting = (quiet: boolean) =>
  service.get<ShareSettingDetail>({
    url: '/pym-user/api/auth/user/share/config/detail',
    isToastError: !quiet,
  })

/** A quiet call that fails resolves with nothing. */
export async function getShareSetting(quiet = true): Promise<ShareSettingDetail | undefined> {
  const request = requestShareSetting(quiet)
  return quiet ? request.catch(() => undefined) : request
}

export const getShareShow = () =>
  service
    .get<boolean>({
      url: '/pym-user/api/auth/user/share/config/whether/show',
      isToastError: false,
    })
    .catch(() => false)

/** The pictures on which posters are drawn. */
export const getQrTemplate = (data?: object) =>
  service.postJson<{ image: string }[]>({
    url: '/pym-moments/api/auth/qr_template/get',
    data,
  })
