/** One page of a list as the back end sends it. */
export interface PageResult<Row> {
  list: Row[]
  /** Cursor paging: goes into the request for the next page … */
  pk?: string | number
  /** … which there is only while this is true. */
  have?: boolean
  /** Number paging: how many rows there are in all; 0 or nothing when nobody has counted. */
  total?: number
}
