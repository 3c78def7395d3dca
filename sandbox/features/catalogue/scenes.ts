/*
 * Finds the lifestyle photos that suit a product, each with its caption. Goods are listed by
 * picture name rather than by product id, so products with the same picture get the same scenes. A
 * photo's key in the table is also its file name, from which the image path is built.
 */
import { picture } from '../../pictures.ts'
import type { Product } from './products.ts'

/** Lifestyle photos by file name: a caption, and the picture names of the goods that each suits. */
const scenes: Record<string, [caption: string, goods: string]> = {
  unboxing: ['每一只都用薄纸包好，附手写卡片', 'bag-moon-teal bag-moon-cream bag-moon-ink'],
  'bag-stool': ['随手一放，也立得住', 'bag-bucket'],
  'watch-notebook': ['陪你写完今天的计划', 'watch-rose wallet-set'],
  'perfume-sun': ['像晒过太阳的柑橘和木头', 'perfume-amber'],
  'rose-tulips': ['清晨花市里的第一束花', 'perfume-rose'],
  'lipstick-paper': ['阳光下看，颜色也不跑偏', 'lipstick-trio lipstick-red lip-gloss'],
  'serum-stones': ['像溪水一样清透好吸收', 'serum cream-cloud'],
  'morning-coffee': ['一本书，一杯咖啡，一个上午', 'cup-teal'],
  'autumn-scarf': ['天一凉，就想起它', 'scarf-wool cup-teal'],
  'beach-day': ['带去海边，刚刚好', 'hat-straw slides-cork sunglasses'],
  picnic: ['周末的草地上少不了它', 'hat-straw tumbler sunglasses'],
  'bag-contents': [
    '出门要带的，都在这里',
    'bag-moon-caramel bag-moon-cream bag-moon-ink watch-rose sunglasses perfume-amber',
  ],
  'bath-shelf': ['摆在浴室里也好看', 'wash-set cream-cloud'],
  'candle-evening': ['点上它，夜晚就慢下来', 'candle-fig'],
  'dressing-table': ['梳妆台上每天都用得到', 'eyeshadow brush-set lip-gloss perfume-rose cushion'],
  'flats-floor': ['轻装出门，走多远都不累', 'tote-canvas flats-bow scrunchies'],
  'gift-table': ['送人或留给自己，都体面', 'perfume-amber lipstick-trio'],
  'nails-terrazzo': ['从发梢到指尖的小心思', 'hand-body-cream scrunchies nail-polish'],
  'new-year': ['过节带上它，添一点喜气', 'bag-flap lipstick-red'],
  'pearls-silk': ['凑近看，光泽更温柔', 'pearl-set ring-aqua'],
  'vase-window': ['不插花，也是窗边的风景', 'vase-trio'],
}

/**
 * Splitting the list at its spaces makes only whole names match. The picture `cup-teal` gives two
 * scenes, `morning-coffee` and then `autumn-scarf`, in the table's order. A product in no list
 * gets an empty array.
 */
export const scenesOf = (product: Product) =>
  Object.entries(scenes)
    .filter(([, [, goods]]) => goods.split(' ').includes(product.picture))
    .map(([name, [caption]]) => ({ caption, image: picture(`scenes/${name}.webp`) }))
