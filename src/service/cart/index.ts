export * from './lines'
export * from './settle'
