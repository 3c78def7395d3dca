/*
 * Answers with fixed share texts and limits. The logo is read from the settings on each call, so a
 * value assigned to them after import still counts.
 */
import type { ShareSettingDetail } from '@/service/user/user/share'
import { settings } from '../settings.ts'
import type { Endpoints } from './call.ts'

export const shareTemplate: Endpoints = {
  /** The shop's own: nobody has written another. */
  'GET /pym-user/api/auth/user/share/config/detail': (): ShareSettingDetail => ({
    shareTitle: '',
    shareContent: '',
    shareImage: '',
    state: 0,
    defaultShareTitle: 'QOV好物商城',
    defaultShareContent: '优选好物',
    defaultShareImage: settings.VITE_SHOP_LOGO,
    limitTitleSize: 30,
    limitContentSize: 30,
  }),
}
