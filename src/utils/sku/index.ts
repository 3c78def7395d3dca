export * from './chosen-sku'
export * from './load-skus'
export * from './purchase-limits'
export * from './sku-table'
