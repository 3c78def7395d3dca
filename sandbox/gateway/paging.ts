/** The numbers are strings when they come from a query. */
export interface Paging {
  pageNum?: number | string
  pageSize?: number | string
}

export function pageOf<Row>(rows: Row[], { pageNum = 1, pageSize = 10 }: Paging) {
  const start = (Number(pageNum) - 1) * Number(pageSize)
  return { list: rows.slice(start, start + Number(pageSize)), total: rows.length }
}
