/*
 * Starts a small app of three pages on the real start-up code, each page with different window
 * settings. A loader is found by its route's path, so both lists need the same keys.
 */
import { startApp } from '@/kit/start'

startApp({
  routes: [
    { path: '/stack/list', meta: { isQuit: true }, window: { navigationStyle: 'custom' } },
    { path: '/stack/detail', window: { navigationBarTitleText: '详情' } },
    {
      path: '/stack/overlay',
      window: { titleNView: false, background: 'transparent', animationType: 'fade-in' },
    },
  ],
  entryPagePath: 'stack/list',
  loaders: {
    '/stack/list': () => import('./list.vue'),
    '/stack/detail': () => import('./detail.vue'),
    '/stack/overlay': () => import('./overlay.vue'),
  },
  handlers: {},
  install() {},
})
