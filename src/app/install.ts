import type { App } from 'vue'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { onPageShow } from '@/kit/pages/stack'
import { requestHooks } from '@/utils/init-hooks'
import { installLogger, logger } from '@/utils/logger'

const home = 'pages/index/index'

/** The order matters: what comes later may lean on what came before. */
export function install(app: App) {
  installLogger(app)
  logPageViews()
  installGlobalComponents(app)
  installFramework(app, { hooks: requestHooks })
}

/** The home page records the views of its tabs itself. */
function logPageViews() {
  onPageShow(({ route }) => {
    if (!route.startsWith(home)) logger.logPage()
  })
}
