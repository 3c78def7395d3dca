export * from './campaign'
export * from './codes'
export * from './notes'
export * from './progress'
