import type { App } from 'vue'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { onPageShow } from '@/kit/pages/stack'
import { closeSplash } from '@/kit/splash'
import { installCommon } from '@/utils/common'
import { installCustomerService } from '@/utils/customer-service'
import { requestHooks } from '@/utils/init-hooks'
import { installLogger, logger } from '@/utils/logger'
import { installShares } from '@/utils/wx-share'

const home = 'pages/index/index'

/** The order matters: what comes later may lean on what came before. */
export function install(app: App) {
  installCommon(app)
  installLogger(app)
  followPages()
  installShares(app)
  installGlobalComponents(app)
  installCustomerService(app)
  installFramework(app, { hooks: requestHooks })
}

/** The home page records the views of its tabs itself, and ends the splash when it has one to show. */
function followPages() {
  onPageShow(({ route }) => {
    if (route.startsWith(home)) return
    closeSplash()
    logger.logPage()
  })
}
