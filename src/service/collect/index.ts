export * from './codes'
export * from './records'
export * from './requests'
