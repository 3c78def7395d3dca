/*
 * Assembles the app's settings once, on first import, from build variables, the device and the
 * host.
 */
import { device } from '@/kit/device'
import { host } from '@/kit/host'
import { rpxToPx } from '@/kit/rpx'

const env = import.meta.env
const isIos = device.os === 'ios'
const titleBarHeight = rpxToPx(88)

const messenger = { androidPackage: 'com.tencent.mm', iosScheme: 'weixin://' }

export const config = {
  env: env.VITE_ENV,
  baseUrl: env.VITE_BASE_URL,
  ...webBases(env.VITE_WEB_SITE),
  zhuantiHost: `${env.VITE_WEB_SITE.replace(/^https?:\/\//, '')}/zhuanti`,
  zhuantiDes: `${env.VITE_WEB_SITE}/zhuanti-des`,
  liveImSdkAppID: Number(env.VITE_LIVE_IM_SDK_APP_ID),
  wxMiniOriginId: env.VITE_WX_MINI_ORIGIN_ID,

  secret: isIos ? env.VITE_SIGN_SECRET_IOS : env.VITE_SIGN_SECRET_ANDROID,
  cookie: env.VITE_SIGN_COOKIE,
  wxAppId: env.VITE_WX_APP_ID,
  qiyukfAppId: env.VITE_QIYUKF_APP_ID,
  platform: 'app',

  isIos,
  statusBarHeight: device.statusBarHeight,
  titleBarHeight,
  topBarHeight: device.statusBarHeight + titleBarHeight,
  // Asks the host at each call, so an installation while the app runs is noticed. A host that
  // can't tell counts as not installed.
  isInstallWechat: () => host.isInstalled?.(messenger) ?? false,
}

/**
 * Derived from the object, so a new setting is typed without further work.
 */
export type Config = typeof config

/** The base URLs of our web pages under one site link. */
export function webBases(link: string) {
  // Pass the link without a final slash, or the paths get a double one.
  return { qov: `${link}/qov`, htmlUrl: `${link}/html`, zhuantiUrl: `${link}/zhuanti` }
}
