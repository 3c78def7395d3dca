export * from './feedback'
export * from './navigation'
export { $formatQuery } from './query'
