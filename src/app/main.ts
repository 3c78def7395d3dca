import { askPrivacy } from '@/kit/privacy-prompt'
import { prefetchPages, whenIdle } from '@/kit/pages/code'
import { startApp } from '@/kit/start'
import { registerInterceptors } from '@/utils/interceptors'
import { loadTargets } from '@/utils/jump'
import { handlers } from './app'
import { install } from './install'
import { loaders } from './loaders'
import { appConfig } from './records/app'
import { privacyRecord } from './records/privacy'
import { routes } from './records/routes'

/** Fetched while the phone is idle, so that a tap finds them there. */
const likelyNext = ['/sp-order/product/search', '/sp-user/user/login']

await askPrivacy(privacyRecord, async (agreement) => {
  const { showAgreement } = await import('./agreement')
  showAgreement(agreement)
})

registerInterceptors()
startApp({ routes, entryPagePath: appConfig.entryPagePath, loaders, handlers, install })
prefetchPages(likelyNext)
whenIdle(loadTargets)
