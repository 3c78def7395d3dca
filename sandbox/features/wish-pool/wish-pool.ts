import type {
  addWishshop,
  secondary,
  selectCategorywish,
  subordinate,
  Wish,
  WishFilter,
  wishList,
} from '@/service/wish'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { picture } from '../../pictures.ts'
import { table } from '../../world.ts'
import { categories, findCategory, isInCategory } from '../catalogue/categories.ts'
import type { Category } from '../catalogue/categories.ts'
import { mixGoods } from '../catalogue/mix.ts'
import { shopGoods } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'

export const sentWishes = table(
  'sentWishes',
  (): (Wish & { userName: string; sentAt: number })[] => [],
)

/** The first tab of a category that has tabs. */
const everything = { id: 0, cateName: '全部' }

const describe = ({ id, name }: Category) => ({ id, cateName: name })

const matches = (product: Product, { keyword, cateId2, cateId3 }: WishFilter) =>
  keyword === undefined
    ? isInCategory(product, cateId3 || cateId2)
    : product.title.includes(keyword.trim())

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/wish/cate2': (): Answer<typeof secondary> =>
    categories.filter(({ level }) => level === 2).map(describe),

  'POST /pym-marketing/api/wish/cate2/sub'({ fields }: Call): Answer<typeof subordinate> {
    const children = categories.filter(({ parentId }) => parentId === Number(fields.cateId2))
    return children.length ? [everything, ...children.map(describe)] : []
  },

  'POST /pym-marketing/api/wish/cate/list_all': (): Answer<typeof selectCategorywish> =>
    categories.map((one) => ({ ...describe(one), pid: one.parentId, level: one.level })),

  'POST /pym-marketing/api/wish/cate/goods'({
    world,
    fields,
  }: Call<WishFilter & Paging>): Answer<typeof wishList> {
    const rows = mixGoods(shopGoods(world).filter((product) => matches(product, fields))).map(
      ({ id, title, picture: name }) => ({ id, title, thumb: picture(`goods/${name}.webp`) }),
    )
    return pageOf(rows, fields)
  },

  'POST /pym-marketing/api/auth/wish/add'(call: Call<Wish>): Answer<typeof addWishshop> {
    const { world, account, fields, now } = call
    if (findCategory(fields.level1)?.level !== 1) throw new Refusal('分类不存在')
    sentWishes(world).unshift({ ...fields, userName: account.userName, sentAt: now })
  },
}
