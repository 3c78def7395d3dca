import type { App } from 'vue'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { onPageShow } from '@/kit/pages/stack'
import { closeSplash } from '@/kit/splash'
import { watchTaps } from '@/service/user/app'
import { installCommon } from '@/utils/common'
import { installCustomerService } from '@/utils/customer-service'
import { requestHooks } from '@/utils/init-hooks'
import { installLogger, logger } from '@/utils/logger'
import { installShares } from '@/utils/wx-share'

const home = 'pages/index/index'

/** The order matters: later installs may depend on earlier ones. */
export function install(app: App) {
  installCommon(app)
  installLogger(app)
  trackPageViews()
  installShares(app)
  installGlobalComponents(app)
  installCustomerService(app)
  installFramework(app, { hooks: requestHooks })
  watchTaps()
}

/** Skips the home page, which logs its own tab views and closes the splash once a tab is ready. */
function trackPageViews() {
  onPageShow(({ route }) => {
    if (route.startsWith(home)) return
    closeSplash()
    logger.logPage()
  })
}
