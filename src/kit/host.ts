/**
 * What the shell around the web view may offer. In a plain browser there is none,
 * and every member has to be asked for.
 */
export interface PhoneHost {
  version?: string
  isInstalled?(app: InstalledApp): boolean
  signInServices?(): Promise<SignInService[]>
  /** Resolves with where the file is now; rejects with `{ code, message }`. */
  saveToAlbum?(file: Blob, name: string): Promise<string>
  /** In place of the web view's own chooser. Rejects with `{ code, message }`. */
  chooseMedia?(request: MediaRequest): Promise<File[]>
  /** Asks the user if need be. */
  allowsCamera?(): Promise<boolean>
  allowsNotifications?(): Promise<boolean>
  /** Opens the phone's own settings of this app. */
  openSettings?(subject: 'permissions' | 'notifications'): Promise<void>
  /** Takes the function that says as what the page on the screen wants to be shared. */
  onShareMenu?(askPage: (request: ShareRequest) => unknown): void
  /** Hands a card to the messenger app; resolves when it was sent. */
  share?(card: ShareCard): Promise<void>
  launchMiniProgram?(program: MiniProgram): Promise<void>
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
  /** A chat when nothing is said. */
  to?: 'chat' | 'timeline' | 'favorites'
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
  /** 0 the released one, 1 the one in test, 2 the one in trial. */
  type: number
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
