/*
 * Registers the lottery section and links to the lottery pages in their various states. The links
 * depend on sample data: the lottery ids and their dates come from lotteries.ts, the records and
 * balances from the sample entries in draws.ts and book.ts.
 */
import type { Feature, PageLink } from '../../panel/feature.ts'
import { lotterySection } from './lottery-section.ts'

/**
 * Links open as 6022, the account with the sample draws; 6024 has no sample draws or chances and
 * so gives the empty states.
 */
const link = (label: string, query?: string, as = 6022): PageLink => ({ label, query, as })

export const feature: Feature = {
  title: '九宫格抽奖',
  sections: { lottery: lotterySection },
  // ruleId=6 is the RECEIPT rule of lottery 1, and count=3 equals the sample balance of 6022
  // there.
  pages: () => [
    {
      title: '抽奖',
      route: '/sp-user/user/trantabledraw',
      links: [
        link('主题一，七种奖品，六种得机会的方式', 'lotteryId=1'),
        link('主题二，两种奖品，全场商品', 'lotteryId=2'),
        link('主题三', 'lotteryId=3'),
        link('主题四', 'lotteryId=4'),
        link('没有机会，积分不足', 'lotteryId=1', 6024),
        link('未开始', 'lotteryId=5'),
        link('未开始，已可攒机会', 'lotteryId=6'),
        link('已结束', 'lotteryId=7'),
        link('已结束，主题四', 'lotteryId=8'),
      ],
    },
    { title: '抽奖列表', route: '/sp-user/user/trantabledrawList', links: [link('四个活动')] },
    {
      title: '抽奖记录',
      route: '/sp-user/user/awardrecord',
      links: [
        link('各种奖品', 'lotteryId=1'),
        link('多个活动，奖品已过期', 'type=newType&id=[2,7]'),
        link('没有记录', 'lotteryId=1', 6024),
      ],
    },
    {
      title: '抽奖机会明细',
      route: '/sp-user/user/award-detail',
      links: [link('获取、使用与失效', 'lotteryId=1&count=3')],
    },
    {
      title: '活动商品',
      route: '/sp-user/user/lotteryshop',
      links: [
        link('购买得机会', 'goodListId=1&pageType=1'),
        link('确认收货得机会', 'goodListId=1&ruleId=6&pageType=1'),
        link('打卡', 'goodListId=2&pageType=2'),
      ],
    },
  ],
}
