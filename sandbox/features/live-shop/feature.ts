/*
 * Lists panel links to the live room page, each for room 9002 with a different goods id.
 */
import type { Feature, PageLink } from '../../panel/feature.ts'

/**
 * `as` falls back to 6022; a link that needs another value but no note passes undefined in its
 * place.
 */
const link = (label: string, goodsId: number, note?: string, as = 6022): PageLink => ({
  label,
  query: `liveId=9002&goodsId=${goodsId}`,
  note,
  as,
})

export const feature: Feature = {
  title: '直播间购买',
  pages: () => [
    {
      title: '半屏商品与下单',
      route: '/sp-live/live-room/app',
      links: [
        link('规格、券、积分与退换无忧', 1001, '点“立即抢购”；付款后，其他观众会在聊天中看到'),
        link('顺手带一件', 1101),
        link('品牌顺手带', 1308),
        link('只能转运', 1305, '改用新疆的地址'),
        link('跨境，须实名一致', 1307),
        link('合并商品', 1413),
        link('还没有地址', 1024, undefined, 6024),
      ],
    },
  ],
}
