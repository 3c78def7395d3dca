import type { requestShareSetting } from '@/service/user/user'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { settings } from '../../settings.ts'

export const endpoints: Endpoints = {
  /** The shop's default template; users have none of their own. */
  'GET /pym-user/api/auth/user/share/config/detail': (): Answer<typeof requestShareSetting> => ({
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
