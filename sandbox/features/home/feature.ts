import type { Feature } from '../../panel/feature.ts'
import { popupSection } from './popups.ts'

export const feature: Feature = {
  title: '首页',
  order: 3,
  sections: { 'home-popup': popupSection },
  pages: () => [
    {
      title: '首页',
      route: '/pages/index/index',
      links: [
        { label: '启动广告之后的首页' },
        { label: '直接进入首页', query: 'hideAdvertising=1', as: 'guest' },
        { label: '带弹窗的首页', query: 'hideAdvertising=1', as: 6022 },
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
