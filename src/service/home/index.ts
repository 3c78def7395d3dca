// Live rooms load with the rest of the feed, so './live' is imported directly.
export * from './channels'
export * from './config'
export * from './extras'
export * from './interactive'
export type * from './live'
export * from './popups'
