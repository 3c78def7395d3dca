import { whenIdle } from '@/kit/idle'
import { askPrivacy } from '@/kit/privacy-prompt'
import { prefetchPages } from '@/kit/pages/code'
import { showSplashRetry, splashClosed } from '@/kit/splash'
import { startApp } from '@/kit/start'
import { persist, sleep } from '@/kit/timers'
import { registerInterceptors } from '@/utils/interceptors'
import { handlers } from './app'
import { install } from './install'
import { loaders } from './loaders'
import { appConfig } from './records/app'
import { privacyRecord } from './records/privacy'
import { routes } from './records/routes'
// Imported statically, so that it comes with the start chunk; and last, so that its styles win.
import EntryPage from '@/pages/index/index.vue'

/** Fetched while the phone is idle, so that a tap finds them there. */
const likelyNext = ['/pages/product/detail', '/sp-order/product/search', '/sp-user/user/login']

/** A tapped notification or a forced update must not wait for a request that hangs. */
const longestIdleWait = 3000

/** Awaits nothing at the top of the file: in a build, whatever is fetched meanwhile waits for its end. */
async function launch() {
  await askPrivacy(privacyRecord, async (agreement) => {
    const { showAgreement } = await import('./agreement')
    showAgreement(agreement)
  })

  registerInterceptors()
  const { entryPagePath } = appConfig
  loaders[`/${entryPagePath}`] = async () => ({ default: EntryPage })
  const app = startApp({ routes, entryPagePath, loaders, handlers, install })

  await splashClosed
  prefetchPages(likelyNext)
  await Promise.race([new Promise<void>(whenIdle), sleep(longestIdleWait)])
  void persist(() => import('./after-start')).then(({ afterStart }) => afterStart(app))
}

launch().catch((error) => {
  console.error('the app did not start', error)
  showSplashRetry()
})
