export * from './channels'
export * from './order-info'
export * from './pay-channel'
export * from './success-url'
