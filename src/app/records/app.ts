/*
 * Holds the app-wide settings for the native shell, with the page list derived from the route
 * table.
 */
import { routes } from './routes'

/** Milliseconds, for the native shell's transfers. Gateway requests have their own timeout. */
const transferTimeout = 60_000

/**
 * Page paths here have no leading slash: `slice(1)` turns '/pages/index/index' into
 * 'pages/index/index', the form of `entryPagePath`. Code that looks up a route by `entryPagePath`
 * has to put the slash back.
 */
export const appConfig = {
  appname: 'QOV',
  entryPagePath: 'pages/index/index',
  pages: routes.map(({ path }) => path.slice(1)),
  window: {
    navigationBarTextStyle: 'black',
    navigationStyle: 'default',
    navigationBarTitleText: 'QOV',
    navigationBarBackgroundColor: '#ffffff',
    backgroundColor: '#F8F8F8',
  },
  networkTimeout: {
    request: transferTimeout,
    connectSocket: transferTimeout,
    uploadFile: transferTimeout,
    downloadFile: transferTimeout,
  },
  darkmode: false,
  renderer: 'auto',
  splashscreen: { alwaysShowBeforeRender: false, autoclose: true },
}
