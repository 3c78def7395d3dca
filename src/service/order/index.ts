export * from './line-types'
export * from './lists'
export * from './records'
export * from './texts'
