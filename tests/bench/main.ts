/*
 * Starts the app kit with three small pages: a list as entry page, a detail page and a transparent
 * overlay, each imported by its loader under the same path as its route.
 */
import { startApp } from '@/kit/start'

startApp({
  routes: [
    { path: '/bench/list', meta: { isQuit: true }, window: { navigationStyle: 'custom' } },
    { path: '/bench/detail', window: { navigationBarTitleText: '详情' } },
    {
      path: '/bench/overlay',
      window: { titleNView: false, background: 'transparent', animationType: 'fade-in' },
    },
  ],
  entryPagePath: 'bench/list',
  loaders: {
    '/bench/list': () => import('./list.vue'),
    '/bench/detail': () => import('./detail.vue'),
    '/bench/overlay': () => import('./overlay.vue'),
  },
  handlers: {},
  install() {},
})
