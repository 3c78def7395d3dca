import type { ShareData } from '@/utils/wx-share'

/** A card of the messenger's mini program, or a link to the web page. */
export type SharePlatform = 'mini' | 'h5'

/** The messages that the shop's own web pages can post to the app. */
export type WebviewMessage =
  | ({ type: 'updateShareData' } & Partial<ShareData>)
  | { type: 'share' | 'setSharePlatform'; platform: SharePlatform }
  | { type: 'downloadUrl'; params: { imgURL: string } }
  | { type: 'preview'; params: string[] }
  | { type: 'openMin'; params?: { originId?: string; miniPath?: string; type?: number } }
