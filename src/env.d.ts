/**
 * Types the build variables that the code reads through `import.meta.env`. The declarations supply
 * no values and check none at run time, so each build has to define them. There is no import or
 * export here, which keeps the interfaces global and lets them merge with those of TypeScript and
 * Vite; a top-level import would make them local.
 */
interface ImportMetaEnv {
  readonly VITE_ENV: 'test' | 'prod'
  readonly VITE_BASE_URL: string
  readonly VITE_WEB_SITE: string
  readonly VITE_WEB_DOMAINS: string
  readonly VITE_MATCH_THREE_URL: string
  readonly VITE_SIGN_SECRET_IOS: string
  readonly VITE_SIGN_SECRET_ANDROID: string
  readonly VITE_SIGN_COOKIE: string
  readonly VITE_DECRYPT_KEY: string
  readonly VITE_DECRYPT_IV: string
  readonly VITE_WEB_SESSION_PASS: string
  readonly VITE_LOG_URL: string
  readonly VITE_LOG_SECRET: string
  readonly VITE_IMAGE_DOMAIN: string
  readonly VITE_IMAGE_HOST: string
  readonly VITE_IMAGE_SIZED_FOLDER: string
  readonly VITE_UPLOAD_URL: string
  readonly VITE_BANK_CASHIER_HOST: string
  readonly VITE_WX_APP_ID: string
  readonly VITE_WX_MINI_ORIGIN_ID: string
  readonly VITE_QIYUKF_APP_ID: string
  readonly VITE_LIVE_CHAT_URL: string
  /**
   * Arrives as a string, which the config converts to a number.
   */
  readonly VITE_LIVE_IM_SDK_APP_ID: string
  readonly VITE_HEALTH_SERVICE_GROUP: string
  readonly VITE_CONSOLIDATION_PARTNER_CHANNEL: string
  readonly VITE_CONSOLIDATION_PARTNER_ORIGIN_ID: string
  readonly VITE_CONSOLIDATION_PARTNER_USER_PAGE: string
  readonly VITE_REAL_NAME_WEIXIN_PICTURE: string
  readonly VITE_REAL_NAME_ALIPAY_PICTURE: string
  readonly VITE_SHOP_LOGO: string
  readonly VITE_SHOP_MINI_LOGO: string
}

interface ImportMeta {
  readonly env: ImportMetaEnv
}
