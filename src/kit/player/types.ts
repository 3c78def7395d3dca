export interface PlayerOptions {
  /** A live stream has no end: a file that stands in for one is looped. */
  isLive: boolean
  muted?: boolean
  /** The user has tapped the floating window. */
  onClickPip?(): void
  onTimeupdate?(seconds: number): void
}

/** Plays one video at a time, and fills the element that it was created in. */
export interface Player {
  /** Goes on without a break when that address is already playing. */
  start(url: string): void
  pause(): void
  resume(): void
  /** Ends the playback and releases the stream. */
  stop(): void
  /** Moves the video into a window that floats over all pages. */
  startPip(): void
  stopPip(): void
  destroy(): void
}

export interface LivePlayerModule {
  /** `result` is true when the app may show a floating window. */
  checkPipPermission(answer: (permission: { result: boolean }) => void): void
  requestPipPermission(): void
}
