import { service } from '@/framework'
import type { ShareSetting } from './user/share'

export interface ShareSettingList {
  configList?: ShareSetting[] | null
  tips?: string
}

/** A template as the editor sends it: a new one has only its texts and picture. */
export type ShareSettingDraft = Partial<ShareSetting> &
  Pick<ShareSetting, 'shareTitle' | 'shareContent' | 'shareImage'>

export const getShareSettingList = () =>
  service.get<ShareSettingList>({ url: '/pym-user/api/auth/user/share/config/list', fallback: {} })

export const saveShareSetting = (data: ShareSettingDraft) =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/share/config/save', data })

export const deleteSetting = (data: ShareSetting) =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/share/config/delete', data })

/** Makes it the template in use. */
export const applySetting = (data: ShareSetting) =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/share/config/open', data })
