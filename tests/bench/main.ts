import { startApp } from '@/kit/start'

startApp({
  routes: [
    { path: '/bench/list', meta: { isQuit: true }, window: { navigationStyle: 'custom' } },
    { path: '/bench/detail', window: { navigationBarTitleText: '详情' } },
  ],
  entryPagePath: 'bench/list',
  loaders: {
    '/bench/list': () => import('./list.vue'),
    '/bench/detail': () => import('./detail.vue'),
  },
  handlers: {},
  install() {},
})
