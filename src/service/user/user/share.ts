import { service } from '@/framework'

export const SHARE_TEMPLATE_STATE = { IN_USE: 1, REJECTED: 2 } as const

/** A share template: the texts and picture that replace the shop's own in a user's shares. */
export interface ShareSetting {
  /** Missing on the shop's default template. */
  id?: number
  shareTitle: string
  shareContent: string
  shareImage: string
  /** A `SHARE_TEMPLATE_STATE`. */
  state: number
  isDefault?: boolean
  reason?: string
}

/** The active template, with the defaults for empty fields and the length limits. */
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

/** With `quiet`, a failure shows no toast and resolves with undefined. */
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

/** The background pictures for posters. */
export const getQrTemplate = (data?: object) =>
  service.postJson<{ image: string }[]>({
    url: '/pym-moments/api/auth/qr_template/get',
    data,
    fallback: [],
  })
