/*
 * Builds the panel's links into the after-sale pages from the requests that one fixed account has
 * in the world. Each page gets the query fields it needs besides the request number, taken from a
 * request in a fitting state.
 */
import { AFTERSALE_COMPLETE, AFTERSALE_INIT } from '@/constants/order'
import type { Page, PageLink } from '../../panel/feature.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { salesOf } from './book.ts'
import { describeSale, saleStateNames, typeNameOf } from './describe.ts'
import type { Sale } from './sale.ts'

const as = 6020

const linkTo = (sale: Sale, more = ''): PageLink => ({
  label: `${typeNameOf(sale)}，${saleStateNames[sale.state]}`,
  query: `saleNo=${sale.saleNo}${more}`,
  as,
})

export function requestPages(world: World): Page[] {
  const all = salesOf(world, as)
  // One link for each label: when two requests share type and state, the later one in the list
  // wins.
  const links = new Map(all.map((sale) => linkTo(sale)).map((link) => [link.label, link]))
  // Falls back to the first request when none is in the state, so the account must have at least
  // one.
  const firstIn = (state: number) => all.find((sale) => sale.state === state) ?? all[0]!
  const [fresh, done] = [firstIn(AFTERSALE_INIT), firstIn(AFTERSALE_COMPLETE)]
  const image = encodeURIComponent(describeSale(world, done).details![0]!.productImg)
  const time = encodeURIComponent(shopTime(done.createTime))
  // The two fixed request numbers belong to the 22nd and 23rd samples, a completed return and a
  // completed reissue, and rely on the samples keeping their places.
  return [
    {
      title: '售后详情',
      route: '/sp-order/aftersale/detail',
      links: [
        ...links.values(),
        { label: '礼品已退回', query: 'saleNo=S70000022', as },
        { label: '经转运仓补发', query: 'saleNo=S70000023', as },
      ],
    },
    {
      title: '审核进度',
      route: '/sp-order/aftersale/trace',
      links: [linkTo(done, `&orderNo=${done.orderNo}&time=${time}&image=${image}`)],
    },
    {
      title: '售后信息补充',
      route: '/sp-order/aftersale/append',
      links: [linkTo(fresh, `&orderNo=${fresh.orderNo}`)],
    },
    {
      title: '售后物流',
      route: '/sp-order/order/transport',
      links: all
        .filter(({ newParcel }) => newParcel)
        .map((sale) =>
          linkTo(
            sale,
            `&aftersaleType=1&orderOnlytype=${sale.type}&refuseType=${sale.refuseType ?? 0}`,
          ),
        ),
    },
    { title: '订单评价服务', route: '/sp-order/aftersale/evaluate', links: [linkTo(done)] },
  ]
}
