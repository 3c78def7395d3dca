export interface NotificationEvent {
  /** "notificationOpened" when the user has tapped it. */
  notificationEventType: string
  /** `key` is a link as JSON. */
  extras?: { key?: string }
}

export interface PushModule {
  /** Only needed on Android. */
  start(): void
  setLogging(isOn: boolean): void
  getRegistrationId(): Promise<string>
  onConnection(listener: (isConnected: boolean) => void): void
  /** The module holds back the notification that launched the app until there is a listener. */
  onNotification(listener: (event: NotificationEvent) => void): void
  onCustomMessage(listener: (message: unknown) => void): void
  onInAppMessage(listener: (message: unknown) => void): void
  setAlias(request: { alias: string; sequence: number }): void
  deleteAlias(request: { sequence: number }): void
  /** Opens the phone's notification settings for the app; any `code` but 0 is a failure. */
  openSettings(): Promise<{ code: number }>
  /** Android: notifications are allowed when `code` is above 0. */
  isEnabled(): Promise<{ code: number }>
  /** iOS: notifications are allowed when `status` is above 1. */
  requestAuthorization(): Promise<{ status: number }>
  /** Android only. */
  clearNotifications(): void
  /** iOS only. */
  setBadge(count: number): void
}

export interface Conversation {
  uid?: string | number
  authToken?: string
  title?: string
  fromPageTitle?: string
  fromPageUrl?: string
  customMsg?: string
  /** The id of the merchant whose goods the user asks about. */
  bid?: string | number
  /** What the agent sees of the user: a list of `{ key, value }` as JSON. */
  data?: string
}

export interface CustomerServiceModule {
  configure(settings: { appKey: string }): void
  /** An empty text clears the user. */
  setUid(uid: string): void
  openPage(conversation: Conversation): void
}

export interface AnalyticsModule {
  /** Only needed on Android. */
  init(): void
  setUid(uid: string | number): void
  onPageStart(pageName: string): void
  onPageEnd(pageName: string): void
}

export interface PaymentModule {
  pay(request: unknown): void
}

/** Android's installer of app packages. */
export interface Installer {
  /** Takes a downloaded package or the path of a kept one. Rejects with `{ message }`. */
  install(file: Blob | string, options: { force: boolean }): Promise<void>
  /** Stores a package for a later run, and resolves with its path. */
  keep(file: Blob): Promise<string>
  remove(path: string): Promise<void>
}
