import { service } from '@/framework'
import type { OsName } from '@/kit/device'

export interface UpgradeInfo {
  version?: string
  forceUpdate?: boolean
  /** Android: the package. iOS: the app's page in the store. */
  downloadAddress?: string
  /** HTML. */
  versionDescription?: string
}

export const getLatestVersion = (platform: OsName) =>
  service.get<UpgradeInfo>({
    url: `/pym-common/api/version_update_${platform}/qov/getLatestVersion`,
    fallback: {},
  })
