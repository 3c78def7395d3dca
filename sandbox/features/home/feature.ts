/*
 * Registers the home page's two panel sections and the links that open its pages in a given state.
 * The section and page data come from here, while the behaviour behind them lives in the
 * decorations and the popups.
 */
import type { Feature } from '../../panel/feature.ts'
import { decorationSection, festiveUid } from './decorations.ts'
import { popupSection } from './popups.ts'

export const feature: Feature = {
  title: '首页',
  order: 3,
  sections: { 'home-popup': popupSection, 'home-decorations': decorationSection },
  // The channel links rely on the data of navigations.ts: channel 4 must keep one activity,
  // channel 6 none, and 621 must stay among the activities of channel 2.
  pages: () => [
    {
      title: '首页',
      route: '/pages/index/index',
      links: [
        { label: '启动广告之后的首页' },
        { label: '直接进入首页', query: 'hideAdvertising=1', as: 'guest' },
        { label: '带弹窗的首页', query: 'hideAdvertising=1', as: 6022 },
        { label: '滚动公告、动效条与悬浮窗', query: 'hideAdvertising=1', as: festiveUid },
      ],
    },
    {
      title: '频道页',
      route: '/pages/index/nav',
      links: [
        { label: '头图、活动页签与分类条', query: 'id=1' },
        { label: '分享的页签：分组布局', query: 'id=2&aid=621' },
        { label: '只有一个活动', query: 'id=4' },
        { label: '没有活动', query: 'id=6' },
        { label: '单个活动：分类条', query: 'pageType=active&typeValue=701' },
        { label: '单个活动：分组布局', query: 'pageType=active&typeValue=702' },
        { label: '今日下架', query: 'pageType=todayLimit' },
      ],
    },
    {
      title: '互动',
      route: '/pages/index/index',
      links: [
        { label: '带提示的菜单', query: 'whichPage=interactiveRef&hideAdvertising=1', as: 6022 },
      ],
    },
  ],
}
