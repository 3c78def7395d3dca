export interface WaterfallItem {
  /** Pixels. */
  _height: number
  _position?: { top: string; left: string }
}

/** Places cards of different heights, each in the column that is lowest at that moment. */
export class Waterfall<Item extends WaterfallItem> {
  totalHeight = 0
  readonly columnsHeight: { column: number; height: number }[]

  constructor(
    readonly columns: number,
    readonly listData: Item[],
  ) {
    this.columnsHeight = Array.from({ length: columns }, (_, column) => ({ column, height: 0 }))
    for (const item of listData) this.place(item)
  }

  getList(): (Item & Required<WaterfallItem>)[] {
    return this.listData as (Item & Required<WaterfallItem>)[]
  }

  private place(item: Item) {
    const lowest = this.columnsHeight.sort((a, b) => a.height - b.height)[0]!
    const left = (lowest.column / this.columns) * 100
    item._position = { top: `${lowest.height}px`, left: `${left}%` }
    lowest.height += item._height
    this.totalHeight = Math.max(this.totalHeight, lowest.height)
  }
}
