/**
 * Lists the options that goods are sold in, such as colours and sizes, under the keys by which a
 * sample names its choices. Each value carries a factor for the price: 1 leaves it as it is, 1.9
 * for two bottles is a little less than double. A sample that names no choice gets `standard`,
 * which has a single value.
 */
export interface Choice {
  name: string
  /** The price factor of each value. */
  values: Record<string, number>
  /** One picture for each value, if they look different. */
  pictures?: string[]
  /** One description for each value. */
  notes?: string[]
}

/**
 * Pictures and notes belong to values by position, so the fourth colour goes with the fourth
 * picture. A value named by a bare integer would break this, because JavaScript moves such keys to
 * the front.
 */
export const choices: Record<string, Choice> = {
  standard: { name: '规格', values: { 标准装: 1 } },
  moonColour: {
    name: '颜色',
    values: { 焦糖色: 1, 松石绿: 1, 奶油白: 1, 墨黑: 1.06 },
    pictures: ['bag-moon-caramel', 'bag-moon-teal', 'bag-moon-cream', 'bag-moon-ink'],
  },
  bagSize: {
    name: '尺寸',
    values: { 标准款: 1, 迷你款: 1, 加大款: 1.2 },
    notes: ['宽 26 厘米，放得下折叠伞', '宽 21 厘米，放得下手机和口红', '宽 32 厘米，放得下平板'],
  },
  toteSize: { name: '尺寸', values: { 通勤款: 1, 出行大号: 1.2 } },
  lens: { name: '镜片', values: { 茶色: 1, 深灰: 1 } },
  hairTieColour: { name: '颜色', values: { 奶咖: 1, 松石: 1, 米白: 1 } },
  hatSize: { name: '头围', values: { '56 厘米': 1, '58 厘米': 1 } },
  beltLength: { name: '长度', values: { '85 厘米': 1, '95 厘米': 1, '105 厘米': 1 } },
  ringSize: {
    name: '圈号',
    values: { '11 号': 1, '12 号': 1, '13 号': 1, '14 号': 1, '15 号': 1 },
  },
  shoeSize: {
    name: '尺码',
    values: { '35 码': 1, '36 码': 1, '37 码': 1, '38 码': 1, '39 码': 1, '40 码': 1 },
  },
  largeShoeSize: { name: '尺码', values: { '41 码': 1, '42 码': 1, '43 码': 1, '44 码': 1 } },
  bottles: { name: '数量', values: { 单瓶: 1, 两瓶装: 1.9 } },
  skinShade: { name: '色号', values: { 亮肤色: 1, 自然色: 1, 小麦色: 1 } },
  cupSets: { name: '数量', values: { 一套: 1, 两套: 1.9, 四套: 3.6 } },
  cupColour: { name: '颜色', values: { 松石绿: 1, 米白: 1 } },
}
