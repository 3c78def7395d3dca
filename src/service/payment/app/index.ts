export * from './order-info'
