import type { Feature, PageLink } from '../../panel/feature.ts'
import type { World } from '../../world.ts'
import { couponsIn, gives } from './gives.ts'
import { givenSampleId } from './samples.ts'

/** The newest gives, as a friend and as their giver see them. */
const giveLinks = (world: World): PageLink[] =>
  gives(world)
    .slice(-3)
    .flatMap((give) => {
      const { name, kind } = couponsIn(world, give)[0]!
      const query = `activecode=${give.code}&active=0&couponType=${Number(kind === 'gifted')}`
      return [
        { label: `${give.giverName}送出的${name}`, query, as: give.receipt?.uid ?? 6024 },
        { label: '本人打开', query, as: give.giverUid },
      ]
    })

export const feature: Feature = {
  title: '优惠券',
  pages: (world) => [
    {
      title: '红包卡券',
      route: '/sp-user/user/coupon',
      links: [
        { label: '三种券', as: 6022 },
        { label: '已使用', query: 'tab=1', as: 6022 },
        { label: '已失效', query: 'tab=2', as: 6022 },
        { label: '没有券', as: 6024 },
      ],
    },
    {
      title: '优惠券转赠',
      route: '/sp-user/user/transferdetail',
      links: [
        { label: '平台券，两张，要选时效', query: 'id=501&active=0&couponType=0', as: 6022 },
        { label: '平台券，指定商品', query: 'id=504&active=0&couponType=0', as: 6022 },
        { label: '用户赠券，不足一天', query: 'id=R506&active=0&couponType=1', as: 6022 },
        { label: '用户赠券，指定商品和品牌', query: 'id=R507&active=0&couponType=1', as: 6022 },
        { label: '转赠中', query: `id=R${givenSampleId(world)}&active=0&couponType=1`, as: 6023 },
      ],
    },
    { title: '好友送你优惠券啦', route: '/sp-user/user/couponrecord', links: giveLinks(world) },
  ],
}
