import type { queryAppShareUrl } from '@/service/user/app'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { settings } from '../../settings.ts'

export const endpoints: Endpoints = {
  'GET /pym-common/api/app_share_url/get': (): Answer<typeof queryAppShareUrl> =>
    settings.VITE_WEB_SITE,
}
