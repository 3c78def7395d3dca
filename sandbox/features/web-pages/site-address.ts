import type { queryAppShareUrl } from '@/service/user/app'
import { settings } from '../../settings.ts'
import type { Answer, Endpoints } from '../../gateway/call.ts'

export const endpoints: Endpoints = {
  'GET /pym-common/api/app_share_url/get': (): Answer<typeof queryAppShareUrl> =>
    settings.VITE_WEB_SITE,
}
