export * from './lists'
export * from './records'
export * from './texts'
