export * from './account'
export * from './bills'
export * from './codes'
export * from './withdrawals'
