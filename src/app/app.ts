import { globalData } from '@/framework/app'
import { config, webBases } from '@/framework/config'
import { $reLaunch } from '@/framework/utils/common'
import { bus } from '@/kit/bus'
import { redirect } from '@/kit/pages/stack'
import type { AppHandlers } from '@/kit/start'
import { persist } from '@/kit/timers'
import { changeCurrentUser, checkLogin, queryAppShareUrl, syncUserAcrossTabs } from '@/service/user'

export const handlers: AppHandlers = {
  onLaunch() {
    void checkLogin().then(changeCurrentUser)
    syncUserAcrossTabs($reLaunch) // the open pages show the previous user's data
    void initConfig()
  },

  onShow({ path }) {
    if (path.includes('sp-user/health')) void redirect('/sp-user/common/upgrade?fp=1')
  },

  onHide() {
    bus.emit('appBackgroundChange', { inBackground: true })
  },
}

/** Our web pages can move at any time, so their base URL comes from the back end. */
async function initConfig() {
  const link = await persist(queryAppShareUrl)
  globalData.qovLink = link
  globalData.config = { ...config, ...webBases(link) }
}
