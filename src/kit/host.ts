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
  /** Takes the function that says as what the page on the screen wants to be shared. */
  onShareMenu?(askPage: (request: ShareRequest) => unknown): void
}

export interface ShareRequest {
  from: 'button' | 'menu'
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
