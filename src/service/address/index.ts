export * from './areas'
export * from './book'
export * from './id-cards'
export * from './oversea'
