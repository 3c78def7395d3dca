import { startApp } from '@/kit/start'
import { loaders } from './loaders'

startApp({
  routes: [
    {
      path: '/pages/index/index',
      meta: { isQuit: true },
      window: { navigationStyle: 'custom', enablePullDownRefresh: true },
    },
    { path: '/sp-user/common/upgrade', window: { navigationBarTitleText: '功能升级中' } },
  ],
  entryPagePath: 'pages/index/index',
  loaders,
  handlers: {},
  install() {},
})
