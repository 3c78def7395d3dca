/*
 * Registers the lucky bags with the panel: the section for drawing them and links to the pages in
 * their various states. Each link combines a bag with a user, and its label holds only as long as
 * the sample bags and sample owners stay as they are.
 */
import type { Feature } from '../../panel/feature.ts'
import { bagsSection } from './bags-section.ts'

/**
 * The title isn't ASCII and has to be encoded before it goes into a query.
 */
const series = `id=1&title=${encodeURIComponent('每周福袋')}`

export const feature: Feature = {
  title: '福袋',
  sections: { 'lucky-bags': bagsSection },
  // User 6020 holds three numbers of bag 4, two winning and one losing, and these start unread.
  // User 6021 has only a losing one there.
  pages: () => [
    {
      title: '福袋开奖',
      route: '/sp-marketing/blessing-bag/index',
      links: [
        { label: '进行中', query: 'id=1', as: 6022 },
        { label: '进行中，自带头图，两件奖品', query: 'id=6', as: 6022 },
        { label: '未开始', query: 'id=2', as: 6022 },
        { label: '待开奖', query: 'id=3', as: 6022 },
        { label: '待开奖，未参与', query: 'id=3', as: 6024 },
        { label: '已开奖', query: 'id=4', as: 6022 },
        { label: '三个未读的结果', query: 'id=4', as: 6020, note: '先是未获奖，再是两次获奖' },
        { label: '已取消', query: 'id=5', as: 6022 },
      ],
    },
    {
      title: '我的奖品',
      route: '/sp-marketing/blessing-bag/awardrecord',
      links: [
        { label: '礼品、红包和未中奖', query: 'id=4', as: 6020 },
        { label: '尚未发放的券', query: 'id=4', as: 6022 },
        { label: '积分、抽奖机会和证书', query: 'id=4', as: 6023 },
      ],
    },
    {
      title: '本期中奖名单',
      route: '/sp-marketing/blessing-bag/winningList',
      links: [
        { label: '两页', query: 'id=4' },
        { label: '还没有人中奖', query: 'id=1' },
      ],
    },
    {
      title: '往期记录',
      route: '/sp-marketing/blessing-bag/historyList',
      links: [
        { label: '中过奖', query: series, as: 6022 },
        { label: '没有中奖', query: series, as: 6021 },
      ],
    },
  ],
}
