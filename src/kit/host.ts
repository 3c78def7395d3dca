import type { ChatClient, ChatListeners } from './chat/types'
import type {
  AnalyticsModule,
  CustomerServiceModule,
  Installer,
  PaymentModule,
  PushModule,
} from './native-modules'
import type { LivePlayerModule, Player, PlayerOptions } from './player/types'

/**
 * The features that a native shell may offer. A plain browser offers none, so check each member
 * before using it.
 */
export interface PhoneHost {
  version?: string
  isInstalled?(app: InstalledApp): boolean
  signInServices?(): Promise<SignInService[]>
  /** Resolves with the saved file's location; rejects with `{ code, message }`. */
  saveToAlbum?(file: Blob, name: string): Promise<string>
  /** Replaces the web view's file chooser. Rejects with `{ code, message }`. */
  chooseMedia?(request: MediaRequest): Promise<File[]>
  /** Shows a document in the phone's viewer, with its menu. Rejects when the viewer can't. */
  openDocument?(file: Blob, name: string): Promise<void>
  /** Prompts the user if necessary. */
  allowsCamera?(): Promise<boolean>
  /** Opens the phone's own settings of this app. */
  openSettings?(): Promise<void>
  /** Registers the callback that returns the share card of the current page. */
  onShareMenu?(getCard: (request: ShareRequest) => unknown): void
  /** Sends a card through the messenger app; resolves when it was sent. */
  share?(card: ShareCard): Promise<void>
  launchMiniProgram?(program: MiniProgram): Promise<void>
  /** Lets the user accept a payout in the messenger app; settles when they are back. */
  requestMerchantTransfer?(transfer: MerchantTransfer): Promise<void>
  /** Resolves with the text of the bar code that the camera has read; rejects when cancelled. */
  scanCode?(): Promise<string>
  /** Replaces the kit's client of the live rooms' chat service. */
  createChat?(appId: number, listeners: ChatListeners): ChatClient
  /** Replaces the kit's video element in the live rooms. */
  createPlayer?(container: HTMLElement, options: PlayerOptions): Player
  livePlayerModule?: LivePlayerModule
  /** A short tap of the phone's haptic engine. */
  vibrate?(): void
  /** Opens the phone's dialler with the number. */
  dial?(phoneNumber: string): Promise<void>
  /** Opens an http or https address in the system browser. */
  openBrowser?(url: string): Promise<void>
  /** Opens another app by an address with that app's scheme. */
  openApp?(address: string): Promise<void>
  /** Closes the app. */
  quit?(): void | Promise<void>
  /** Present only while the code runs as a mini program inside the messenger app. */
  miniProgram?: MiniProgramHost
  push?: PushModule
  customerService?: CustomerServiceModule
  analytics?: AnalyticsModule
  payment?: PaymentModule
  installer?: Installer
}

export interface MiniProgramHost {
  /** The messenger's own payment. Rejects when it fails or the user cancels. */
  requestPayment(parameters: Record<string, string>): Promise<void>
  /** Returns to the app that launched the mini program. */
  launchApp(appParameter: string): Promise<void>
  /** Returns to the mini program that opened this one. */
  returnToCaller?(extraData: Record<string, string>): Promise<void>
  /** The messenger's own avatar chooser. Rejects when the user cancels. */
  chooseAvatar?(): Promise<File>
}

export interface MediaRequest {
  kind: 'image' | 'video'
  /** The most files that the user may choose. */
  count: number
  sourceType: MediaSource[]
  camera?: 'back' | 'front'
  compress?: boolean
  /** Of a recording, in seconds. */
  maxDuration?: number
}

export type MediaSource = 'album' | 'camera'

export interface ShareRequest {
  from: 'button' | 'menu'
  /** Defaults to a chat. */
  to?: 'chat' | 'timeline' | 'favorites'
  /** The share button that was tapped, with its `data-*` attributes. */
  target?: { dataset: Record<string, unknown>; appParameter?: string }
}

export interface ShareCard {
  scene: 'WXSceneSession' | 'WXSceneTimeline'
  /** 0 a web page, 2 a picture, 5 a mini program. */
  type: 0 | 2 | 5
  title?: string
  summary?: string
  imageUrl?: string
  href?: string
  miniProgram?: MiniProgram & { webUrl: string }
}

export interface MiniProgram {
  id: string
  path: string
  /** 0 release, 1 test, 2 trial. */
  type: number
}

export interface MerchantTransfer {
  appId: string
  mchId: string
  package: string
}

export interface InstalledApp {
  androidPackage: string
  iosScheme: string
}

export interface SignInService {
  id: string
  authorize(request: { scope: string; appId: string }): Promise<{ code: string }>
}

declare global {
  interface Window {
    phoneHost?: PhoneHost
  }
}

export const host: PhoneHost = window.phoneHost ?? {}
