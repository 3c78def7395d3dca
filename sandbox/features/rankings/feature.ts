/*
 * Lists the pages of the sprint rankings and the purchase rewards for the panel, each with links
 * that open it in a certain state. An id means a sprint on the consume-rank pages and a reward on
 * the buy-reward pages, so the same number leads to different campaigns.
 */
import type { Feature } from '../../panel/feature.ts'

/**
 * Turns short rows into links. A row without a user opens as 6022: ['未开始', 3] gives the query id=3
 * as 6022, and ['未上榜', 1, 6024] gives id=1 as 6024.
 */
const links = (...rows: [label: string, id: number, uid?: number][]) =>
  rows.map(([label, id, as = 6022]) => ({ label, query: `id=${id}`, as }))

export const feature: Feature = {
  title: '冲刺榜与购物奖励',
  pages: () => [
    {
      title: '冲刺榜',
      route: '/sp-marketing/consume-rank/list',
      links: [{ label: '消费榜与直播榜' }, { label: '没有榜单的商品', query: 'goodsId=1407' }],
    },
    {
      title: '冲刺榜列表',
      route: '/sp-marketing/consume-rank/consume-list',
      links: [{ label: '全部榜单' }],
    },
    {
      title: '冲刺榜详情',
      route: '/sp-marketing/consume-rank/detail',
      links: links(
        ['进行中', 1],
        ['未上榜', 1, 6024],
        ['只有两人，没有说明', 2],
        ['未开始', 3],
        ['已结束', 4],
        ['直播榜', 7],
      ),
    },
    {
      title: '冲刺榜排名',
      route: '/sp-marketing/consume-rank/rank',
      links: links(
        ['按金额', 1],
        ['还没有人', 3],
        ['按观看时长', 5],
        ['按邀请人数', 6],
        ['观看或邀请', 7],
      ),
    },
    {
      title: '冲刺榜商品',
      route: '/sp-marketing/consume-rank/goods',
      links: links(['指定商品', 1], ['全场商品，未开始', 3]),
    },
    {
      title: '购物奖励',
      route: '/sp-marketing/buy-reward/index',
      links: links(
        ['满单，即时发放', 1],
        ['还没有下单', 1, 6024],
        ['满额，只发最高一档', 2],
        ['满件且要求名次', 3],
        ['已结束，获得积分、头像框和证书', 4],
        ['已结束，未获奖', 4, 6024],
        ['未开始', 5],
      ),
    },
    {
      title: '购物奖励排名',
      route: '/sp-marketing/buy-reward/rank',
      links: links(['按单数', 1], ['按金额', 2], ['还没有人', 5]),
    },
  ],
}
